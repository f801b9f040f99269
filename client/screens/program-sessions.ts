import type { ProgramSession } from '../core/state/types';

/** In milliseconds. Sessions without a date that can be read start after all others. */
export function startTime({ startsAt }: ProgramSession): number {
  const start = startsAt ? Date.parse(startsAt) : Number.NaN;
  return Number.isFinite(start) ? start : Number.POSITIVE_INFINITY;
}

// Not by subtraction: two sessions without a date would differ by no number at all.
const compare = (one: number, other: number) => (one < other ? -1 : one > other ? 1 : 0);

/** A new list: by start, then by number, then as they came. */
export const sortProgramSessions = (sessions: readonly ProgramSession[]): ProgramSession[] =>
  [...sessions].sort(
    (one, other) =>
      compare(startTime(one), startTime(other)) || compare(one.sessionNumber ?? 0, other.sessionNumber ?? 0),
  );

const liveOrNext = (sorted: readonly ProgramSession[]): ProgramSession | undefined =>
  sorted.find(({ status }) => status === 'live') ?? sorted.find(({ status }) => status === 'upcoming');

/** The session to offer first: what runs now, else what comes next, else the earliest of those that are over. */
export function pickNextOrLiveSession(sessions: readonly ProgramSession[]): ProgramSession | null {
  const sorted = sortProgramSessions(sessions);
  return liveOrNext(sorted) ?? sorted[0] ?? null;
}

/** The session to feature, those still to come and those that are over: each session is in one of the three. */
export function partitionScheduleSessions(sessions: readonly ProgramSession[]) {
  const sorted = sortProgramSessions(sessions);
  const heroSession = liveOrNext(sorted) ?? null;
  return {
    heroSession,
    upcomingSessions: sorted.filter((session) => session.status !== 'completed' && session !== heroSession),
    pastSessions: sorted.filter(({ status }) => status === 'completed'),
  };
}

/** In programme order. */
export const getSessionsWithOutcome = (sessions: readonly ProgramSession[]): ProgramSession[] =>
  sortProgramSessions(sessions.filter(({ outcome }) => outcome));

/**
 * Which session's outcome to show. A route that names a session is followed once, as soon as that session has an
 * outcome; from then on the user's own choice counts. Without a choice it is the latest session.
 */
export function resolveOutcomeSelection(request: {
  /** In programme order. */
  readonly sessionsWithOutcome: readonly ProgramSession[];
  readonly paramSessionId: string | null;
  /** The session that the route named when it was last followed. */
  readonly lastAppliedParamSessionId: string | null;
  readonly currentSelectedId: string | null;
}) {
  const { sessionsWithOutcome, paramSessionId, lastAppliedParamSessionId, currentSelectedId } = request;
  const isThere = (wanted: string | null) => !!wanted && sessionsWithOutcome.some(({ id }) => id === wanted);
  if (paramSessionId && paramSessionId !== lastAppliedParamSessionId && isThere(paramSessionId)) {
    return { nextSelectedId: paramSessionId, nextAppliedParamSessionId: paramSessionId };
  }
  const latest = sessionsWithOutcome.at(-1);
  return {
    nextSelectedId: !latest || isThere(currentSelectedId) ? currentSelectedId : latest.id,
    nextAppliedParamSessionId: paramSessionId ? lastAppliedParamSessionId : null,
  };
}
