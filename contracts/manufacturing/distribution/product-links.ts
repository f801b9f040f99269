// Which of the platform's items a distributor means by a product name.
import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { countryCode, flag, text, trimmedText } from '../../validation/vocabulary.ts';

const conversionFactor = z.number().positive().max(1_000_000);

export const zDistributionProductLink = z.object({
  id: zId,
  tenant_id: zId,
  country: countryCode,
  distributor: text(1, 200),
  /** The product's name as the distributor writes it. */
  source_name: text(1, 500),
  item_id: zId.nullable(),
  /** The item's units in one unit of the distributor's product. */
  units_per_source_unit: conversionFactor,
  /** The name is not to be linked to any item. */
  ignored: flag,
  updated_at: text(),
});
export type DistributionProductLink = z.infer<typeof zDistributionProductLink>;

/** Creates or changes a link. */
export const zDistributionProductLinkInput = z
  .strictObject({
    country: countryCode,
    distributor: trimmedText(1, 200),
    source_name: trimmedText(1, 500),
    item_id: zId.nullable(),
    units_per_source_unit: conversionFactor.default(1),
    ignored: flag.default(false),
  })
  .refine(({ ignored, item_id }) => !ignored || item_id === null, 'An ignored name has no item');
export type DistributionProductLinkInput = z.infer<typeof zDistributionProductLinkInput>;

/** A name as it is offered for linking, with its reported quantity and its present link. */
export const zDistributionProductName = z.object({
  country: countryCode,
  distributor: text(),
  source_name: text(),
  label: text(),
  quantity: z.number(),
  item_id: zId.nullable(),
  units_per_source_unit: z.number().positive().nullable(),
  ignored: flag,
});
export type DistributionProductName = z.infer<typeof zDistributionProductName>;

/** An item that a name may be linked to. */
export const zDistributionProductItemOption = z.strictObject({
  id: zId,
  code: text(1),
  name: zLocalized,
  unit: text(1),
});
export type DistributionProductItemOption = z.infer<typeof zDistributionProductItemOption>;
