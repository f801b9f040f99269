import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';

const stockRow = z.object({
  item_id: zId,
  /** The stock that is shown. */
  quantity: integer().nullable(),
  accounting_quantity: integer().nullable(),
  /** The platform's movements that the accounting system doesn't have yet. */
  pending_quantity: integer(),
  /** The same, split up. */
  pending: mapOf(text(), integer()),
  /** By the platform's own journal. */
  platform_quantity: integer().nullable(),
  mismatch: flag,
  reconciliation_state: oneOf(['known', 'inbound_basis_unknown', 'source_conflict']).optional(),
});

/** The stock by the accounting system beside the stock by the platform. Any figure may be negative. */
export const zAccountingStock = z.object({
  /** The time of the accounting stock. */
  as_of: zTimestamp.nullable(),
  /** The side that the figures come from. */
  source: oneOf(['accounting', 'platform']),
  rows: list(stockRow),
});
export type AccountingStock = z.infer<typeof zAccountingStock>;
