import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { oneOf } from '../../validation/vocabulary.ts';

/** What purchase orders or bills have reserved in one currency at a given date. */
export const zFpReserveAsOf = z.object({
  source: oneOf(['po', 'bill']),
  currency_id: zId.nullable(),
  amount: z.number(),
});
export type FpReserveAsOf = z.infer<typeof zFpReserveAsOf>;
