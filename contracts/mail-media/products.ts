/*
 * Describes product cards and the tracks that sell them, with types inferred from the schemas. A
 * track points to its card by `product_id`, but parsing cannot tell whether that card exists. The
 * Markdown fields are required strings, so a text not yet written is sent as an empty string and
 * not as null.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../base-calls/base-types.ts';
import { integer, oneOf, text } from '../validation/vocabulary.ts';

/**
 * Cards and tracks share these statuses, so a change here affects both.
 */
export const productCardStatuses = ['active', 'archived'] as const;
export const zProductCardStatus = oneOf(productCardStatuses);
export type ProductCardStatus = z.infer<typeof zProductCardStatus>;

/** A product card: what is sold, told in Markdown texts. */
export const zProduct = z.object({
  id: zId,
  name: zLocalized,
  code: text(1),
  kind: text().nullable(),
  summary: zLocalized.nullable(),
  description_md: text(),
  pricing_md: text(),
  payment_methods_md: text(),
  mechanics_md: text(),
  trust_md: text(),
  constraints_md: text(),
  channels_md: text(),
  default_geo: text(),
  brand_id: zId.nullable(),
  investment_product_id: zId.nullable(),
  status: zProductCardStatus,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Product = z.infer<typeof zProduct>;

/** One angle of selling a product. */
export const zProductTrack = z.object({
  id: zId,
  product_id: zId,
  name: zLocalized,
  big_idea_md: text(),
  emphasis_md: text(),
  audience_md: text(),
  objections_md: text(),
  leadmagnet_ideas_md: text(),
  position: integer(),
  status: zProductCardStatus,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ProductTrack = z.infer<typeof zProductTrack>;
