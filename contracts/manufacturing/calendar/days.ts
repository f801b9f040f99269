// Arithmetic on manufacturing dates. A malformed date throws its issues; 30 February rolls over into March.
import { addDays, daysBetween } from '../../validation/calendar.ts';
import { zManufacturingDate } from '../values.ts';

/** Throws a range error where the result lies outside the years 0000 to 9999. */
export const addManufacturingDays = (date: string, days: number) =>
  addDays(zManufacturingDate.parse(date), Math.floor(days));

/** Negative when the second date is the earlier one. */
export const manufacturingDaysBetween = (from: string, to: string) =>
  daysBetween(zManufacturingDate.parse(from), zManufacturingDate.parse(to));
