/*
 * Covers the naming of interpretation tracks, the question whether a listener needs them, and the
 * switching of a room's tracks to one language. The switching tests use plain objects with mocked
 * volume and subscription methods, so they check the calls made to each track, not a resulting
 * state.
 */
import { expect, test, vi } from 'vitest';
import {
  audioLangTrackName,
  isAudioLangTrackName,
  isSpeakerForeignForEar,
  parseAudioLangTrackName,
  syncAudioLangTrackSubscriptions,
} from './interpretation.ts';
import type { CallAudioPublication } from './room.ts';

test('names a track after the language of the catalogue', () => {
  expect(audioLangTrackName('PT-BR')).toBe('audio_lang:pt');
  expect(audioLangTrackName()).toBe('audio_lang:ru');
});

// The prefix must match exactly from the first character. What follows is matched loosely, and an
// unknown code still marks the track as interpretation, only without a language.
test.each([
  ['audio_lang:sr-Cyrl', true, 'sr-Latn'],
  ['audio_lang: DE ', true, 'de'],
  ['audio_lang:xx', true, null],
  ['audio_lang:', true, null],
  ['Audio_lang:de', false, null],
  [' audio_lang:de', false, null],
  [undefined, false, null],
])('the track %j is interpretation: %s, into %s', (name, isInterpretation, lang) => {
  expect(isAudioLangTrackName(name)).toBe(isInterpretation);
  expect(parseAudioLangTrackName(name)).toBe(lang);
});

// A missing or empty language counts as unknown and is never foreign. A single space does count as
// given and is normalized to "ru", hence foreign to "en" but not to "ru".
test.each([
  ['en-GB', 'en', false],
  ['de', 'en', true],
  [undefined, 'en', false],
  ['de', '', false],
  [' ', 'ru', false],
  [' ', 'en', true],
])('a speaker of %j is foreign to a listener in %j: %s', (speaker, ear, isForeign) =>
  expect(isSpeakerForeignForEar(speaker, ear)).toBe(isForeign),
);

/**
 * Without a state both flags are undefined, which never counts as done, so setSubscribed is called
 * for every interpretation track.
 */
const track = (trackName: string, state: { isSubscribed?: boolean; isDesired?: boolean } = {}) => ({
  trackName,
  ...state,
  audioTrack: { setVolume: vi.fn(), mediaStreamTrack: { _setVolume: vi.fn() } },
  setSubscribed: vi.fn(),
});

const roomWith = (...tracks: CallAudioPublication[]) => ({
  remoteParticipants: new Map([
    ['listener', {}],
    ['interpreter', { audioTrackPublications: new Map(tracks.map((publication, index) => [`${index}`, publication])) }],
  ]),
});

test('subscribes to the wanted language alone and leaves voices alone', () => {
  const [serbian, german, voice] = [track('audio_lang:sr-Latn'), track('audio_lang:de'), track('microphone')];
  const room = roomWith(serbian, german, voice, {});
  // "sr-Cyrl" finds the "sr-Latn" track because both sides are normalized to the same code. The
  // volume 3 is limited to 1.
  expect(syncAudioLangTrackSubscriptions(room, 'sr-Cyrl', 3)).toEqual({
    hasAnyWebrtcChannel: true,
    hasTargetWebrtcChannel: true,
  });
  expect(serbian.audioTrack.setVolume).toHaveBeenCalledWith(1);
  expect(serbian.audioTrack.mediaStreamTrack._setVolume).toHaveBeenCalledWith(1);
  expect(serbian.setSubscribed).toHaveBeenCalledWith(true);
  expect(german.audioTrack.setVolume).toHaveBeenCalledWith(0);
  expect(german.setSubscribed).toHaveBeenCalledWith(false);
  expect(voice.audioTrack.setVolume).not.toHaveBeenCalled();
  expect(voice.setSubscribed).not.toHaveBeenCalled();
});

test.each([null, undefined, ''])('plays no interpretation to a listener who chose %j', (listeningLang) => {
  const russian = track('audio_lang:ru');
  // The unknown code parses to null, as does the missing choice; the two must not be taken for a
  // match. The Russian track shows that no default language steps in either.
  const room = roomWith(russian, track('audio_lang:xx'));
  expect(syncAudioLangTrackSubscriptions(room, listeningLang)).toEqual({
    hasAnyWebrtcChannel: true,
    hasTargetWebrtcChannel: false,
  });
  expect(russian.setSubscribed).toHaveBeenCalledWith(false);
});

test('goes on when a track fails', () => {
  const [broken, german] = [track('audio_lang:de'), track('audio_lang:de')];
  const fail = () => {
    throw new Error('gone');
  };
  // Volume and subscription are attempted separately, so the broken track still gets its
  // subscription call after its volume has failed.
  broken.audioTrack.setVolume.mockImplementation(fail);
  broken.setSubscribed.mockImplementation(fail);
  const room = roomWith(broken, german);
  syncAudioLangTrackSubscriptions(room, 'de');
  expect(broken.setSubscribed).toHaveBeenCalled();
  expect(german.setSubscribed).toHaveBeenCalledWith(true);
});

test('tells the media server nothing that it knows', () => {
  // A wanted track is judged by isSubscribed, an unwanted one by isDesired. The mocks never update
  // these flags, so the later switch to French starts from the same state.
  const german = track('audio_lang:de', { isSubscribed: true, isDesired: true });
  const french = track('audio_lang:fr', { isSubscribed: false, isDesired: false });
  const room = roomWith(german, french);
  syncAudioLangTrackSubscriptions(room, 'de');
  expect(german.setSubscribed).not.toHaveBeenCalled();
  expect(french.setSubscribed).not.toHaveBeenCalled();
  syncAudioLangTrackSubscriptions(room, 'fr');
  expect(german.setSubscribed).toHaveBeenCalledWith(false);
  expect(french.setSubscribed).toHaveBeenCalledWith(true);
});
