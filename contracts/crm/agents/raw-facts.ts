// The first steps that a fact takes from the way a model wrote it to a proposal for the card.
import { text } from '../../validation/vocabulary.ts';
import type { CrmBriefTarget } from '../card-facts/choices.ts';
import { type CrmBriefClaim, normalizeCrmBriefValue } from '../card-facts/fact-value.ts';

/** Any text is read here, so that one bad fact costs only itself and not the whole answer. */
export const rawFactFields = {
  target: text(),
  /** The custom field, for the target "custom". */
  field_id: text().nullish(),
  value: text(),
  /** Anything but "high" counts as "medium". */
  confidence: text().optional(),
};

/** The tenant's custom fields and company roles: a fact may name no others. */
export interface CrmFactChoices {
  customFieldIds: readonly string[];
  roleKeys: readonly string[];
}

/** What a raw fact says, with its value normalised; null when the card has no place for it. */
export function claimOf(
  raw: { target: string; field_id?: string | null; value: string },
  targets: readonly CrmBriefTarget[],
  { customFieldIds, roleKeys }: CrmFactChoices,
): CrmBriefClaim | null {
  const target = targets.find((allowed) => allowed === raw.target);
  if (!target) return null;
  const fieldId = target === 'custom' ? (raw.field_id ?? null) : null;
  if (target === 'custom' && !(fieldId && customFieldIds.includes(fieldId))) return null;
  const value = normalizeCrmBriefValue(target, raw.value);
  if (value === null || (target === 'role' && !roleKeys.includes(value))) return null;
  return { target, fieldId, value };
}

export const confidenceOf = ({ confidence }: { confidence?: string }) => (confidence === 'high' ? 'high' : 'medium');
