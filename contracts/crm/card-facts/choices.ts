import type * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';

/** The fields of a company card that a fact can fill. "custom" is a custom field, named by the fact's `fieldId`. */
export const crmBriefTargets = [
  'name',
  'website',
  'phone',
  'email',
  'telegram',
  'social',
  'messenger',
  'address',
  'city',
  'legal_name',
  'registration_number',
  'tax_number',
  'founded_year',
  'country',
  'role',
  'brand',
  'custom',
] as const;
export const zCrmBriefTarget = oneOf(crmBriefTargets);
export type CrmBriefTarget = z.infer<typeof zCrmBriefTarget>;

/** Where a fact was found: on a public page, or in a message of our correspondence. */
export const crmBriefSourceKinds = ['web', 'message'] as const;

export const crmBriefConfidences = ['high', 'medium'] as const;

export const crmBriefFactStates = ['proposed', 'accepted', 'rejected'] as const;

/** How a research ended. "skipped": the name is no company's, so nothing was searched. */
export const crmBriefOutcomes = ['found', 'not_found', 'skipped'] as const;

/** "declared": the company says so itself. */
export const crmCompanyRoleStatuses = ['declared', 'confirmed'] as const;

/** The targets that are channels, each with the type of channel under which the card holds it. */
export const crmBriefChannelType = {
  website: 'website',
  phone: 'phone',
  email: 'email',
  telegram: 'telegram',
  social: 'other',
  messenger: 'other',
} as const satisfies Partial<Record<CrmBriefTarget, string>>;
export type CrmBriefChannelTarget = keyof typeof crmBriefChannelType;

export const isCrmBriefChannelTarget = (target: string): target is CrmBriefChannelTarget =>
  Object.hasOwn(crmBriefChannelType, target);
