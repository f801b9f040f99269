import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { parseWebUrl } from '../../validation/parse-url.ts';
import { list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import {
  crmBriefConfidences,
  crmBriefFactStates,
  crmBriefSourceKinds,
  crmCompanyRoleStatuses,
  zCrmBriefTarget,
} from './choices.ts';
import { normalizeCrmBriefValue } from './fact-value.ts';

const confidence = oneOf(crmBriefConfidences);

export const MAX_SOURCE_URL_LENGTH = 2000;

/** Where a fact was found. */
export const zCrmBriefSource = z
  .strictObject({
    kind: oneOf(crmBriefSourceKinds),
    url: trimmedText(0, MAX_SOURCE_URL_LENGTH)
      .refine((url) => parseWebUrl(url) !== null, 'http_url_required')
      .nullable(),
    /** The page's title. */
    title: trimmedText(0, 300).nullable(),
    /** The words in the message. */
    quote: trimmedText(1, 1000).nullable(),
    /** The reference of the message. */
    ref: trimmedText(1, 300).nullable(),
  })
  .refine(({ kind, url }) => kind !== 'web' || Boolean(url), { error: 'web_source_needs_url', path: ['url'] })
  .refine(({ kind, quote, ref }) => kind !== 'message' || Boolean(quote && ref), {
    error: 'message_source_needs_quote',
    path: ['quote'],
  });
export type CrmBriefSource = z.infer<typeof zCrmBriefSource>;

/** A fact that is proposed for a company's card, for an employee to accept or reject. */
export const zCrmBriefFactInput = z
  .strictObject({
    target: zCrmBriefTarget,
    /** The custom field, for the target "custom" only. */
    fieldId: zId.nullable(),
    /** As `normalizeCrmBriefValue` gives it. */
    value: trimmedText(1, 2000),
    confidence,
    sources: list(zCrmBriefSource, 1, 10),
  })
  .refine(({ target, fieldId }) => (target === 'custom') === (fieldId !== null), {
    error: 'custom_field_mismatch',
    path: ['fieldId'],
  })
  .refine(({ target, value }) => normalizeCrmBriefValue(target, value) === value, {
    error: 'value_not_normalized',
    path: ['value'],
  });
export type CrmBriefFactInput = z.infer<typeof zCrmBriefFactInput>;

/** What accepting a fact changed on the card. */
export const zCrmBriefApplied = z.strictObject({
  /** The card's value before. */
  previous: text().nullable(),
  /** The record that accepting created. */
  createdId: zId.nullable(),
  /** The record that accepting changed. */
  targetId: zId.nullable(),
  previousRoleStatus: oneOf(crmCompanyRoleStatuses).nullish(),
});
export type CrmBriefApplied = z.infer<typeof zCrmBriefApplied>;

export const zCrmBriefFact = z.strictObject({
  id: zId,
  target: zCrmBriefTarget,
  fieldId: zId.nullable(),
  value: text(),
  confidence,
  state: oneOf(crmBriefFactStates),
  applied: zCrmBriefApplied.nullable(),
  /** When an employee accepted or rejected it. */
  decidedAt: zTimestamp.nullable(),
  updatedAt: zTimestamp,
  sources: list(zCrmBriefSource),
});
export type CrmBriefFact = z.infer<typeof zCrmBriefFact>;
