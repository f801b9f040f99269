import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { versionedFieldsOr } from '../../validation/stored-values.ts';
import { integer, text } from '../../validation/vocabulary.ts';
import { orderNumber } from './orders.ts';

export const MANUFACTURING_ORDER_NUMBER_FORMAT_KEY = 'manufacturing.order_number_format';

export const zManufacturingOrderNumberFormat = z.strictObject({
  version: z.literal(1),
  prefix: text(0, 12).refine((prefix) => !/\p{Cc}/u.test(prefix), 'No control characters'),
  /** The least number of digits: a longer number is never cut. */
  digits: integer(1, 9),
});
export type ManufacturingOrderNumberFormat = z.infer<typeof zManufacturingOrderNumberFormat>;

export const DEFAULT_MANUFACTURING_ORDER_NUMBER_FORMAT = frozen<ManufacturingOrderNumberFormat>({
  version: 1,
  prefix: '',
  digits: 4,
});

/** Reads the stored setting: another version gives the whole default, a bad field its own. */
export const parseManufacturingOrderNumberFormat: (stored: unknown) => ManufacturingOrderNumberFormat =
  versionedFieldsOr(zManufacturingOrderNumberFormat, DEFAULT_MANUFACTURING_ORDER_NUMBER_FORMAT);

/**
 * The code of an order: "0042", or "SO-000042" with the prefix "SO-" and 6 digits.
 * Throws the issues of a number that no order can have.
 */
export const formatManufacturingOrderNumber = (
  number: number,
  format: Pick<ManufacturingOrderNumberFormat, 'prefix' | 'digits'> = DEFAULT_MANUFACTURING_ORDER_NUMBER_FORMAT,
) => format.prefix + String(orderNumber.parse(number)).padStart(format.digits, '0');
