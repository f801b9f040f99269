/*
 * Checks how sessions are sorted, which one is offered or featured, and how a route and the user's
 * choice settle the outcome to show. The functions under test are pure, so each case passes in
 * small made-up sessions and compares the result. Where identity matters, toBe makes sure that the
 * very same session object comes back.
 */
import { expect, test } from 'vitest';
import type { ProgramSession } from '../core/state/types';
import {
  getSessionsWithOutcome,
  partitionScheduleSessions,
  pickNextOrLiveSession,
  resolveOutcomeSelection,
  sortProgramSessions,
} from './program-sessions';

/**
 * The given fields come last and win over the defaults.
 */
const session = (id: string, fields: Partial<ProgramSession>): ProgramSession => ({
  id,
  slug: id,
  title: {},
  speakerName: '',
  rescheduledFrom: null,
  status: 'upcoming',
  ...fields,
});

// Half past ten at an offset of +01:30 is nine o'clock in UTC, so "nine" comes before "ten"
// despite its higher number. "soon" can't be parsed and counts as no date; among those two the
// number decides, 2 before 4.
test('sessions run by start, then by number, those without a date last', () => {
  const sorted = sortProgramSessions([
    session('no date, 4', { sessionNumber: 4 }),
    session('ten', { startsAt: '2026-02-11T10:00:00Z', sessionNumber: 1 }),
    session('no date, 2', { startsAt: 'soon', sessionNumber: 2 }),
    session('nine', { startsAt: '2026-02-11T10:30:00+01:30', sessionNumber: 3 }),
  ]);
  expect(sorted.map(({ id }) => id)).toEqual(['nine', 'ten', 'no date, 2', 'no date, 4']);
});

// The last column is an index into the statuses, or null where no session is expected. Each index
// also sets the day, so the sessions run in the order listed.
test.each<[string, ProgramSession['status'][], number | null]>([
  ['what runs now', ['completed', 'upcoming', 'live'], 2],
  ['else what comes next', ['completed', 'upcoming', 'upcoming'], 1],
  ['else the earliest of all', ['completed', 'completed'], 0],
  ['nothing of nothing', [], null],
])('the programme card offers %s', (_, statuses, expected) => {
  const sessions = statuses.map((status, day) => session(String(day), { status, startsAt: `2026-02-0${day + 1}` }));
  expect(pickNextOrLiveSession(sessions)).toBe(expected === null ? null : sessions[expected]);
});

// All ids are empty here, so the sections can only tell sessions apart by object. Of the two live
// ones the earlier is featured, and the other is listed with those to come.
test('the schedule features one session and lists each of the others once, also without ids', () => {
  const at = (hour: number, status: ProgramSession['status']) =>
    session('', { status, startsAt: `2026-02-11T${hour}:00:00Z` });
  const [over, live, alsoLive, next] = [at(10, 'completed'), at(11, 'live'), at(12, 'live'), at(13, 'upcoming')];
  const sections = partitionScheduleSessions([next, alsoLive, live, over]);
  expect(sections.heroSession).toBe(live);
  expect(sections.upcomingSessions).toEqual([alsoLive, next]);
  expect(sections.pastSessions).toEqual([over]);
  // Unlike the programme card, the schedule doesn't fall back to a session that is over.
  expect(partitionScheduleSessions([over]).heroSession).toBeNull();
});

/**
 * The texts may be empty: having an outcome object at all is what makes a session eligible.
 */
const outcome = { summary: {}, actionStep: {}, winners: [] };
const [a, b] = [session('a', { outcome, sessionNumber: 1 }), session('b', { outcome, sessionNumber: 2 })];

test('only sessions with an outcome can be chosen, in their order', () => {
  expect(getSessionsWithOutcome([b, session('c', {}), a])).toEqual([a, b]);
});

/**
 * The empty tuple type lets a row pass only an empty list; the other rows get both sessions by
 * default.
 */
type Choice = { route: string | null; followed: string | null; chosen: string | null; sessions?: [] };

// The expected columns are the selected id and the followed mark. "c" has no outcome, so the
// latest, "b", is shown and the mark stays "x"; thus "c" can still be followed once its outcome
// arrives.
test.each<[string, Choice, string, string | null]>([
  ['the route is followed once', { route: 'b', followed: null, chosen: 'a' }, 'b', 'b'],
  ['then the user chooses', { route: 'b', followed: 'b', chosen: 'a' }, 'a', 'b'],
  ['a route without an outcome yet waits', { route: 'c', followed: 'x', chosen: null }, 'b', 'x'],
  ['without a route the mark is cleared', { route: null, followed: 'b', chosen: 'a' }, 'a', null],
  ['a choice that is gone gives way to the latest', { route: null, followed: null, chosen: 'z' }, 'b', null],
  ['nothing to choose from changes nothing', { route: 'b', followed: 'x', chosen: 'a', sessions: [] }, 'a', 'x'],
])('of the outcomes: %s', (_, { route, followed, chosen, sessions = [a, b] }, selected, applied) => {
  const selection = resolveOutcomeSelection({
    sessionsWithOutcome: sessions,
    paramSessionId: route,
    lastAppliedParamSessionId: followed,
    currentSelectedId: chosen,
  });
  expect(selection).toEqual({ nextSelectedId: selected, nextAppliedParamSessionId: applied });
});
