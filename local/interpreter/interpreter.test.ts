/*
 * Runs the interpreter on a fake clock against a room that only takes notes. The tests play the
 * people: they report who comes and goes, send language preferences and say who speaks, then move
 * the time and compare tracks, captions and marks. The interpreter must be started before anybody
 * joins, and a person must join before sending preferences, or these are dropped.
 */
import { ParticipantInfo } from '@livekit/protocol';
import { parseEarMetaPacket } from '@tallora/contracts/base-calls/calls/data-packets';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AgentOptions, CaptionSegment, MediaServerEvent } from '../media-server/index.ts';
import { startInterpreter } from './index.ts';

beforeEach(() => {
  // Has to come before the interpreter starts, or its timers would run on the real clock.
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

/** Takes down what the agents do in a room without a network. */
function fakeMedia(room = 'meeting:1') {
  const agents = new Map<string, AgentOptions>();
  // By name, the number of frames with sound; an entry exists only while its track is open.
  const tracks = new Map<string, number>();
  const captions: (CaptionSegment & { speaker: string })[] = [];
  const marks: ReturnType<typeof parseEarMetaPacket>[] = [];
  // Does nothing until `subscribe` puts the interpreter's own listener in its place.
  let listener = (_event: MediaServerEvent) => {};
  const media: Parameters<typeof startInterpreter>[0] = {
    subscribe(given) {
      listener = given;
      return () => {};
    },
    addAgent(_room, options) {
      agents.set(options.identity, options);
      return {
        publishAudio(name) {
          tracks.set(name, 0);
          return {
            // The comparison becomes 1 or 0, so a track that sends nothing but level 127 stays at
            // 0.
            send: (_frame, level) => tracks.set(name, (tracks.get(name) ?? 0) + Number(level < 127)),
            close: () => void tracks.delete(name),
          };
        },
        sendData: ({ payload }) => void marks.push(parseEarMetaPacket(payload)),
        sendCaption: (speaker, segment) => void captions.push({ speaker, ...segment }),
        // Since a departure removes the entry, `agents.size` tells whether everybody has left.
        leave: () => void agents.delete(options.identity),
      };
    },
  };
  const happens = (type: 'joined' | 'left', identity: string) =>
    listener({ type, room, participant: new ParticipantInfo({ identity, name: identity }) });
  const prefer = (from: string, preferences: object) =>
    agents.get('captions-interpreter')?.onData?.({
      from,
      topic: 'kvd.lang.prefs',
      payload: new TextEncoder().encode(JSON.stringify(preferences)),
    });
  return { media, agents, tracks, captions, marks, happens, prefer };
}

test('somebody alone hears a guest, an interpreter in the chosen language, and reads both', () => {
  const { media, agents, tracks, captions, marks, happens, prefer } = fakeMedia();
  const interpreter = startInterpreter(media);
  happens('joined', 'ann');
  prefer('ann', { spokenLang: 'en', captionLang: 'fr', earLang: 'de', earTransport: 'webrtc' });
  // The first turn begins at 250 ms; the rest must suffice for a whole sentence with its German
  // track and French caption.
  vi.advanceTimersByTime(8_000);

  expect(tracks.get('microphone')).toBeGreaterThan(0);
  expect(tracks.get('audio_lang:de')).toBeGreaterThan(0);
  expect(marks.slice(0, 2)).toMatchObject([
    { state: 'start', lang: 'de', speakerIdentity: 'demo-speaker' },
    { state: 'end', lang: 'de', id: marks[0]?.id },
  ]);
  const [begun, original, translation] = captions;
  // Spanish, because ann's own preferences take English, French and German.
  expect(begun).toMatchObject({ speaker: 'demo-speaker', language: 'es', final: false, id: original?.id });
  expect(original?.text.startsWith(begun?.text ?? '-')).toBe(true);
  expect(translation).toMatchObject({ language: 'fr', id: `${original?.id}-fr`, final: true });

  prefer('ann', { spokenLang: 'en', captionLang: null, earLang: null, earTransport: 'webrtc' });
  // No time passes in between: the track has to close with the packet itself.
  expect(tracks.has('audio_lang:de')).toBe(false);
  happens('left', 'ann');
  expect(agents.size).toBe(0);
  interpreter.close();
  // Neither a planned turn nor the clock of the voices may be left over.
  expect(vi.getTimerCount()).toBe(0);
});

test('between people, all who speak are interpreted in turn, and nobody while they are silent', () => {
  const { media, agents, marks, happens, prefer } = fakeMedia();
  const interpreter = startInterpreter(media);
  const people = ['ann', 'ben', 'cem'];
  for (const person of people) happens('joined', person);
  // With three people in a meeting the guest is gone again, though the first to join was alone for
  // a moment.
  expect(agents.has('demo-speaker')).toBe(false);
  for (const person of people) prefer(person, { spokenLang: 'ru', captionLang: null, earLang: 'en' });
  vi.advanceTimersByTime(5_000);
  // A listener's track is open by now, but without a speaker no turn is taken.
  expect(marks).toEqual([]);
  for (const person of people) agents.get('captions-interpreter')?.onSpeaking?.(person, true);
  vi.advanceTimersByTime(60_000);
  expect(marks[0]).toMatchObject({ state: 'start', lang: 'en', speakerIdentity: 'ann', speakerName: 'ann' });
  // All three listen to English, so there is one track and one start mark for each turn.
  const turns = marks.filter((mark) => mark?.state === 'start').map((mark) => mark?.speakerIdentity);
  // Nobody has had a turn at first, so they follow in the order in which they began to speak.
  // After that the one who has waited longest is next, which repeats the round.
  expect(turns.slice(0, 6)).toEqual([...people, ...people]);
  interpreter.close();
});

test('the speaker of a webinar stays for as long as it has viewers', () => {
  const { media, agents, tracks, happens } = fakeMedia('webinar:1');
  const interpreter = startInterpreter(media);
  happens('joined', 'ann');
  // Unlike in a meeting, a second person doesn't send the guest away.
  happens('joined', 'ben');
  vi.advanceTimersByTime(5_000);
  expect(tracks.get('microphone')).toBeGreaterThan(0);
  happens('left', 'ann');
  happens('left', 'ben');
  // Guest and interpreter both leave with the last viewer, before `close` is called.
  expect(agents.size).toBe(0);
  interpreter.close();
});
