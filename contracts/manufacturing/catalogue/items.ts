import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingQuantity, zManufacturingStockTargetDays } from '../values.ts';

export const manufacturingUnits = ['gram', 'unit', 'milligram', 'milliliter', 'millimeter', 'milliunit'] as const;
export type ManufacturingUnit = (typeof manufacturingUnits)[number];

export const manufacturingItemKinds = ['material', 'packaging', 'semifinished', 'finished'] as const;
export type ManufacturingItemKind = (typeof manufacturingItemKinds)[number];

export const zManufacturingItem = z.object({
  id: zId,
  tenant_id: zId,
  code: text(1, 80),
  name: zLocalized,
  kind: oneOf(manufacturingItemKinds),
  /** The base unit of all its quantities. */
  unit: oneOf(manufacturingUnits),
  grams_per_unit: positiveQuantity.nullable(),
  units_per_case: positiveQuantity.nullable(),
  cases_per_pallet: positiveQuantity.nullable(),
  /** The minimum stock in pallets, fractions included. */
  minimum_pallets: z.number().min(0).max(100_000).nullable(),
  /** The minimum stock in base units. */
  minimum_quantity: zManufacturingQuantity.nullable().default(null),
  stock_target_days: zManufacturingStockTargetDays.nullable().default(null),
  /** What one cook is meant to yield. */
  nominal_cook_grams: positiveQuantity.nullable(),
  archived_at: zTimestamp.nullable(),
});
export type ManufacturingItem = z.infer<typeof zManufacturingItem>;

/** The accounting catalogue that an item was taken from. */
export const zManufacturingCatalogOrigin = z.object({
  item_id: zId,
  source: oneOf(['onec', 'onec-test']),
});
export type ManufacturingCatalogOrigin = z.infer<typeof zManufacturingCatalogOrigin>;

export const zManufacturingItemKindSettings = z.object({
  id: zId,
  tenant_id: zId,
  kind: oneOf(manufacturingItemKinds),
  /** Received items of this kind are held for inspection first. */
  receive_on_inspection: flag,
});
export type ManufacturingItemKindSettings = z.infer<typeof zManufacturingItemKindSettings>;
