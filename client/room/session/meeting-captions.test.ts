/*
 * Drives followMeetingCaptions with a fake room and two observables, one for the room's state and
 * one for the user's wishes, and records each on or off that is asked of the service. The cases
 * cover when a request goes out, when it is held back, and how an agent that stays away leads to
 * another one. Timers are fake, since that last wait runs on the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createObservable } from '../../core/state/observable';
import type { ActiveRoom } from '../../core/state/types';
import { FakeParticipant, FakeRoom } from '../testing/fake-room';
import { sampleMeeting } from '../testing/sample-session';
import { type CaptionsWishes, followMeetingCaptions } from './meeting-captions';
import type { LiveRoomState } from './room-session';

const id = '0b0f3c7e-5d5e-4c57-9d0c-2f4a51c1aa11';
/**
 * Without a meetingId the id has to come out of the room name, and the first test expects it in
 * the request.
 */
const meeting = { ...sampleMeeting, meetingId: undefined, roomName: `meeting:${id}`, passToken: 'pass' };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function setUp(session: ActiveRoom = meeting) {
  const agent = new FakeParticipant('captions-1');
  const room = FakeRoom.with(agent);
  const state = createObservable({ roomState: 'connecting' as LiveRoomState, elapsedSec: 0 });
  const wishes = createObservable<CaptionsWishes>({ captionsOn: false, earLang: null, staffHost: null });
  const asked: boolean[] = [];
  const toggleCaptions = vi.fn(async ({ on }: { on: boolean }) => void asked.push(on));
  const stop = followMeetingCaptions({
    session,
    room,
    sessionState: state,
    store: wishes,
    toggleCaptions,
  });
  const enter = (roomState: LiveRoomState) => state.set({ roomState, elapsedSec: 0 });
  const wish = (fields: Partial<CaptionsWishes>) => wishes.set({ ...wishes.get(), ...fields });
  return { room, agent, asked, toggleCaptions, stop, enter, wish };
}

test('the service is told once for each change while the room is active, and again after an interruption', () => {
  const { asked, toggleCaptions, enter, wish } = setUp();
  wish({ captionsOn: true });
  expect(asked).toEqual([]);
  enter('active');
  enter('active');
  expect(toggleCaptions).toHaveBeenCalledWith({ code: 'k7m-9p2', meetingId: id, on: true, passToken: 'pass' });
  // Either field alone keeps captions wanted: with earLang set, turning captionsOn off sends
  // nothing until earLang is null too.
  wish({ earLang: 'de' });
  wish({ captionsOn: false });
  expect(asked).toEqual([true]);
  wish({ earLang: null });
  // Leaving the active state forgets what was asked, so the same false goes out a second time on
  // the return.
  enter('reconnecting');
  enter('active');
  expect(asked).toEqual([true, false, false]);
});

test.each([
  ['the user has no right to ask', { ...meeting, passToken: undefined }],
  ['the meeting is not known', { ...meeting, roomName: 'meeting:k7m-9p2' }],
  ['it is a webinar', { ...meeting, kind: 'webinar' as const, meetingId: id }],
  ['it is a demo', { ...meeting, isDemo: true }],
])('nothing is asked when %s', (_reason, session) => {
  const { asked, enter, wish } = setUp(session);
  enter('active');
  wish({ captionsOn: true });
  expect(asked).toEqual([]);
});

test('captions are asked for again when their agent stays away, while they are wanted', () => {
  const { room, agent, asked, stop, enter, wish } = setUp();
  wish({ captionsOn: true });
  enter('active');
  room.leave(agent);
  vi.advanceTimersByTime(6000);
  expect(asked).toEqual([true, true]);
  stop();
  // After the release, the agent's coming and going must start no new wait.
  room.join(agent);
  room.leave(agent);
  vi.advanceTimersByTime(60_000);
  expect(asked).toEqual([true, true]);
});
