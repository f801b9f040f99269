import * as z from 'zod';
import { zTimestamp } from '../../base-calls/base-types.ts';
import { dayByForm, flag, integer, list, matching, oneOf, text } from '../../validation/vocabulary.ts';
import { zAccountingDocumentRole } from './document-roles.ts';
import { accountingMonth, ERP_PROFILE } from './fields.ts';

/** The name of an object, field or section of the accounting configuration, in any script. */
export const zAccountingSourceName = matching(/^[\p{L}_][\p{L}\p{N}_]*$/u, text(1, 128));
export type AccountingSourceName = z.infer<typeof zAccountingSourceName>;

export const fieldNames = list(zAccountingSourceName, 0, 40);

const count = integer(0, 1_000_000);
const countIfKnown = count.nullable();

const monthlyUsage = z.strictObject({
  period: accountingMonth,
  documents: count,
  posted: count,
  /** The counting stopped at a cap. */
  capped: flag,
});

const documentDescription = z.strictObject({
  role: zAccountingDocumentRole,
  object: zAccountingSourceName,
  /** The object is published for reading; null when the discovery didn't establish it. */
  published: flag.nullable(),
  header: fieldNames,
  tabular_sections: list(z.strictObject({ name: zAccountingSourceName, properties: fieldNames }), 0, 20),
  has_comment: flag.nullable(),
  has_additional_attributes: flag.nullable(),
  usage: list(monthlyUsage, 0, 6),
  /** How many distinct values a header field held among the sampled documents. */
  header_values: list(
    z.strictObject({ field: zAccountingSourceName, distinct: count, sampled: count }),
    0,
    10,
  ).optional(),
});

const stockNormSource = z.strictObject({
  object: zAccountingSourceName,
  minimum: flag,
  maximum: flag,
  safety: flag,
});

const supplierTermSource = z.strictObject({
  object: zAccountingSourceName,
  lead_time: flag,
  packaging: flag,
  minimum_quantity: flag,
});

/** What the accounting configuration publishes, and how it is used. */
export const zAccountingDiscoveryProfile = z.strictObject({
  version: z.literal(1),
  profile: z.literal(ERP_PROFILE),
  observed_at: zTimestamp,
  /** The discovery read all that it meant to. */
  complete: flag,
  requests: count,
  /** The configuration's list of published objects. */
  metadata: z.strictObject({ state: oneOf(['read', 'too_large', 'unavailable']), entities: count }),
  /** The months whose usage was sampled. */
  months: list(accountingMonth, 0, 6),
  documents: list(documentDescription, 0, 40),
  warehouses: z.strictObject({
    published: flag.nullable(),
    total: countIfKnown,
    /** Those that receive through warehouse orders. */
    order_receipt: countIfKnown,
    /** Those that ship through warehouse orders. */
    order_shipment: countIfKnown,
  }),
  series: z.strictObject({
    published: flag.nullable(),
    expiry_field: flag.nullable(),
    item_kinds_with_series: countIfKnown,
    sample: countIfKnown,
    sample_with_expiry: countIfKnown,
  }),
  closing_date: z.strictObject({ published: flag.nullable(), rows: countIfKnown, latest: dayByForm.nullable() }),
  /** The objects that hold stock norms, with the norms that each carries. */
  stock_norms: list(stockNormSource, 0, 20),
  /** The objects that hold supplier terms, with the terms that each carries. */
  supplier_terms: list(supplierTermSource, 0, 20),
});
export type AccountingDiscoveryProfile = z.infer<typeof zAccountingDiscoveryProfile>;
