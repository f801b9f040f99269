/*
 * Bounds the shape of a catalogue import and of the record that stores it. Imported items and
 * recipes are cut from the platform's own schemas, so a change to those reaches the import as
 * well. A snapshot joins them with stock figures under one tenant, source version and time. The
 * stored record wraps the whole snapshot and repeats its tenant, version, time and mode beside it;
 * the schema doesn't compare the two copies.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zManufacturingItem } from '../catalogue/items.ts';
import { zManufacturingRecipe } from '../catalogue/recipes.ts';
import { zManufacturingClassificationObservation } from '../classification/records.ts';
import { zManufacturingQuantity } from '../values.ts';
import { connectionMode, dataVersion, longExternalId } from './fields.ts';

/**
 * The tenant is named once, on the snapshot, and the planning minimums, stock target and archiving
 * time are no part of an import. The external id takes the longer form, up to 200 characters where
 * externalId stops at 128.
 */
const importedItem = zManufacturingItem
  .omit({ tenant_id: true, minimum_pallets: true, minimum_quantity: true, stock_target_days: true, archived_at: true })
  .extend({ external_id: longExternalId });

const importedRecipe = zManufacturingRecipe
  .omit({ tenant_id: true, source: true })
  .extend({ external_id: longExternalId });

/**
 * An unknown key in a balance is dropped in parsing, whereas one in a reservation fails the
 * import, because only the reservation is a strict object.
 */
const balance = z.object({ item_id: zId, area: oneOf(['raw', 'finished']), quantity: zManufacturingQuantity });
/**
 * A reservation names no area, so it can't tell raw stock from finished stock.
 */
const reservation = z.strictObject({ item_id: zId, quantity: zManufacturingQuantity });

/**
 * Bare fields and not a schema, so that they can be spread into the strict snapshot. The caps
 * reject and don't cut: 1001 balances fail the whole import.
 */
export const importedStockFields = {
  balances: list(balance, 0, 1000),
  reservations: list(reservation, 0, 1000).optional(),
  held_items: list(zId, 0, 500).optional(),
};

/** One import of the accounting system's catalogue. */
export const zAccountingCatalogSnapshot = z.strictObject({
  tenant_id: zId,
  source_version: dataVersion,
  as_of: zTimestamp,
  mode: connectionMode,
  operation_version: z.literal(1).optional(),
  posted: flag.optional(),
  items: list(importedItem, 0, 500),
  /** The tree of item groups. */
  classification_observation: zManufacturingClassificationObservation.optional(),
  recipes: list(importedRecipe, 0, 500),
  ...importedStockFields,
});
export type AccountingCatalogSnapshot = z.infer<typeof zAccountingCatalogSnapshot>;

/** An import as it is stored. */
export const zAccountingSnapshotRecord = z.object({
  id: zId,
  tenant_id: zId,
  source_version: text(),
  as_of: zTimestamp,
  mode: connectionMode,
  snapshot: zAccountingCatalogSnapshot,
  fingerprint: text(),
  imported_by: zId,
  created_at: zTimestamp,
});
export type AccountingSnapshotRecord = z.infer<typeof zAccountingSnapshotRecord>;

/** An identifier of the accounting system that stands for an item of the platform. */
export const zAccountingItemAlias = z.strictObject({
  external_id: longExternalId,
  item_id: zId,
});
export type AccountingItemAlias = z.infer<typeof zAccountingItemAlias>;
