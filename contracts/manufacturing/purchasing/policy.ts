import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { currencyCode, list, oneOf } from '../../validation/vocabulary.ts';
import { manufacturingItemKinds } from '../catalogue/items.ts';

export const MANUFACTURING_PURCHASING_POLICY_KEY = 'manufacturing.purchasing_policy';

export const zManufacturingPurchasingPolicy = z.strictObject({
  version: z.literal(1),
  /** The currency of purchases that name none. */
  default_currency: currencyCode.nullable(),
  /** The kinds of item whose receipts must carry a lot code. */
  lot_code_required_kinds: list(oneOf(manufacturingItemKinds), 0, 4),
});
export type ManufacturingPurchasingPolicy = z.infer<typeof zManufacturingPurchasingPolicy>;

export const DEFAULT_MANUFACTURING_PURCHASING_POLICY = frozen<ManufacturingPurchasingPolicy>({
  version: 1,
  default_currency: null,
  lot_code_required_kinds: [],
});
