// Arithmetic on planning months. A malformed month throws its issues.
import { startOfDate } from '../../validation/calendar.ts';
import { zManufacturingPeriod } from '../values.ts';

function yearAndMonth(period: string): [year: number, month: number] {
  zManufacturingPeriod.parse(period);
  return [Number(period.slice(0, 4)), Number(period.slice(5))];
}

/** The months since January of the year 0. */
export function monthIndex(period: string): number {
  const [year, month] = yearAndMonth(period);
  return year * 12 + month - 1;
}

/** The month that many months later. Throws a range error where the result lies outside the years 1000 to 9999. */
export function shiftManufacturingPeriod(period: string, months: number): string {
  const index = monthIndex(period) + months;
  const year = Math.floor(index / 12);
  if (!Number.isInteger(index) || year < 1000 || year > 9999) throw new RangeError('invalid_period');
  return `${year}-${String((index % 12) + 1).padStart(2, '0')}`;
}

/** The three months that are planned together: this one and the two after it. */
export const manufacturingPlanHorizon = (period: string): [string, string, string] => [
  shiftManufacturingPeriod(period, 0),
  shiftManufacturingPeriod(period, 1),
  shiftManufacturingPeriod(period, 2),
];

/** How many days a month has. */
export function manufacturingPeriodDays(period: string): number {
  const [year, month] = yearAndMonth(period);
  // Day 0 of the next month is the last of this one.
  return new Date(startOfDate(year, month + 1, 0)).getUTCDate();
}
