// What the form on a tenant's website sends, and what taking it in produced.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import {
  emailAddress,
  fields,
  flag,
  lengthBetween,
  list,
  matching,
  oneOf,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';

export const siteLeadStages = ['kit', 'details'] as const;
export const zSiteLeadStage = oneOf(siteLeadStages);
export type SiteLeadStage = z.infer<typeof zSiteLeadStage>;

export const siteLeadTiers = ['direct', 'chain', 'other'] as const;

export const siteLeadMessengers = ['viber', 'whatsapp', 'telegram'] as const;
export const zSiteLeadMessenger = oneOf(siteLeadMessengers);
export type SiteLeadMessenger = z.infer<typeof zSiteLeadMessenger>;

export const siteLeadVariants = ['offer', 'shelf_list', 'shelf_dist', 'talk'] as const;

/**
 * These go into `negotiation.reason` of the ingest result, where null stands for no reason.
 */
export const siteLeadNegotiationSkipReasons = [
  'role_unmapped',
  'no_market',
  'no_position_holder',
  'chain_demand',
] as const;

// A form sends the fields that were left empty too; these two read them as absent.
const textIfFilled = (max: number) =>
  trimmedText(0, max)
    .transform((filled) => filled || undefined)
    .optional();

/**
 * Strings are trimmed and lower-cased before they are compared, so " CHAIN " reads as "chain" and
 * a blank as undefined. Anything else passes through untouched, so null is refused and doesn't
 * count as absent. The inner optional() accepts the undefined made here; the outer one lets the
 * key itself be missing.
 */
const choiceIfFilled = <Choice extends z.ZodType>(choice: Choice) =>
  z
    .preprocess((sent) => (typeof sent === 'string' ? sent.trim().toLowerCase() || undefined : sent), choice.optional())
    .optional();

/** A record with such fields. zod would keep their keys, which erase an earlier stage's values when spread over it. */
const formRecord = <Shape extends z.ZodRawShape>(shape: Shape) =>
  z.object(shape).overwrite((read) => {
    // Only undefined goes: an empty string, false and null are values and stay.
    for (const key in read) if (read[key] === undefined) delete read[key];
    return read;
  });

/**
 * A supplier with nothing but blanks reads as {}, not as absent.
 */
export const zSiteLeadSupplier = formRecord({
  company: textIfFilled(300),
  self_import: flag.optional(),
});
export type SiteLeadSupplier = z.infer<typeof zSiteLeadSupplier>;

/**
 * Once a delivery is sent, its address is required, and a blank one fails the whole submission.
 */
export const zSiteLeadDelivery = formRecord({
  recipient_name: textIfFilled(200),
  address: trimmedText(1, 500),
  postcode: textIfFilled(20),
  city: textIfFilled(120),
});
export type SiteLeadDelivery = z.infer<typeof zSiteLeadDelivery>;

/**
 * Tidying comes before the pattern, so the country " rs" passes as "RS". The language is trimmed
 * but keeps its letter case: "sr-Latn" passes and "SR" doesn't. The two flags with a default are
 * present in each result, while `consent_marketing` stays absent when it isn't sent, which keeps
 * "not answered" apart from false.
 */
const commonFields = {
  lead_id: zId,
  email: emailAddress(text().check(z.trim(), z.toLowerCase(), lengthBetween(0, 320))),
  country: matching(/^[A-Z]{2}$/, trimmedText().toUpperCase()),
  lang: matching(/^[a-z]{2,3}(-[A-Za-z0-9]{2,8})*$/, trimmedText(0, 35)),
  price_request: flag.default(false),
  newsletter: flag.default(false),
  lead_tier: choiceIfFilled(oneOf(siteLeadTiers)),
  consent_marketing: flag.optional(),
  ...fields(['utm_source', 'utm_medium', 'utm_campaign', 'utm_term', 'utm_content'], trimmedText(0, 200).optional()),
  source: trimmedText(0, 500).optional(),
};

/**
 * This stage must name the company and the role; a blank in either is an error here, whereas the
 * details stage reads it as absent.
 */
export const zSiteLeadKit = formRecord({
  ...commonFields,
  stage: z.literal('kit'),
  company: trimmedText(1, 300),
  role: trimmedText(1, 80),
});
export type SiteLeadKit = z.infer<typeof zSiteLeadKit>;

/**
 * A blank phone, outlets_band or start_format is kept as an empty string, unlike a blank company
 * or role, which is dropped.
 */
export const zSiteLeadDetails = formRecord({
  ...commonFields,
  stage: z.literal('details'),
  company: textIfFilled(300),
  role: textIfFilled(80),
  channels: list(trimmedText(1, 80), 0, 20).default([]),
  outlets_band: trimmedText(0, 80).optional(),
  start_format: trimmedText(0, 80).optional(),
  phone: trimmedText(0, 40).optional(),
  messenger: choiceIfFilled(zSiteLeadMessenger),
  delivery: zSiteLeadDelivery.optional(),
  variant: choiceIfFilled(oneOf(siteLeadVariants)),
  supplier: zSiteLeadSupplier.optional(),
});
export type SiteLeadDetails = z.infer<typeof zSiteLeadDetails>;

/** One submission of the form, in either of its stages. */
export const zSiteLead = z.discriminatedUnion('stage', [zSiteLeadKit, zSiteLeadDetails]);
/**
 * Checking `stage` narrows the type: after "kit" the company and the role are known to be strings,
 * after "details" either may be undefined.
 */
export type SiteLead = z.infer<typeof zSiteLead>;

/**
 * The deal, company and contact are named for an updated lead as well as for a created one; only
 * the two task ids can be null.
 */
export const zSiteLeadIngestResult = z.object({
  status: oneOf(['created', 'updated']),
  deal_id: zId,
  company_id: zId,
  contact_id: zId,
  task_id: zId.nullable(),
  samples_task_id: zId.nullable(),
  negotiation: z.object({
    status: oneOf(['created', 'exists', 'skipped', 'disabled']),
    reason: oneOf(siteLeadNegotiationSkipReasons).nullable(),
  }),
});
export type SiteLeadIngestResult = z.infer<typeof zSiteLeadIngestResult>;
