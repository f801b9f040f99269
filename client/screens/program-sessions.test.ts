import { expect, test } from 'vitest';
import type { ProgramSession } from '../core/state/types';
import { pickNextOrLiveSession, sortProgramSessions } from './program-sessions';

const session = (id: string, fields: Partial<ProgramSession>): ProgramSession => ({
  id,
  slug: id,
  title: {},
  speakerName: '',
  rescheduledFrom: null,
  status: 'upcoming',
  ...fields,
});

test('sessions run by start, then by number, those without a date last', () => {
  const sorted = sortProgramSessions([
    session('no date, 4', { sessionNumber: 4 }),
    session('ten', { startsAt: '2026-02-11T10:00:00Z', sessionNumber: 1 }),
    session('no date, 2', { startsAt: 'soon', sessionNumber: 2 }),
    session('nine', { startsAt: '2026-02-11T10:30:00+01:30', sessionNumber: 3 }),
  ]);
  expect(sorted.map(({ id }) => id)).toEqual(['nine', 'ten', 'no date, 2', 'no date, 4']);
});

test.each<[string, ProgramSession['status'][], number | null]>([
  ['what runs now', ['completed', 'upcoming', 'live'], 2],
  ['else what comes next', ['completed', 'upcoming', 'upcoming'], 1],
  ['else the earliest of all', ['completed', 'completed'], 0],
  ['nothing of nothing', [], null],
])('the programme card offers %s', (_, statuses, expected) => {
  const sessions = statuses.map((status, day) => session(String(day), { status, startsAt: `2026-02-0${day + 1}` }));
  expect(pickNextOrLiveSession(sessions)).toBe(expected === null ? null : sessions[expected]);
});
