import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import { countryCode, list, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingDate, zManufacturingQuantity } from '../values.ts';

/** A quantity of a lot that is promised to an order line. */
export const zManufacturingOrderPromise = z.object({
  id: zId,
  tenant_id: zId,
  line_id: zId,
  lot_id: zId,
  quantity: positiveQuantity,
  source: oneOf(['auto', 'manual', 'reassigned']),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingOrderPromise = z.infer<typeof zManufacturingOrderPromise>;

const orderSummary = {
  /** The order's code. */
  code: text(),
  company_id: zId.nullable(),
  country: countryCode,
  desired_at: zTimestamp.nullable(),
};

/** An order line that its promises don't cover. */
export const zManufacturingPromiseShortfall = z.object({
  order_id: zId,
  line_id: zId,
  item_id: zId,
  ...orderSummary,
  open_quantity: zManufacturingQuantity,
  promised_quantity: zManufacturingQuantity,
  short_quantity: positiveQuantity,
  /** The earliest best-before date that suits this line. */
  required_best_before: zManufacturingDate.nullable(),
  /** The order lines that claim stock. */
  claims: list(z.object({ order_id: zId, line_id: zId, ...orderSummary, quantity: positiveQuantity }), 0, 20),
  /** The production jobs that are expected. */
  expected: list(z.object({ job_id: zId, quantity: positiveQuantity, shift_at: zTimestamp.nullable() }), 0, 5),
});
export type ManufacturingPromiseShortfall = z.infer<typeof zManufacturingPromiseShortfall>;

export interface ManufacturingExpectedSupply {
  /** Less than the open quantity where the jobs don't suffice. */
  quantity: number;
  /** The shift of the last job that adds to it. */
  by: string;
}

/** A shift that names no moment comes after all others: left as NaN, it would upset their order too. */
function momentOf(shift: string): number {
  const moment = instantOf(zTimestamp.parse(shift));
  return Number.isNaN(moment) ? Number.MAX_SAFE_INTEGER : moment;
}

/** How much of an open quantity the jobs with a shift will cover, and by when; null for nothing. */
export function manufacturingExpectedSupply(
  openQuantity: number,
  jobs: readonly { quantity: number; shift_at: string | null }[],
): ManufacturingExpectedSupply | null {
  let remaining = zManufacturingQuantity.parse(openQuantity);
  const planned = jobs
    .flatMap(({ quantity, shift_at }) => (shift_at === null ? [] : { quantity, shift_at, moment: momentOf(shift_at) }))
    .sort((one, other) => one.moment - other.moment);
  let by: string | undefined;
  for (const job of planned) {
    if (remaining === 0) break;
    const taken = Math.min(remaining, zManufacturingQuantity.parse(job.quantity));
    if (taken > 0) by = job.shift_at;
    remaining -= taken;
  }
  return by === undefined ? null : { quantity: openQuantity - remaining, by };
}
