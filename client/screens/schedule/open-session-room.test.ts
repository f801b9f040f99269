/*
 * Checks what `openSessionRoom` sends to the service and which text key it gives back for each
 * outcome, using a fake store and a fake room.
 */
import { expect, test, vi } from 'vitest';
import type { JoinErrorCode } from '../../core/service/webinars';
import type { ProgramSession, SavedProgram } from '../../core/state/types';
import { openSessionRoom } from './open-session-room';

/**
 * The empty id is on purpose: it makes the slug stand in when the room is asked for.
 */
const session: ProgramSession = {
  id: '',
  slug: 'buyers',
  title: {},
  status: 'live',
  speakerName: '',
  rescheduledFrom: null,
};
const savedProgram: SavedProgram = { slug: 'makers', title: {}, passToken: 'pass', sessions: [session], isDemo: false };

/**
 * Null means that the room opened; a code is the service's refusal.
 */
const appWith = (displayName: string, error: JoinErrorCode | null = null) => ({
  store: () => ({ savedProgram, displayName }),
  openWebinarRoom: vi.fn(async () => error),
});

test('the room opens with the pass of the programme, by slug when the session has no id', async () => {
  // The spaces around the name must be gone in the request.
  const app = appWith(' Anna ');
  expect(await openSessionRoom(session, 'de', app)).toBeNull();
  expect(app.openWebinarRoom).toHaveBeenCalledWith({
    seriesSlug: 'makers',
    webinarIdOrSlug: 'buyers',
    passToken: 'pass',
    displayName: 'Anna',
    preferredLang: 'de',
  });
});

test('nobody enters without a name', async () => {
  // Spaces alone count as no name, and the service isn't asked at all.
  const app = appWith('  ');
  expect(await openSessionRoom(session, 'en', app)).toBe('home.errorEmptyName');
  expect(app.openWebinarRoom).not.toHaveBeenCalled();
});

// `not_found` gets the text that invites another attempt, while `ended` keeps a text of its own.
test('a room that the service does not know is one to try again', async () => {
  expect(await openSessionRoom(session, 'en', appWith('Anna', 'not_found'))).toBe('schedule.connectionRetryError');
  expect(await openSessionRoom(session, 'en', appWith('Anna', 'ended'))).toBe('home.errorEnded');
});
