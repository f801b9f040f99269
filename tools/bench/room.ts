// How long the live room takes for what it receives, in small rooms and in full ones.
// node --conditions=@tallora/source --import tsx tools/bench/room.ts
import { CALL_LANG_PREFS_TOPIC, EAR_META_TOPIC } from '@tallora/contracts/base-calls/calls/data-packets';
import { CALL_REACTION_TOPIC } from '@tallora/contracts/base-calls/calls/reactions';
import { RoomEvent, Track } from 'livekit-client';
import { getMeetStore } from '../../client/core/state/meet-store';
import { DECK_STATE_TOPIC } from '../../client/room/events/deck-packets';
import { createLiveRoomEvents } from '../../client/room/events/live-room-events';
import { createStage } from '../../client/room/stage/logic/stage';
import { stageApp } from '../../client/room/stage/logic/stage-app';
import { stageView } from '../../client/room/stage/logic/stage-view';
import { FakeParticipant, FakeRoom } from '../../client/room/testing/fake-room';
import { sampleMeeting } from '../../client/room/testing/sample-session';

/**
 * Time is counted in packets here, not waited for: 60 × 20 gives 1,200 rounds, sent as fast as the
 * room takes them.
 */
const SECONDS = 60;
const PACKETS_A_SECOND = 20;
/**
 * Stands in for the app's callbacks, so that their work doesn't enter the figures.
 */
const nothing = () => {};

/** Microseconds for each packet of one minute, in a room in which everybody talks. */
function measure(participants: number): number {
  const people = Array.from({ length: participants }, (_, index) => new FakeParticipant(`person-${index}`));
  for (const person of people) person.publish();
  const room = FakeRoom.with(...people);
  // The settings are handed over as a function, and each call of it builds a new object.
  const events = createLiveRoomEvents(room, () => ({
    locale: 'en',
    speakerName: 'Speaker',
    outputVolume: 100,
    originalVolume: 50,
    audioRoute: 'speaker',
    earLang: 'de',
    spokenLang: 'en',
    captionsOn: true,
    nudgeDismissed: false,
    stageStatus: 'idle',
    onForeignPromptLang: nothing,
    onCaptions: nothing,
    onSlideChange: nothing,
    onReaction: nothing,
    onParticipantDisconnected: nothing,
    onRemoteEnded: nothing,
    setStageStatus: nothing,
    mergeIncomingChatMessage: nothing,
  }));
  const stop = events.start();

  const total = SECONDS * PACKETS_A_SECOND;
  const started = performance.now();
  for (let packet = 0; packet < total; packet += 1) {
    // Senders take turns. Even with 500 people, 1,200 rounds let everybody send at least twice.
    const sender = people[packet % participants];
    const speakerIdentity = sender?.identity;
    room.receive(CALL_LANG_PREFS_TOPIC, { spokenLang: 'fr' }, sender);
    room.receive(CALL_REACTION_TOPIC, { kind: 'emoji', emoji: '👍' }, sender);
    room.receive(DECK_STATE_TOPIC, { type: 'chat_message', body: 'Hello' }, sender);
    // Start and end carry the same id within a round and a new one in the next, so no utterance is
    // left open. The speaker is named in the payload, as no sender is passed.
    room.receive(EAR_META_TOPIC, { id: `u${packet}`, lang: 'de', state: 'start', speakerIdentity });
    room.receive(EAR_META_TOPIC, { id: `u${packet}`, lang: 'de', state: 'end', speakerIdentity });
    room.hear('Bonjour tout le monde', sender, { id: `SG-${packet}` });
    room.emit(RoomEvent.ActiveSpeakersChanged, [sender]);
  }
  // Read before `stop`, so that taking the listeners down isn't counted.
  const elapsed = performance.now() - started;
  stop();
  // The 7 is the number of calls on the room in the loop above and must change with them. 420 ms
  // over 1,200 × 7 = 8,400 events makes 50 µs.
  return (elapsed * 1000) / (total * 7);
}

const stageNow = { session: sampleMeeting, roomState: 'active' } as const;

/** Microseconds to work out what the stage shows, which happens whenever somebody begins or ends to speak. */
function measureStage(participants: number): number {
  const people = Array.from({ length: participants }, (_, index) => {
    // Indexes 0, 9, 18 and so on speak: one person of 5, six of 50, 56 of 500.
    const person = new FakeParticipant(`person-${index}`, { name: `Person ${index}`, isSpeaking: index % 9 === 0 });
    person.publish(Track.Source.Camera);
    return person;
  });
  const room = FakeRoom.with(...people);
  // Worked out once, outside the timed loop, which therefore measures `stageView` alone.
  const state = createStage(room, stageApp, () => stageNow).state.get();
  const given = { ...stageNow, room, minimized: false, store: getMeetStore(), state, raisedHands: new Set<string>() };
  const times = 1000;
  const started = performance.now();
  // The elapsed seconds differ with every draw, while the room, the state and the raised hands
  // stay the same.
  for (let draw = 0; draw < times; draw += 1) {
    stageView({ ...given, elapsedSec: draw });
  }
  return ((performance.now() - started) * 1000) / times;
}

// The results of these two calls are dropped. They let the engine load and compile the code first,
// a cost that would otherwise fall on the row for 5 participants.
measure(50);
measureStage(50);
for (const participants of [5, 50, 500]) {
  const each = measure(participants);
  // Microseconds of work in a second, as a percentage: 50 µs × 20 packets is 1,000 µs of
  // 1,000,000, or 0.1 %.
  const load = (each * PACKETS_A_SECOND) / 10_000;
  console.log(
    `${String(participants).padStart(3)} participants: ${each.toFixed(1)} µs a packet, ${load.toFixed(3)} % of the time at ${PACKETS_A_SECOND} packets a second; ${measureStage(participants).toFixed(0)} µs to lay out the stage`,
  );
}
