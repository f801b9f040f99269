import type { ProgramSession } from '../core/state/types';

/** Sessions without a date that can be read come last. */
function startKey({ startsAt }: ProgramSession): number {
  const start = startsAt ? Date.parse(startsAt) : Number.NaN;
  return Number.isFinite(start) ? start : Number.POSITIVE_INFINITY;
}

// Not by subtraction: two sessions without a date would differ by no number at all.
const compare = (one: number, other: number) => (one < other ? -1 : one > other ? 1 : 0);

/** A new list: by start, then by number, then as they came. */
export const sortProgramSessions = (sessions: readonly ProgramSession[]): ProgramSession[] =>
  [...sessions].sort(
    (one, other) =>
      compare(startKey(one), startKey(other)) || compare(one.sessionNumber ?? 0, other.sessionNumber ?? 0),
  );

/** The session to offer first: what runs now, else what comes next, else the earliest of those that are over. */
export function pickNextOrLiveSession(sessions: readonly ProgramSession[]): ProgramSession | null {
  const sorted = sortProgramSessions(sessions);
  const first = (status: ProgramSession['status']) => sorted.find((session) => session.status === status);
  return first('live') ?? first('upcoming') ?? sorted[0] ?? null;
}
