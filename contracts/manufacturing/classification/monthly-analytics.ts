import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { dayByForm, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { accountingMonth } from '../accounting/fields.ts';
import { analyticsKinds, zManufacturingAnalyticsCategory } from './categories.ts';

/** One accounting item's figures in a month. */
export const zManufacturingAnalyticsRow = z.object({
  category: zManufacturingAnalyticsCategory,
  item_id: text(1),
  name: text(1),
  unit: text(1),
  unit_id: text(1),
  quantity: z.number(),
  previous_quantity: z.number(),
});
export type ManufacturingAnalyticsRow = z.infer<typeof zManufacturingAnalyticsRow>;

const dayTotal = z.object({
  category: zManufacturingAnalyticsCategory,
  date: dayByForm,
  unit_id: text(),
  unit: text(),
  quantity: z.number(),
});

const itemDay = z.object({
  item_id: text(1),
  category: zManufacturingAnalyticsCategory,
  date: dayByForm,
  quantity: z.number(),
});

/** What a tenant produced or shipped in a month, by the accounting system's documents. */
export const zManufacturingAnalytics = z.object({
  tenant_id: zId,
  period: accountingMonth,
  /** The month compared with. */
  previous_period: accountingMonth,
  kind: oneOf(analyticsKinds),
  classification_version: text(1),
  observed_at: zTimestamp,
  /** Which documents were counted. */
  basis: oneOf(['production_documents', 'sales_documents']),
  documents: integer(0),
  previous_documents: integer(0),
  return_documents: integer(0),
  rows: list(zManufacturingAnalyticsRow),
  /** Totals by category, day and unit. */
  days: list(dayTotal),
  item_days: list(itemDay).optional(),
});
export type ManufacturingAnalytics = z.infer<typeof zManufacturingAnalytics>;
