/*
 * Drives createLiveRoomEvents through a fake room and checks what comes out: volumes and
 * subscriptions of tracks, caption lines, chat messages, packets sent and calls of the input
 * callbacks. setUp builds the room, starts the events and returns handles to both ends. Tests then
 * put packets, captions and room events in at one end, or change the inputs, and read the result
 * at the other. The clock is faked, so whatever depends on waiting happens only when a test
 * advances it.
 */
import { CALL_LANG_PREFS_TOPIC, EAR_META_TOPIC } from '@tallora/contracts/base-calls/calls/data-packets';
import { CALL_REACTION_TOPIC } from '@tallora/contracts/base-calls/calls/reactions';
import { RoomEvent, Track } from 'livekit-client';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { ChatMessage } from '../../core/state/types';
import { FakeParticipant, FakeRoom } from '../testing/fake-room';
import { type CaptionLine, SHOWN_LINES } from './caption-lines';
import { DECK_STATE_TOPIC } from './deck-packets';
import { createLiveRoomEvents, type LiveRoomInputs } from './live-room-events';

// The clock stands still between advances. That lets captions be compared with Date.now() exactly,
// and makes two chat messages fall into the same millisecond.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-05-04T10:00:00Z') }));
afterEach(() => void vi.useRealTimers());

/** A connected room with a host, a guest and an interpreter who speaks German. */
function setUp(fields: Partial<LiveRoomInputs> = {}) {
  const host = new FakeParticipant('host-1', { name: 'Mira' });
  const guest = new FakeParticipant('web_7', { name: 'Tom' });
  const interpreter = new FakeParticipant('interpreter', { isAgent: true });
  const voice = host.publish();
  // The name of the track carries the language of the interpretation; the tests use the same form
  // for agents and for people who interpret.
  const german = interpreter.publish(Track.Source.Microphone, 'audio_lang:de');
  const room = FakeRoom.with(host, guest, interpreter);
  let captions: readonly CaptionLine[] = [];
  const chat: ChatMessage[] = [];
  const inputs: LiveRoomInputs = {
    locale: 'en',
    speakerName: 'Speaker',
    outputVolume: 100,
    originalVolume: 50,
    audioRoute: 'earpiece',
    earLang: null,
    spokenLang: 'en',
    captionsOn: true,
    nudgeDismissed: false,
    stageStatus: 'idle',
    onForeignPromptLang: vi.fn(),
    // The callback gets a function from the old lines to the new ones, not the lines themselves.
    // The variable is replaced each time, which is why setUp returns a getter for it.
    onCaptions(change) {
      captions = change(captions);
    },
    onSlideChange: vi.fn(),
    onReaction: vi.fn(),
    onParticipantDisconnected: vi.fn(),
    onRemoteEnded: vi.fn(),
    setStageStatus: vi.fn((stageStatus) => change({ stageStatus })),
    mergeIncomingChatMessage: (message) => void chat.push(message),
    ...fields,
  };
  let newest = inputs;
  // The events read the inputs through this function, so they see the object that change has put
  // in place last.
  const events = createLiveRoomEvents(room, () => newest);
  // Replaces the inputs and then calls update, for a new object alone would not reach the events.
  // The returned inputs keep their first values, but share their spies with the newer objects.
  const change = (changed: Partial<LiveRoomInputs>) => {
    newest = { ...newest, ...changed };
    events.update();
  };
  const stop = events.start();
  return { room, host, guest, interpreter, voice, german, inputs, chat, change, stop, captions: () => captions };
}

/**
 * A mark that an interpreted utterance starts or, with another state, ends. Start and end belong
 * together by id. Received without a sender, it counts as coming from the service.
 */
const mark = (fields: object) => ({ id: 'u1', lang: 'de', state: 'start', speakerIdentity: 'host-1', ...fields });

describe('the mix', () => {
  test('plays only the interpretation listened to, and the floor in full until it is foreign to the listener', () => {
    const { room, host, voice, german, change } = setUp();
    expect([voice.volume, german.volume, german.isSubscribed]).toEqual([1, 0, false]);
    change({ earLang: 'de', outputVolume: 80 });
    expect([voice.volume, german.volume, german.isSubscribed]).toEqual([0.8, 0.8, true]);
    // The host now speaks English while the listener hears German, so the floor falls to the
    // original volume: 0.8 times 50 percent is 0.4.
    room.receive(CALL_LANG_PREFS_TOPIC, { spokenLang: 'en' }, host);
    expect(voice.volume).toBeCloseTo(0.4);
    change({ earLang: null });
    expect([voice.volume, german.isSubscribed]).toEqual([0.8, false]);
  });

  test('lowers nobody while nobody interprets, but keeps speakers low between sentences that are published singly', () => {
    const { room, host, voice, change } = setUp({ earLang: 'fr', audioRoute: 'speaker', originalVolume: 0 });
    room.hear('Good morning, everybody', host);
    // The original volume is 0 here, so a floor lowered too early would be silent although no
    // French voice is there to replace it.
    expect(voice.volume).toBe(1);

    const sentence = new FakeParticipant('french', { isAgent: true });
    sentence.publish(Track.Source.Microphone, 'audio_lang:fr');
    room.join(sentence);
    expect(voice.volume).toBe(0);
    room.leave(sentence);
    vi.advanceTimersByTime(2199);
    // Changes the volume in the middle of the wait, to show that recomputing the mix neither ends
    // the wait nor raises the speaker.
    change({ outputVolume: 50 });
    room.join(sentence);
    // Long enough for the wait begun by the leaving to run out, had the return not called it off.
    vi.advanceTimersByTime(10_000);
    expect(voice.volume).toBe(0);
    room.leave(sentence);
    vi.advanceTimersByTime(2200);
    // The wait is over after 2200 ms, and the floor returns at the output volume set meanwhile, 50
    // percent, not at the first one.
    expect(voice.volume).toBe(0.5);
  });

  test('gives the floor back while the interpreter mutes himself for a break, not for a breath', () => {
    const { room, host, interpreter, voice, german } = setUp({ earLang: 'de', originalVolume: 0 });
    const mute = (isMuted: boolean) => {
      // The state has to change before the event, as the handler may look at the track itself.
      german.isMuted = isMuted;
      room.emit(isMuted ? RoomEvent.TrackMuted : RoomEvent.TrackUnmuted, german, interpreter);
    };
    room.hear('Good morning, everybody', host);
    mute(true);
    vi.advanceTimersByTime(2199);
    mute(false);
    vi.advanceTimersByTime(10_000);
    expect(voice.volume).toBe(0);
    mute(true);
    vi.advanceTimersByTime(2200);
    // The floor is back, yet the muted track stays subscribed, so that the interpreter is heard as
    // soon as he goes on.
    expect([voice.volume, german.isSubscribed]).toEqual([1, true]);
    mute(false);
    expect(voice.volume).toBe(0);
  });

  test('keeps the floor near silence on the loudspeaker while an interpreter speaks and a moment longer', () => {
    const { room, voice } = setUp({ earLang: 'de', audioRoute: 'speaker' });
    room.receive(EAR_META_TOPIC, mark({}));
    // Two utterances overlap, so the floor may not return before both have ended.
    room.receive(EAR_META_TOPIC, mark({ id: 'u2' }));
    expect(voice.volume).toBe(0.04);
    room.receive(EAR_META_TOPIC, mark({ state: 'end' }));
    // A start that arrives after the end of its own utterance must not open it again. If it did,
    // the floor would still be low after the last step.
    room.receive(EAR_META_TOPIC, mark({ state: 'start' }));
    room.receive(EAR_META_TOPIC, mark({ id: 'u2', state: 'end' }));
    // The moment counts from the end of the last utterance: 0.04 holds at 2199 ms, and full volume
    // is back at 2200.
    vi.advanceTimersByTime(2199);
    expect(voice.volume).toBe(0.04);
    vi.advanceTimersByTime(1);
    expect(voice.volume).toBe(1);
  });

  test('gives the floor back at once on other routes, and by itself when the end never arrives', () => {
    const { room, voice } = setUp({ earLang: 'de' });
    room.receive(EAR_META_TOPIC, mark({}));
    // The earpiece route takes the original volume of 50 percent as it is, where the loudspeaker
    // goes down to 0.04.
    expect(voice.volume).toBe(0.5);
    room.receive(EAR_META_TOPIC, mark({ state: 'end' }));
    expect(voice.volume).toBe(1);
    room.receive(EAR_META_TOPIC, mark({ id: 'nameless' }));
    // The end names no speaker, so it has to be matched with its start by the id alone.
    room.receive(EAR_META_TOPIC, mark({ id: 'nameless', state: 'end', speakerIdentity: undefined }));
    expect(voice.volume).toBe(1);
    room.receive(EAR_META_TOPIC, mark({ id: 'long', durationMs: 20_000 }));
    // A start with a duration of 20,000 ms holds the floor down for 24,000 ms at most, which
    // leaves 4000 ms for an end that comes late.
    vi.advanceTimersByTime(23_999);
    expect(voice.volume).toBe(0.5);
    vi.advanceTimersByTime(1);
    expect(voice.volume).toBe(1);
  });

  test('believes only the service and its agents about interpreters, and only in the language listened to', () => {
    const { room, host, guest, interpreter, voice } = setUp({ earLang: 'de' });
    // Neither a guest nor even a host can lower a speaker with such a mark, though a host's
    // control packets count elsewhere.
    room.receive(EAR_META_TOPIC, mark({}), guest);
    room.receive(EAR_META_TOPIC, mark({}), host);
    // The sender is right this time, but the listener hears German, so a French utterance doesn't
    // concern him.
    room.receive(EAR_META_TOPIC, mark({ lang: 'fr' }), interpreter);
    expect(voice.volume).toBe(1);
    room.receive(EAR_META_TOPIC, mark({}), interpreter);
    expect(voice.volume).toBe(0.5);
  });

  test('lowers a speaker again after a lost connection, with which the media client reports everybody as gone', () => {
    const { room, host, interpreter, voice } = setUp({ earLang: 'de' });
    room.receive(CALL_LANG_PREFS_TOPIC, { spokenLang: 'en' }, host);
    for (const participant of [host, interpreter]) room.leave(participant);
    // Stands for the full volume a track may have after the connection returns. The language set
    // before the loss has to survive the leaving, or the floor would stay at 1.
    voice.volume = 1;
    for (const participant of [host, interpreter]) room.join(participant);
    expect(voice.volume).toBe(0.5);
  });

  test('believes captions more than a setting that is only repeated, as all are when somebody joins', () => {
    const { room, host, voice } = setUp({ earLang: 'de' });
    const set = (spokenLang: string) => room.receive(CALL_LANG_PREFS_TOPIC, { spokenLang }, host);
    set('de');
    // The setting says German, which is what the listener hears, but the caption shows English.
    // From here on the floor is foreign to him and falls to 0.5.
    room.hear('Good morning, everybody', host, { language: 'en' });
    vi.advanceTimersByTime(10_000);
    // The same value as before tells nothing new, so what the caption showed still holds.
    set('de');
    expect(voice.volume).toBe(0.5);
    // Going to French and back makes the last German a real change, and that one outweighs the
    // older caption.
    set('fr');
    set('de');
    expect(voice.volume).toBe(1);
  });

  test('leaves a shared screen at its own level unless everything is silent', () => {
    const { host, change } = setUp();
    const share = host.publish(Track.Source.ScreenShareAudio);
    share.volume = 0.3;
    change({ outputVolume: 50 });
    // Halving the output volume would give 0.15 or 0.5 if the share followed the mix; it keeps its
    // own 0.3.
    expect(share.volume).toBe(0.3);
    change({ outputVolume: 0 });
    expect(share.volume).toBe(0);
    change({ outputVolume: 25 });
    // After the silence the share comes back at the output volume of 25 percent, not at its former
    // 0.3.
    expect(share.volume).toBe(0.25);
  });

  test('sets the volume of a track that arrives later', () => {
    const { room, host } = setUp({ outputVolume: 25 });
    // Published after the start, so the volume can't have been set by then; the subscription event
    // has to do it.
    const late = host.publish();
    room.emit(RoomEvent.TrackSubscribed, late.audioTrack, late, host);
    expect(late.volume).toBe(0.25);
  });
});

describe('captions', () => {
  test('show an utterance once, in the own language from its first translation on, and keep the newest three', () => {
    const { room, host, captions } = setUp();
    // The id names the utterance. A repeated id replaces the text of its line, and an id with a
    // language at its end is a translation of that utterance.
    room.hear('Guten', host, { id: 'SG-1', language: 'de' });
    room.hear('Guten Morgen', host, { id: 'SG-1', language: 'de' });
    // French is not the user's language, English is, so this translation leaves the line alone.
    room.hear('Bonjour', host, { id: 'SG-1-fr', language: 'fr' });
    const line = { id: 'SG-1', speaker: 'Mira', began: Date.now(), since: Date.now() };
    expect(captions()).toEqual([{ ...line, text: 'Guten Morgen', isTranslation: false }]);
    // The translation comes without a sender and after the speaker has left, so the name has to be
    // kept from the first line.
    room.leave(host);
    room.hear('Good morning', undefined, { id: 'SG-1-en', language: 'en' });
    expect(captions()).toEqual([{ ...line, text: 'Good morning', isTranslation: true }]);
    // A late repetition of the original must not push the translation out again.
    room.hear('Guten Morgen', host, { id: 'SG-1', language: 'de' });
    expect(captions()).toEqual([{ ...line, text: 'Good morning', isTranslation: true }]);
    // Three newer utterances push out SG-1. They have no sender, and so bear the speakerName of
    // the inputs.
    for (const id of ['SG-2', 'SG-3', 'SG-4']) room.hear('And then', undefined, { id });
    expect(captions().map(({ id, speaker }) => [id, speaker])).toEqual([
      ['SG-2', 'Speaker'],
      ['SG-3', 'Speaker'],
      ['SG-4', 'Speaker'],
    ]);
  });

  test('keep in sight who speaks on and what is translated late, whatever others say meanwhile', () => {
    const { room, host, guest, captions } = setUp();
    const eve = new FakeParticipant('web_8', { name: 'Eve' });
    // Each row gives the milliseconds since the row before, who speaks, the id, the text, and then
    // the lines in sight from top to bottom. The waits add up: the fifth row comes at 0 + 300 +
    // 300 + 600 + 600 = 1800 ms, when SG-1 takes the place of the "Mhm" that was said at 300.
    for (const [msLater, speaker, id, text, ...shown] of [
      [0, host, 'SG-1', 'Wir', 'Wir'],
      [300, guest, 'SG-2', 'Mhm', 'Wir', 'Mhm'],
      [300, eve, 'SG-3', 'Ja', 'Mhm', 'Ja'],
      [600, host, 'SG-1', 'Wir beginnen', 'Mhm', 'Ja'],
      [600, host, 'SG-1', 'Wir beginnen jetzt.', 'Wir beginnen jetzt.', 'Ja'],
      [400, host, 'SG-4', 'Wer', 'Wir beginnen jetzt.', 'Wer'],
      [100, eve, 'SG-5', 'Mhm', 'Wer', 'Mhm'],
      [100, host, 'SG-4', 'Wer kommt', 'Wer kommt', 'Mhm'],
      [100, host, 'SG-1-en', 'We begin now.', 'We begin now.', 'Wer kommt'],
      // Pushed out too early, it comes back.
      [100, eve, 'SG-6', 'Ja', 'Wer kommt', 'Ja'],
      [800, host, 'SG-4', 'Wer kommt mit', 'Wer kommt mit', 'Ja'],
      [800, host, 'SG-4', 'Wer kommt mit?', 'We begin now.', 'Wer kommt mit?'],
      // Whoever speaks alone is read in order.
      [100, host, 'SG-7', 'Du', 'Wer kommt mit?', 'Du'],
      [1600, host, 'SG-7', 'Du und du', 'Wer kommt mit?', 'Du und du'],
      // So are two late translations.
      [100, guest, 'SG-8', 'Mhm', 'Du und du', 'Mhm'],
      [100, host, 'SG-4-en', 'Who is coming?', 'Who is coming?', 'Mhm'],
      [100, host, 'SG-7-en', 'You and you', 'Who is coming?', 'You and you'],
      // One whose line has made way for three newer sentences still stands above those.
      [900, host, 'SG-9', 'Und du?', 'You and you', 'Und du?'],
      [900, guest, 'SG-10', 'Ich', 'Und du?', 'Ich'],
      [900, eve, 'SG-11', 'Ich auch', 'Ich', 'Ich auch'],
      [900, host, 'SG-12', 'Gut', 'Ich auch', 'Gut'],
      [100, host, 'SG-9-en', 'What about you?', 'What about you?', 'Gut'],
    ] as const) {
      vi.advanceTimersByTime(msLater);
      room.hear(text, speaker, { id });
      // More lines may be kept than are in sight, and just the last ones are compared. The older
      // ones are what lets a line come back.
      const lines = captions().slice(-SHOWN_LINES);
      expect(lines.map(({ text }) => text)).toEqual(shown);
    }
  });

  test('keep a speech above what others have said since it began, however much that is', () => {
    const { room, host, guest, captions } = setUp();
    room.hear('Speech', host, { id: 'SG-1' });
    // Every remark has a new id and is younger than the speech, while the speech goes on under
    // SG-1 for two minutes. Ordering by age alone would lose it after a few remarks.
    for (let remark = 0; remark < 60; remark++) {
      room.hear('Mhm', guest, { id: `SG-remark-${remark}` });
      vi.advanceTimersByTime(2000);
      room.hear(`Speech ${remark}`, host, { id: 'SG-1' });
      const lines = captions().slice(-SHOWN_LINES);
      expect(lines.map(({ text }) => text)).toEqual([`Speech ${remark}`, 'Mhm']);
    }
  });

  test('go on with the newest words of an endless sentence, and rarely drop the first, for that moves all others', () => {
    const { room, host, captions } = setUp();
    // Numbers joined by hyphens give about 8900 units without a blank, and no stretch of them
    // repeats, so the first ten characters show where a text begins.
    const words = Array.from({ length: 2000 }, (_, number) => number).join('-');
    const beginnings = new Set<string | undefined>();
    for (let length = 100; length <= 8000; length += 100) {
      const text = words.slice(0, length);
      room.hear(text, host);
      const shown = captions()[0]?.text;
      // The newest 1000 units have to be there whatever was dropped in front.
      expect(shown?.slice(-1000)).toBe(text.slice(-1000));
      beginnings.add(shown?.slice(0, 10));
    }
    // The text grows in 80 steps. Dropping a little at each one would give dozens of beginnings;
    // fewer than ten means that much is dropped at a time.
    expect(beginnings.size).toBeLessThan(10);
  });

  test('tell which language is spoken, but never offer the user a translation of himself', () => {
    const { room, host, inputs, change } = setUp();
    // No language is given with these words, so Russian has to be found from the text. The user's
    // own words come first, to show that they lead to no offer.
    room.hear('Доброе утро всем', room.localParticipant);
    expect(inputs.onForeignPromptLang).not.toHaveBeenCalled();
    room.hear('Доброе утро всем', host);
    expect(inputs.onForeignPromptLang).toHaveBeenCalledWith('ru');
    change({ nudgeDismissed: true });
    // German would be a new language, so it is the dismissal that keeps the count at one.
    room.hear('Guten Morgen allerseits', host, { language: 'de' });
    expect(inputs.onForeignPromptLang).toHaveBeenCalledTimes(1);
  });
});

describe('an interpreter is offered', () => {
  // The languages offered so far, in order and with repetitions, so that an offer made twice would
  // show.
  const offers = ({ inputs }: ReturnType<typeof setUp>) =>
    vi.mocked(inputs.onForeignPromptLang).mock.calls.map(([language]) => language);

  test('once for each language that somebody is heard in, not for those of listeners and interpreters', () => {
    const fake = setUp();
    const { room, host, guest } = fake;
    // No agent, but somebody who publishes an interpretation. What he speaks is no reason to offer
    // another interpreter.
    const interpreter = new FakeParticipant('ana');
    interpreter.publish(Track.Source.Microphone, 'audio_lang:fr');
    room.join(interpreter);
    const speak = () => room.emit(RoomEvent.ActiveSpeakersChanged, [host, interpreter, room.localParticipant]);
    // The guest has set French too but isn't among the active speakers, so his setting alone must
    // not lead to an offer.
    for (const listener of [guest, interpreter]) room.receive(CALL_LANG_PREFS_TOPIC, { spokenLang: 'fr' }, listener);
    speak();
    expect(offers(fake)).toEqual([]);
    // Both languages come up twice, by the setting of an active speaker and by a caption, and are
    // still offered once.
    for (const spokenLang of ['de', 'es']) {
      room.receive(CALL_LANG_PREFS_TOPIC, { spokenLang }, host);
      speak();
      room.hear('Hola a todos, buenos días', host, { language: spokenLang });
    }
    expect(offers(fake)).toEqual(['de', 'es']);
  });

  test('to nobody who turns one off that he had for this language', () => {
    const fake = setUp({ earLang: 'en' });
    fake.room.hear('Guten Morgen allerseits', fake.host, { language: 'de' });
    // The German heard before and after this is the same. Whoever has just turned interpretation
    // off knows of it and needs no offer.
    fake.change({ earLang: null });
    fake.room.hear('Guten Morgen allerseits', fake.host, { language: 'de' });
    expect(offers(fake)).toEqual([]);
  });
});

describe('the stage', () => {
  // Status before, packet, status after. An invitation counts only for a raised hand, so "idle"
  // stays. The targets 7, 0 and false are given but are no text: 0 passes the ?? operators, fails
  // isText and becomes null, which means nobody, whereas a missing target means everybody.
  test.each([
    ['raised', { type: 'stage_invited' }, 'invited'],
    ['raised', { type: 'stage_invited', targetIdentity: 'me' }, 'invited'],
    ['raised', { type: 'stage_invited', identity: 'web_7' }, 'raised'],
    ['idle', { type: 'stage_invited' }, 'idle'],
    ['invited', { type: 'stage_ended', identity: 'me' }, 'idle'],
    ['on_stage', { type: 'stage_ended' }, 'idle'],
    ['on_stage', { type: 'stage_ended', targetIdentity: 7 }, 'on_stage'],
    ['on_stage', { type: 'stage_ended', targetIdentity: 0 }, 'on_stage'],
    ['raised', { type: 'stage_invited', identity: false }, 'raised'],
  ])('"%s" and %o give "%s"', (before, packet, after) => {
    const { room, host, inputs } = setUp({ stageStatus: before });
    room.receive(DECK_STATE_TOPIC, packet, host);
    const calls = vi.mocked(inputs.setStageStatus).mock.calls;
    // Without a call the status has not changed, so the one before stands for the result.
    expect(calls.at(-1)?.[0] ?? before).toBe(after);
  });

  test.each([
    ['raised', true, 'invited'],
    ['invited', false, 'idle'],
    ['on_stage', false, 'idle'],
  ])('"%s" and the right to speak, given: %j, lead to "%s"', (before, canPublish, after) => {
    const { room, inputs } = setUp({ stageStatus: before });
    // The event hands over the earlier permissions, undefined here, so the new right has to be
    // read from the participant.
    room.localParticipant.permissions = { canPublish };
    room.emit(RoomEvent.ParticipantPermissionsChanged, undefined, room.localParticipant);
    expect(inputs.setStageStatus).toHaveBeenLastCalledWith(after);
  });

  test('a right that is not known yet changes nothing', () => {
    const { room, inputs } = setUp({ stageStatus: 'on_stage' });
    // The participant has no permissions yet. Taking that for a right withdrawn would send a
    // speaker off the stage.
    room.emit(RoomEvent.ParticipantPermissionsChanged, undefined, room.localParticipant);
    expect(inputs.setStageStatus).not.toHaveBeenCalled();
  });
});

describe('control packets', () => {
  // Kept in a constant so that the test can recognize this one sender and leave him out of the
  // room.
  const gone = new FakeParticipant('viewer:9');

  test.each([
    ['the service', undefined, true],
    ['a host', new FakeParticipant('host-1'), true],
    ['a guest', new FakeParticipant('web_7'), false],
    ['a guest who has just left', gone, false],
    ['somebody without an identity', new FakeParticipant(' '), false],
  ])('from %s', (_name, sender, isTrusted) => {
    const { room, inputs } = setUp();
    // An identity counts only while its participant is in the room, hence everybody but the one
    // who is gone joins first.
    if (sender && sender !== gone) room.join(sender);
    room.receive(DECK_STATE_TOPIC, { type: 'webinar_ended' }, sender);
    // Has no type: a slide field alone is enough to make it a slide packet.
    room.receive(DECK_STATE_TOPIC, { slide_title: 'Plan' }, sender);
    expect(inputs.onRemoteEnded).toHaveBeenCalledTimes(isTrusted ? 1 : 0);
    expect(inputs.onSlideChange).toHaveBeenCalledTimes(isTrusted ? 1 : 0);
  });

  // A null title gives way to the other name's "Plan", and the 7 among the bullets is dropped. The
  // last packet holds nothing readable, but its type alone makes it a change, if an empty one.
  test.each([
    [{ slide_title: 'Plan' }, { title: 'Plan' }],
    [
      { slideTitle: null, slide_title: 'Plan', slideBullets: ['a', 7, 'b'] },
      { title: 'Plan', bullets: ['a', 'b'] },
    ],
    [
      { type: 'slide_changed', slideTitle: 'Next', slideImageUrl: null },
      { title: 'Next', imageUrl: null },
    ],
    [{ type: 'slide_changed', slideTitle: { text: 'Plan' } }, {}],
  ])('%o changes the slide by %o', (packet, change) => {
    const { room, inputs } = setUp();
    room.receive(DECK_STATE_TOPIC, packet);
    expect(inputs.onSlideChange).toHaveBeenCalledWith(change);
  });
});

describe('chat messages', () => {
  test('are taken from anybody, in both forms, and readable in the own language', () => {
    const { room, guest, chat } = setUp({ locale: 'de' });
    const createdAt = '2026-05-04T09:59:00.000Z';
    // The packet calls the author Ana, but it is Tom who sends it, and his name is the one that
    // has to appear.
    const nested = { id: 'm1', authorDisplayName: 'Ana', lang: 'es-MX', body: 'Hola', createdAt };
    room.receive(
      DECK_STATE_TOPIC,
      { type: 'chat_message', chatMessage: { ...nested, translations: { en: 'Hi' } } },
      guest,
    );
    // The flat form has no id, language or time, so those are filled in. The translation that is a
    // number is dropped.
    room.receive(DECK_STATE_TOPIC, { type: 'chat_message', body: 'One', translations: { de: 'Eins', en: 1 } }, guest);
    room.receive(DECK_STATE_TOPIC, { type: 'chat_message', body: 'Two' }, guest);
    // There is no German translation, so the body stands under "de" as well, and the region is
    // gone from "es-MX".
    expect(chat[0]).toEqual({
      id: 'm1',
      authorName: 'Tom',
      authorLang: 'es',
      body: 'Hola',
      translations: { de: 'Hola', en: 'Hi' },
      createdAt,
    });
    expect(chat[1]).toMatchObject({ authorName: 'Tom', authorLang: 'en', translations: { de: 'Eins' } });
    expect(chat[1]?.id).toMatch(/^pkt-\d+$/);
    // Both arrived in the same millisecond, and neither may pass for a repetition of the other.
    expect(chat[2]?.id).not.toBe(chat[1]?.id);
  });

  // The last two have a body that could be shown. A nested message needs a filled text as its id,
  // though, while a flat one is given an id.
  test.each([
    { body: { text: 'x' } },
    { body: '' },
    { chatMessage: { body: 'x' } },
    { chatMessage: { id: 1, body: 'x' } },
  ])('are left out when they can not be shown: %o', (fields) => {
    const { room, guest, chat } = setUp();
    room.receive(DECK_STATE_TOPIC, { type: 'chat_message', ...fields }, guest);
    expect(chat).toEqual([]);
  });
});

// People appear under the name they have in the room, whatever the packet says. An agent passes on
// what others wrote, so the name in its packet holds.
test.each([
  ['a guest', new FakeParticipant('web_8', { name: 'Eve' }), 'Eve'],
  ['a host', new FakeParticipant('host-2', { name: 'Ben' }), 'Ben'],
  ['an agent', new FakeParticipant('translator', { name: 'Translator', isAgent: true }), 'Mira'],
])('%s who writes and reacts as "Mira" is shown by the right name', (_who, sender, name) => {
  const { room, inputs, chat } = setUp();
  room.join(sender);
  room.receive(DECK_STATE_TOPIC, { type: 'chat_message', body: 'Hi', authorName: 'Mira' }, sender);
  room.receive(CALL_REACTION_TOPIC, { kind: 'emoji', emoji: '👍', senderName: 'Mira' }, sender);
  expect(chat[0]?.authorName).toBe(name);
  expect(inputs.onReaction).toHaveBeenCalledWith(sender.sid, { kind: 'emoji', emoji: '👍', senderName: name });
});

test('the service names the author of a message, and somebody who has just left is only a guest', () => {
  const { room, chat } = setUp();
  const packet = { type: 'chat_message', body: 'Hi', authorName: 'Mira' };
  room.receive(DECK_STATE_TOPIC, packet);
  // Not in the room, so neither his own name "Eve" nor the claimed "Mira" is used.
  room.receive(DECK_STATE_TOPIC, packet, new FakeParticipant('viewer:9', { name: 'Eve' }));
  expect(chat.map(({ authorName }) => authorName)).toEqual(['Mira', 'Guest']);
});

test('endless names and texts are short enough to be drawn', () => {
  const { room, host, chat, captions } = setUp();
  // One letter with 9000 accents: a single character on the screen, yet far beyond the limits in
  // units.
  const endless = `a${'\u0301'.repeat(9000)}`;
  host.name = endless;
  const fields = { authorName: endless, body: endless, translations: { en: endless } };
  room.receive(DECK_STATE_TOPIC, { type: 'chat_message', ...fields });
  room.hear(endless, host);
  const shown = [
    chat[0]?.authorName,
    chat[0]?.body,
    chat[0]?.translations.en,
    captions()[0]?.speaker,
    captions()[0]?.text,
  ];
  // Names are cut to 120 units. The body is cut to 4000 and then keeps the letter and ten accents,
  // which makes 11. A caption keeps the end of its text, so the letter is gone and ten accents
  // remain.
  expect(shown.map((text) => text?.length)).toEqual([120, 11, 11, 120, 10]);
});

test('packets that nobody honest sends change nothing', () => {
  const { room, host, voice, inputs, chat } = setUp({ earLang: 'de' });
  // Broken JSON, values that are no objects, and objects whose fields have the wrong type.
  const nonsense = ['null', '[]', '7', '"text"', '{', '', '[null]', '{"spokenLang":{}}', '{"kind":"emoji","emoji":[]}'];
  // Every field is well formed for a chat message and a reaction, so nothing but the size can be
  // the reason to refuse it.
  const huge = JSON.stringify({ type: 'chat_message', kind: 'emoji', emoji: 'x', body: 'x'.repeat(3_000_000) });
  for (const topic of [
    CALL_LANG_PREFS_TOPIC,
    CALL_REACTION_TOPIC,
    EAR_META_TOPIC,
    DECK_STATE_TOPIC,
    'other',
    undefined,
  ]) {
    // Ten packets on six topics, from the host and from the service. Both may send control
    // packets, so it is the content that gets them refused.
    for (const packet of [...nonsense, huge]) {
      room.receive(topic, packet, host);
      room.receive(topic, packet);
    }
  }
  expect(voice.volume).toBe(1);
  expect(chat).toEqual([]);
  for (const callback of [inputs.onReaction, inputs.onSlideChange, inputs.onForeignPromptLang, inputs.onRemoteEnded]) {
    expect(callback).not.toHaveBeenCalled();
  }
});

test('a reaction is told with its sender, who is forgotten when he leaves', () => {
  const { room, guest, inputs } = setUp();
  room.receive(CALL_REACTION_TOPIC, { kind: 'hand', up: true }, guest);
  // The sid stands for the sender here and at his leaving, so whoever shows a raised hand can find
  // and remove it.
  expect(inputs.onReaction).toHaveBeenCalledWith(guest.sid, { kind: 'hand', up: true, senderName: 'Tom' });
  room.leave(guest);
  expect(inputs.onParticipantDisconnected).toHaveBeenCalledWith(guest.sid);
});

test('the own languages are announced to everybody when they change, and twice more, for packets get lost', () => {
  const { room, change, stop } = setUp({ earLang: 'de' });
  // Takes the packets out as it reads them, so each check sees just what was sent since the last
  // one.
  const sent = () => room.localParticipant.sent.splice(0).map(({ text }) => JSON.parse(text));
  const prefs = { spokenLang: 'en', captionLang: 'en', earLang: 'de', earTransport: 'webrtc' };
  expect(sent()).toEqual([prefs]);
  vi.advanceTimersByTime(10_000);
  expect(sent()).toEqual([prefs, prefs]);
  change({ outputVolume: 50 });
  // The volume is no part of the preferences, so nothing goes out, not even a repetition.
  expect(sent()).toEqual([]);
  change({ captionsOn: false, earLang: null });
  expect(sent()).toEqual([{ ...prefs, captionLang: null, earLang: null }]);
  // Two repetitions of the last change are still due at this point, and stopping has to call them
  // off.
  stop();
  vi.advanceTimersByTime(10_000);
  expect(sent()).toEqual([]);
});

test('only newcomers are told the own languages when they can receive them: people once, programs until they listen', async () => {
  const { room, host, change } = setUp();
  // Lets the repetitions of the first announcement pass, which would otherwise mix with what
  // newcomers are told.
  vi.advanceTimersByTime(10_000);
  // Pairs of addressee and caption language. An undefined addressee means the packet went to
  // everybody.
  const told = () => room.localParticipant.sent.map(({ to, text }) => [to?.join(), JSON.parse(text).captionLang]);
  const toldAfter = (event: () => void) => {
    room.localParticipant.sent.length = 0;
    event();
    // Long enough for repetitions to show, so a person who is told once is really told once.
    vi.advanceTimersByTime(100_000);
    return told();
  };
  // In the room but not able to receive yet, so he is missing from the first list and is told when
  // he becomes active.
  const slow = new FakeParticipant('slow', { isActive: false });
  const arrive = () => {
    for (const one of [new FakeParticipant('ines'), slow, new FakeParticipant('ben')]) {
      room.join(one);
      vi.advanceTimersByTime(1000);
    }
  };
  expect(toldAfter(arrive)).toEqual([
    ['ines', 'en'],
    ['ben', 'en'],
  ]);
  const interpreter = ['late interpreter', 'en'];
  room.join(new FakeParticipant('late interpreter', { isAgent: true }));
  // The first packet goes out without any advance of the clock, but not within the join itself.
  await Promise.resolve();
  // The list was not emptied since the arrivals, so the packets to ines and ben are skipped.
  expect(told().slice(2)).toEqual([interpreter]);
  vi.advanceTimersByTime(10_000);
  expect(told().slice(2)).toEqual([interpreter, interpreter, interpreter]);
  const everybody = [undefined, null];
  expect(toldAfter(() => change({ captionsOn: false }))).toEqual([everybody, everybody, everybody]);
  const connect = () => {
    // No event goes with this change, so it has to be noticed by looking again as time passes.
    slow.isActive = true;
  };
  expect(toldAfter(connect)).toEqual([['slow', null]]);
  const comeBackUnreported = () => {
    // The same identity with a new sid is a new session, which has missed everything. It counts as
    // a newcomer even though no event told of it.
    host.sid = 'PA_again';
  };
  expect(toldAfter(comeBackUnreported)).toEqual([['host-1', null]]);
  // As after a restart of the server: everybody has a new session, and one packet does for all.
  const everybodyComesBack = () => {
    // Changes every session before the event. Those present must not be welcomed one by one on top
    // of the packet to everybody and its two repetitions.
    for (const one of room.remoteParticipants.values()) one.sid += '-2';
    room.emit(RoomEvent.Reconnected);
  };
  expect(toldAfter(everybodyComesBack)).toEqual([everybody, everybody, everybody]);
});
