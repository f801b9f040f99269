import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { exactlyOne, flag, integer, text } from '../../validation/vocabulary.ts';

const period = integer(0).nullable();

/** How long the rows of a stored table are kept: either in days or in months. 0 is a period, null is none. */
export const zRetentionPolicy = z
  .object({
    id: zId,
    table_name: text(1),
    /** The table's time column from which the period counts. */
    basis_column: text(1),
    ttl_days: period,
    ttl_months: period,
    purpose: text().nullable(),
    active: flag,
  })
  .refine(({ ttl_days, ttl_months }) => exactlyOne(ttl_days, ttl_months));
export type RetentionPolicy = z.infer<typeof zRetentionPolicy>;

export const zUpdateRetentionPolicy = z
  .object({
    id: zId,
    ttlDays: period,
    ttlMonths: period,
    active: flag,
  })
  .refine(({ ttlDays, ttlMonths }) => exactlyOne(ttlDays, ttlMonths));
export type UpdateRetentionPolicy = z.infer<typeof zUpdateRetentionPolicy>;
