import { instantOf } from '../../validation/calendar.ts';
import type { ManufacturingTimerKind, ManufacturingWaitReason } from './timers.ts';

interface Timer {
  started_at: string;
  /** Null, absent or empty while it runs. */
  ended_at?: string | null;
  kind: ManufacturingTimerKind;
  reason?: ManufacturingWaitReason | null;
}

export interface ManufacturingTimeSummary {
  elapsedMs: number;
  workingMs: number;
  explicitWaitingMs: number;
  /** Both working and waiting. */
  overlappingMs: number;
  waitingOnlyMs: number;
  /** Covered by no timer. */
  unrecordedMs: number;
}

interface Span {
  start: number;
  end: number;
}

function spanOf(from: string, to: string, complaint: string): Span {
  const span = { start: instantOf(from), end: instantOf(to) };
  // Asked this way round, a time that can't be read fails too.
  if (!(span.start <= span.end)) throw new Error(complaint);
  return span;
}

/** How much of an interval the spans cover, counting once what several cover together. */
function coveredMs(spans: readonly Span[], interval: Span): number {
  let covered = 0;
  let countedUpTo = interval.start;
  for (const span of [...spans].sort((one, other) => one.start - other.start)) {
    const start = Math.max(span.start, countedUpTo);
    const end = Math.min(span.end, interval.end);
    if (end <= start) continue;
    covered += end - start;
    countedUpTo = end;
  }
  return covered;
}

/**
 * How a reporting interval divides into working, waiting and unrecorded time. A running timer runs to the interval's
 * end, so one that started after it throws: leave such timers out of a report on the past.
 */
export function summarizeManufacturingTime(
  timers: readonly Timer[],
  from: string,
  to: string,
): ManufacturingTimeSummary {
  const interval = spanOf(from, to, 'Invalid reporting interval');
  const spans = timers.map(({ kind, started_at, ended_at }) => ({
    kind,
    ...spanOf(started_at, ended_at || to, 'Invalid timer interval'),
  }));
  const timeOf = (wanted: ManufacturingTimerKind) =>
    coveredMs(
      spans.filter(({ kind }) => kind === wanted),
      interval,
    );

  const elapsedMs = interval.end - interval.start;
  const workingMs = timeOf('working');
  const explicitWaitingMs = timeOf('waiting');
  const recordedMs = coveredMs(spans, interval);
  const overlappingMs = workingMs + explicitWaitingMs - recordedMs;
  return {
    elapsedMs,
    workingMs,
    explicitWaitingMs,
    overlappingMs,
    waitingOnlyMs: explicitWaitingMs - overlappingMs,
    unrecordedMs: elapsedMs - recordedMs,
  };
}

/** The milliseconds of waiting by reason. Time with two reasons counts for both, so the sum may exceed the waiting. */
export function summarizeManufacturingWaitReasons(
  timers: readonly Timer[],
  from: string,
  to: string,
): Record<ManufacturingWaitReason, number> {
  const waitingFor = (wanted: ManufacturingWaitReason) => {
    const waits = timers.filter(({ kind, reason }) => kind === 'waiting' && (reason ?? 'other') === wanted);
    return summarizeManufacturingTime(waits, from, to).explicitWaitingMs;
  };
  return {
    materials: waitingFor('materials'),
    equipment: waitingFor('equipment'),
    next_area: waitingFor('next_area'),
    other: waitingFor('other'),
  };
}
