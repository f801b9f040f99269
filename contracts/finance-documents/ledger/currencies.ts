import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { fpEntityKinds } from './catalogue.ts';
import { sourceSystemId, storedDay } from './fields.ts';

export const zFpCurrency = z.object({
  id: zId,
  /** Any text, not only three letters. */
  code: text(),
  name: text(),
  is_default: flag,
  /** Its rates are entered by hand. */
  manual_rate: flag,
  /** Digits after the decimal point. */
  decimals: integer(0, 4),
  external_id: sourceSystemId,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type FpCurrency = z.infer<typeof zFpCurrency>;

export const zFpCurrencyRate = z.object({
  id: zId,
  currency_id: zId,
  rate: z.number().positive(),
  /** The day from which the rate holds. */
  effective_on: storedDay,
  external_id: sourceSystemId,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpCurrencyRate = z.infer<typeof zFpCurrencyRate>;

/** A currency in which an asset, fund or category is held. */
export const zFpEntityCurrency = z.object({
  id: zId,
  entity_type: oneOf(fpEntityKinds),
  entity_id: zId,
  currency_id: zId,
  sort: integer(),
  created_at: zTimestamp,
});
export type FpEntityCurrency = z.infer<typeof zFpEntityCurrency>;
