// The values that the explorer's windows are made of.
import type * as z from 'zod';
import { isRealDay } from '../../validation/calendar.ts';
import { oneOf } from '../../validation/vocabulary.ts';
import { zManufacturingDate, zManufacturingPeriod } from '../values.ts';

/** A day that stands in the calendar. */
export const zExploreDay = zManufacturingDate.refine(isRealDay, 'Not a calendar day');
export type ExploreDay = z.infer<typeof zExploreDay>;

export const zExploreMonth = zManufacturingPeriod;
export type ExploreMonth = z.infer<typeof zExploreMonth>;

/** What a period is held against: nothing, the period before, or the same period a year before. */
export const zExploreComparison = oneOf(['none', 'previous', 'year']);
export type ExploreComparison = z.infer<typeof zExploreComparison>;

export const zExploreBaseState = oneOf(['none', 'complete', 'missing']);
export type ExploreBaseState = z.infer<typeof zExploreBaseState>;
