import * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';
import { idOrNull } from '../columns.ts';

/** What purchase orders or bills have reserved in one currency at a given date. */
export const zFpReserveAsOf = z.object({
  source: oneOf(['po', 'bill']),
  currency_id: idOrNull,
  amount: z.number(),
});
export type FpReserveAsOf = z.infer<typeof zFpReserveAsOf>;
