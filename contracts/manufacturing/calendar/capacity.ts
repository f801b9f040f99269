// Whether the bottleneck can make what is still to be produced in the shifts that a window has left.
import type { Localized } from '../../base-calls/base-types.ts';
import type { Frozen } from '../../validation/types.ts';
import { type ManufacturingShiftCalendar, manufacturingShiftDays } from '../floor/shift-calendar.ts';
import type { ManufacturingArea } from '../floor/stages.ts';
import { zManufacturingQuantity } from '../values.ts';
import { assertRealDay, type ManufacturingWindow } from './windows.ts';

type Days = Pick<ManufacturingWindow, 'from' | 'to'>;

export interface ManufacturingCapacityInput<Window extends Days = ManufacturingWindow> {
  toProduce: number;
  /** What approved production has yet to finish. */
  approvedUnfinished: number;
  window: Window;
  /** The shifts before this day are gone. Without it the whole window counts. */
  today?: string;
  areas: readonly Pick<ManufacturingArea, 'code' | 'name' | 'is_bottleneck' | 'shift_capacity' | 'archived_at'>[];
  calendar?: Frozen<ManufacturingShiftCalendar> | null;
}

interface Need {
  toProduce: number;
  approvedUnfinished: number;
  total: number;
}

interface Bottleneck {
  code: string;
  name: Localized;
  /** What it makes in one shift, in base units. */
  shiftCapacity: number;
}

interface Explanation {
  /** The day from which shifts are counted. */
  from: string;
  workingDays: number;
  shifts: number;
  /** Null unless all working days have the same number. */
  shiftsPerDay: number | null;
  exceptions: { day: string; shifts: number; templateShifts: number; note: Localized | null }[];
}

export type ManufacturingCapacity<Window extends Days = ManufacturingWindow> =
  | { state: 'no_bottleneck'; window: Window; need: Need }
  | { state: 'no_calendar'; window: Window; area: Bottleneck; need: Need }
  | {
      state: 'set';
      window: Window;
      area: Bottleneck;
      need: Need;
      /** What the bottleneck can make in the counted shifts. */
      possible: number;
      /** The shifts that are missing, rounded up to a tenth. */
      shortShifts: number;
      explanation: Explanation;
    };

function firstCountedDay({ from, to }: Days, today: string): string {
  assertRealDay(from);
  assertRealDay(to);
  if (from > to) throw new RangeError(`Invalid capacity window ${from}…${to}`);
  assertRealDay(today);
  if (today < from) return from;
  return today < to ? today : to;
}

function countShifts(calendar: Frozen<ManufacturingShiftCalendar>, from: string, to: string): Explanation {
  const days = manufacturingShiftDays(calendar, from, to);
  const worked = days.map(({ shifts }) => shifts).filter((shifts) => shifts > 0);
  const [first = null] = worked;
  return {
    from,
    workingDays: worked.length,
    shifts: worked.reduce((sum, shifts) => sum + shifts, 0),
    shiftsPerDay: worked.every((shifts) => shifts === first) ? first : null,
    exceptions: days.flatMap(({ exception, ...day }) => (exception ? [{ ...day, note: exception.note }] : [])),
  };
}

/**
 * Bad quantities throw their issues, bad days a range error. The first bottleneck in use decides alone.
 * It goes through the window day by day, so the caller bounds a window that comes from outside.
 */
export function manufacturingCapacity<Window extends Days>(
  input: ManufacturingCapacityInput<Window>,
): ManufacturingCapacity<Window> {
  const { window, areas, calendar } = input;
  const toProduce = zManufacturingQuantity.parse(input.toProduce);
  const approvedUnfinished = zManufacturingQuantity.parse(input.approvedUnfinished);
  const need = { toProduce, approvedUnfinished, total: toProduce + approvedUnfinished };
  const start = firstCountedDay(window, input.today ?? window.from);

  const bottleneck = areas.find(({ is_bottleneck, archived_at }) => is_bottleneck && !archived_at);
  if (!bottleneck?.shift_capacity) return { state: 'no_bottleneck', window, need };
  const area = { code: bottleneck.code, name: bottleneck.name, shiftCapacity: bottleneck.shift_capacity };
  if (!calendar || calendar.week.length === 0) return { state: 'no_calendar', window, area, need };

  const explanation = countShifts(calendar, start, window.to);
  const possible = explanation.shifts * area.shiftCapacity;
  const shortfall = Math.max(0, need.total - possible);
  const shortShifts = Math.ceil((shortfall * 10) / area.shiftCapacity) / 10;
  return { state: 'set', window, area, need, possible, shortShifts, explanation };
}
