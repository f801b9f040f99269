import * as z from 'zod';
import { SUPPORTED_LOCALES, zId, zLocale } from '../base-calls/base-types.ts';
import { integer, list, mapOf, matching, oneOf, text } from '../validation/vocabulary.ts';
import { MAX_QUANTITY } from './quantity-limit.ts';

/** In the item's base unit: grams for an item kept in grams, pieces for one kept in units. */
export const zManufacturingQuantity = integer(0, MAX_QUANTITY);
export type ManufacturingQuantity = z.infer<typeof zManufacturingQuantity>;

/** A day, as "2026-03-02". Every month may have 31 here, so 30 February passes. */
export const zManufacturingDate = matching(/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/);
export type ManufacturingDate = z.infer<typeof zManufacturingDate>;

/** A planning month, as "2026-03". */
export const zManufacturingPeriod = matching(/^\d{4}-(0[1-9]|1[0-2])$/);
export type ManufacturingPeriod = z.infer<typeof zManufacturingPeriod>;

/** How many days of sales the stock should cover. */
export const zManufacturingStockTargetDays = integer(0, 365);
export type ManufacturingStockTargetDays = z.infer<typeof zManufacturingStockTargetDays>;

export const zManufacturingStageCode = matching(/^[a-z0-9_-]{1,40}$/);
export type ManufacturingStageCode = z.infer<typeof zManufacturingStageCode>;

export const zManufacturingAreaCode = zManufacturingStageCode;
export type ManufacturingAreaCode = z.infer<typeof zManufacturingAreaCode>;

/** The free text of a command or record. */
export const zManufacturingNote = z.object({
  /** The language of `original`. */
  locale: zLocale,
  original: text(1, 4000),
  translations: mapOf(SUPPORTED_LOCALES, text(0, 8000)).default({}),
});
export type ManufacturingNote = z.infer<typeof zManufacturingNote>;

/** What one tap of an operator counts. */
export const manufacturingTapUnits = ['cook', 'case', 'number'] as const;
export type ManufacturingTapUnit = (typeof manufacturingTapUnits)[number];

/** Why a part of a lot is blocked. */
export const manufacturingHoldKinds = ['stage_scrap', 'inspection'] as const;
export type ManufacturingHoldKind = (typeof manufacturingHoldKinds)[number];

/** What becomes of the unshipped rest of an order: it is shipped later, or the order closes without it. */
export const manufacturingOrderTailPolicies = ['backorder', 'close'] as const;
export const zManufacturingOrderTailPolicy = oneOf(manufacturingOrderTailPolicies);
export type ManufacturingOrderTailPolicy = z.infer<typeof zManufacturingOrderTailPolicy>;

/** A document or version of another system that a recipe was built from. */
export const zManufacturingRecipeSourceComponent = z.strictObject({
  external_id: text(1, 200),
  source_version: text(1, 200),
  effective_from: zManufacturingDate.nullable(),
});
export type ManufacturingRecipeSourceComponent = z.infer<typeof zManufacturingRecipeSourceComponent>;

export const zManufacturingRecipeMetadata = z.object({
  /** The first day on which this version applies. */
  effective_from: zManufacturingDate.nullable().default(null),
  effective_from_provenance: oneOf(['unknown', 'source', 'manual']).default('unknown'),
  metadata_revision: integer(0).default(0),
  source_components: list(zManufacturingRecipeSourceComponent, 0, 100).default([]),
  previous_recipe_id: zId.nullable().default(null),
});
export type ManufacturingRecipeMetadata = z.infer<typeof zManufacturingRecipeMetadata>;

const storedId = '[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}';

/** Where a receipt's quality document or a write-off's photo lies in the documents bucket. */
export const zManufacturingQualityDocumentPath = matching(
  new RegExp(String.raw`^${storedId}/receipts/${storedId}/document(\.[a-z0-9]{1,8})?$`),
  text(0, 300),
);
export type ManufacturingQualityDocumentPath = z.infer<typeof zManufacturingQualityDocumentPath>;
