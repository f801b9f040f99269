import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { countryCode } from '../../validation/vocabulary.ts';
import { type CustomerOrMarket, hasOneOwner, type ManufacturingOrderTarget, termsFor } from '../customer-or-market.ts';
import { type ManufacturingOrderTailPolicy, zManufacturingOrderTailPolicy } from '../values.ts';

/** The tail policy of a market or a customer. */
export const zManufacturingOrderTailDefault = z
  .object({
    id: zId,
    tenant_id: zId,
    country: countryCode.nullable(),
    company_id: zId.nullable(),
    policy: zManufacturingOrderTailPolicy,
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine(hasOneOwner, 'A tail default belongs to one market or one customer');
export type ManufacturingOrderTailDefault = z.infer<typeof zManufacturingOrderTailDefault>;

/** The tail policy for an order: its customer's, else its market's, else "backorder". */
export const manufacturingOrderTailDefault = (
  defaults: readonly (CustomerOrMarket & { policy: ManufacturingOrderTailPolicy })[],
  target: ManufacturingOrderTarget,
): ManufacturingOrderTailPolicy => termsFor(defaults, target)?.policy ?? 'backorder';
