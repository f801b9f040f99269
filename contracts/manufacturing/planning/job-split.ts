import { DAY_MS, dayOf, startOfDay, weekdayOf } from '../../validation/calendar.ts';
import { manufacturingPeriodDays } from '../calendar/months.ts';
import { positiveQuantity } from '../fields.ts';
import { zManufacturingQuantity } from '../values.ts';

const MIN_PARTS = 2;
const MAX_PARTS = 4;
/** A shorter rest of a week joins the week after it. */
const MIN_FIRST_WEEK_DAYS = 3;

export interface ManufacturingSplitInput {
  /** Of the whole job. */
  quantity: number;
  /** What the parts should be multiples of, such as one cook. The last part takes the rest. */
  step?: number;
  period: string;
  today: string;
  /** A date may also be an instant. Shipments of other months are passed over. */
  shipments: readonly { date: string; quantity: number }[];
}

export interface ManufacturingSplitPart {
  quantity: number;
  week_start: string;
}

/** The first day of the month that is still to come, and the Mondays after it. */
function weekStartsOf(period: string, today: string): string[] {
  const [firstDay, lastDay] = [`${period}-01`, `${period}-${manufacturingPeriodDays(period)}`];
  const start = today > firstDay ? today : firstDay;
  if (start > lastDay) return [];
  const daysToMonday = 8 - weekdayOf(startOfDay(start));
  const firstWeekDays = daysToMonday < MIN_FIRST_WEEK_DAYS ? daysToMonday + 7 : daysToMonday;
  const starts = [start];
  for (let monday = startOfDay(start) + firstWeekDays * DAY_MS; monday <= startOfDay(lastDay); monday += 7 * DAY_MS)
    starts.push(dayOf(monday));
  return starts.slice(0, MAX_PARTS);
}

/** The multiple of a step that is nearest to a fraction, halves up. In whole numbers, for the products pass 2^53. */
const nearestMultiple = (numerator: bigint, denominator: bigint, step: bigint) =>
  Number(((2n * numerator + denominator * step) / (2n * denominator * step)) * step);

/**
 * Splits a month's job into two to four weekly parts that follow the month's shipments and add up to the job.
 * Null where fewer than two would be left. Throws the issues of a bad quantity, step or month.
 */
export function suggestManufacturingSplit({
  quantity,
  step = 1,
  period,
  today,
  shipments,
}: ManufacturingSplitInput): ManufacturingSplitPart[] | null {
  const whole = BigInt(positiveQuantity.parse(quantity));
  const unit = BigInt(positiveQuantity.parse(step));
  const weeks = weekStartsOf(period, today).map((start) => ({ start, shipped: 0n }));
  const [firstWeek] = weeks;
  if (!firstWeek || weeks.length < MIN_PARTS) return null;

  for (const shipment of shipments.filter(({ date }) => date.startsWith(period))) {
    const week = weeks.findLast(({ start }) => start <= shipment.date.slice(0, 10)) ?? firstWeek;
    week.shipped += BigInt(zManufacturingQuantity.parse(shipment.quantity));
  }
  const total = weeks.reduce((sum, { shipped }) => sum + shipped, 0n);
  const weekCount = BigInt(weeks.length);
  // Shipments beyond the job are scaled down to it; a job beyond the shipments shares its rest equally.
  const shareOf = (shipped: bigint) =>
    total > whole
      ? nearestMultiple(shipped * whole, total, unit)
      : nearestMultiple(shipped * weekCount + whole - total, weekCount, unit);

  const parts: ManufacturingSplitPart[] = [];
  let remaining = quantity;
  for (const week of weeks) {
    const taken = week === weeks.at(-1) ? remaining : Math.min(remaining, shareOf(week.shipped));
    if (taken > 0) parts.push({ quantity: taken, week_start: week.start });
    remaining -= taken;
  }
  return parts.length < MIN_PARTS ? null : parts;
}
