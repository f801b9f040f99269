/*
 * Checks what the stage's view says for a given room: what fills the large area, who goes into the
 * strip, in which order people are listed, and what the status and names are. Each case builds
 * fake participants, puts them into a fake room and reads the view from a fake stage. Timers are
 * faked throughout, so that the time in the status can be compared exactly.
 */
import { Track } from 'livekit-client';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { MeetState } from '../../../core/state/meet-store';
import { FakeParticipant, FakeRoom } from '../../testing/fake-room';
import { fakeStage } from '../../testing/fake-stage';
import { sampleMeeting, sampleWebinar } from '../../testing/sample-session';

// Vitest runs the returned function after each test, which gives the real timers back.
beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

/**
 * Unless told otherwise, a person has his microphone on and publishes a camera track. His name is
 * his identity too, so names within one room should differ.
 */
function person(name: string, { camera = true, ...fields }: Partial<FakeParticipant> & { camera?: boolean } = {}) {
  const participant = new FakeParticipant(name, { name, isMicrophoneEnabled: true, ...fields });
  if (camera) participant.publish(Track.Source.Camera);
  return participant;
}

/**
 * Builds a new room and stage at each call, so a changed participant shows in the next view and
 * nothing is carried over from the last one.
 */
const viewOf = (participants: FakeParticipant[], stored?: Partial<MeetState>, session = sampleMeeting) =>
  fakeStage(session, FakeRoom.with(...participants), stored).view();

const names = (tiles: readonly { displayName: string }[]) => tiles.map(({ displayName }) => displayName);

describe('the stage area', () => {
  const [ines, rowan, bao] = [person('Ines'), person('Rowan'), person('Bao')];
  const speaking = person('Rowan', { isSpeaking: true });

  // The language of the ear is given only where it differs from the speaker's: 'de' shows as
  // Deutsch beside Español, but 'es' gives null.
  test('shows whose room it is while nobody else is there', () => {
    expect(viewOf([]).area).toEqual({
      kind: 'presenter',
      initials: 'IV',
      name: 'Ines Valdera',
      speakerLang: 'Español',
      earLang: null,
    });
    expect(viewOf([], { earLang: 'de' }).area).toMatchObject({ earLang: 'Deutsch' });
    expect(viewOf([], { earLang: 'es' }).area).toMatchObject({ earLang: null });
  });

  // The order of joining doesn't count. Rowan, Ines and Bao are sorted to Bao, Ines, Rowan, so Bao
  // gets the area. In a pair even speaking doesn't move Rowan before Ines.
  test.each([
    ['one person over the whole area', [ines], 'person', ['Ines'], []],
    ['two side by side, whoever speaks', [speaking, ines], 'pair', ['Ines', 'Rowan'], []],
    ['the first of more, and the rest in the strip', [rowan, ines, bao], 'person', ['Bao'], ['Ines', 'Rowan']],
  ])('shows %s', (_case, people, kind, shown, strip) => {
    const view = viewOf(people);
    expect(view.area.kind).toBe(kind);
    expect('tiles' in view.area && names(view.area.tiles)).toEqual(shown);
    expect(names(view.strip)).toEqual(strip);
  });

  // A muted screen counts as none: the same two people then fill the area as a pair.
  test('shows a shared screen before people, who all move into the strip', () => {
    const sharer = person('Rowan');
    const screen = sharer.publish(Track.Source.ScreenShare);
    const view = viewOf([ines, sharer]);
    expect(view.area).toMatchObject({ kind: 'screen', screen, name: 'Rowan' });
    expect(names(view.strip)).toEqual(['Ines', 'Rowan']);
    screen.isMuted = true;
    expect(viewOf([ines, sharer]).area.kind).toBe('pair');
  });

  // The same room is viewed twice, first open and then minimised, so the camera that vanishes from
  // the self view is still published.
  test('draws no video while the room is minimised', () => {
    const room = FakeRoom.with(ines, rowan, bao);
    room.localParticipant.isCameraEnabled = true;
    room.localParticipant.publish(Track.Source.Camera);
    const { view } = fakeStage(sampleMeeting, room);
    expect(view().selfView?.camera).not.toBeNull();
    expect(view({ minimized: true })).toMatchObject({
      area: { kind: 'presenter' },
      strip: [],
      selfView: { camera: null },
    });
  });
});

// The user heads the list. Walter follows because he speaks, though he has no camera, and Aaron
// comes last because his is muted. Émile before Zoé needs a comparison by language, as É has a
// higher character code than Z. Both the flagged agent and 'captions-1', which has no flag, are
// left out, so the count is 5: the user and four others.
test('speakers come first, then who can be seen, then by name; agents are nobody', () => {
  const muted = person('Aaron');
  for (const camera of muted.trackPublications.values()) camera.isMuted = true;
  const people = [
    muted,
    person('Zoé'),
    person('Émile'),
    person('Walter', { camera: false, isSpeaking: true }),
    person('Interpreter', { isAgent: true, isSpeaking: true }),
    person('captions-1'),
  ];
  const { participants, status } = viewOf(people);
  expect(names(participants)).toEqual(['Greta Holm', 'Walter', 'Émile', 'Zoé', 'Aaron']);
  expect(status).toEqual({ key: 'inCallStatus', parameters: { count: 5, time: '00:05' } });
});

// Ana's track name marks her as an interpreter, so neither her speaking nor her later time (10:03)
// brings her forward. Once nobody speaks, Walter's 10:02 beats Zoé's 10:01, even though Zoé has a
// camera and he has none.
test('between two sentences the speaker stays first, whoever interprets him', () => {
  const at = (minute: number) => new Date(2026, 4, 4, 10, minute);
  const speaker = person('Walter', { camera: false, isSpeaking: true, lastSpokeAt: at(2) });
  const interpreter = person('Ana', { isSpeaking: true, lastSpokeAt: at(3) });
  interpreter.publish(Track.Source.Microphone, 'audio_lang:de');
  const shown = () => {
    const { area } = viewOf([person('Émile'), person('Zoé', { lastSpokeAt: at(1) }), interpreter, speaker]);
    return 'tiles' in area && names(area.tiles);
  };
  expect(shown()).toEqual(['Walter']);
  speaker.isSpeaking = false;
  expect(shown()).toEqual(['Walter']);
  interpreter.isSpeaking = false;
  expect(shown()).toEqual(['Walter']);
});

// One person on stage gives 1, not 2, as the viewer is left out; an empty stage gives 1 as well.
test('a viewer of a webinar is not counted, but never is nobody there', () => {
  const statusWith = (people: FakeParticipant[]) => viewOf(people, {}, sampleWebinar).status;
  expect(statusWith([person('Ines')])).toEqual({ key: 'liveStatus', parameters: { count: 1, time: '00:05' } });
  expect(statusWith([])).toMatchObject({ parameters: { count: 1 } });
});

// The name is chosen first and trimmed afterwards, so 'Greta ' loses its blank. The user is the
// first in the list, where the test reads him.
test.each([
  ['Greta ', 'phone', 'Greta'],
  ['', 'phone', 'phone'],
  ['', undefined, 'You'],
  [' ', 'phone', ''],
])('with the chosen name %j and the room name %j the user is called %j', (displayName, name, shown) => {
  const room = FakeRoom.with();
  room.localParticipant.name = name;
  expect(fakeStage(sampleMeeting, room, { displayName }).view().participants[0]).toMatchObject({ displayName: shown });
});
