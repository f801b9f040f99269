import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { countryCode, list } from '../../validation/vocabulary.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingOrderTailPolicy, zManufacturingQuantity } from '../values.ts';

/** The fields of the order commands, which the registry closes into strict records. */
export const manufacturingOrderCommandPayloads = {
  reserve_order: {
    order_id: zId,
    lines: list(z.strictObject({ line_id: zId, quantity: zManufacturingQuantity }), 1, 100).optional(),
  },
  reassign_promise: {
    /** The line that receives the promise. */
    line_id: zId,
    from_line_id: zId,
    quantity: positiveQuantity.optional(),
  },
  set_tail_policy: {
    country: countryCode.optional(),
    company_id: zId.optional(),
    /** Null: the market or customer has no default of its own. */
    policy: zManufacturingOrderTailPolicy.nullable(),
  },
};
