import { isCaptionsAgentIdentity } from '@tallora/contracts/base-calls/calls/captions-recovery';
import { Track } from 'livekit-client';
import { formatElapsedTime } from '../../../core/language/elapsed-time';
import { isSameCallLanguage } from '../../../core/language/language-rows';
import type { ShortKey, TextParameters } from '../../../core/language/translate';
import { getLanguageAutonym } from '../../../core/language/ui-language';
import type { MeetState } from '../../../core/state/meet-store';
import type { ActiveRoom } from '../../../core/state/types';
import { isInterpreter, type MediaParticipant, type MediaPublication, type MediaRoom } from '../../media-room';
import { initialsOf, ownDisplayName, resolveRemoteDisplayName } from '../../participant-names';
import { isCameraOn, isMicrophoneOn } from '../../session/own-devices';
import type { LiveRoomState } from '../../session/room-session';
import { hostToken, isHandUp, type StageState } from './stage-state';

export interface StageViewInput {
  readonly session: ActiveRoom;
  readonly room: MediaRoom;
  readonly roomState: LiveRoomState;
  readonly elapsedSec: number;
  readonly minimized: boolean;
  readonly store: Pick<MeetState, 'stageStatus' | 'earLang' | 'displayName' | 'nudgeDismissed' | 'staffHost'>;
  readonly state: StageState;
  /** Those of the others, by `sid`. */
  readonly raisedHands: ReadonlySet<string>;
}

/** A person other than the user, as the stage and the strip below it show him. */
export interface StageTile {
  readonly participant: MediaParticipant;
  readonly identity: string;
  readonly displayName: string;
  readonly initials: string;
  /** Null while the camera is off. */
  readonly camera: MediaPublication | null;
  readonly micMuted: boolean;
  readonly isSpeaking: boolean;
  readonly handRaised: boolean;
}

/** A line of the list of participants. */
export interface RoomParticipantEntry {
  readonly identity: string;
  readonly displayName: string;
  readonly isLocal: boolean;
  /** Known of the user alone. */
  readonly isHost?: boolean;
  readonly isSpeaking: boolean;
  readonly micMuted: boolean;
  readonly camOn: boolean;
  readonly handRaised: boolean;
}

export type StageArea =
  | {
      readonly kind: 'screen';
      readonly participant: MediaParticipant;
      readonly screen: MediaPublication;
      readonly name: string;
    }
  | { readonly kind: 'pair' | 'person'; readonly tiles: readonly StageTile[] }
  /** Nobody is there, or nobody looks. */
  | {
      readonly kind: 'presenter';
      readonly initials: string;
      readonly name: string;
      readonly speakerLang: string;
      /** Null when the speaker is heard as he speaks. */
      readonly earLang: string | null;
    };

export interface StageView {
  readonly status: { readonly key: ShortKey<'room'>; readonly parameters?: TextParameters };
  readonly area: StageArea;
  readonly strip: readonly StageTile[];
  /** The user's own picture; null while he only watches. */
  readonly selfView: {
    readonly camera: MediaPublication | null;
    readonly camOn: boolean;
    readonly name: string;
  } | null;
  /** The user first, then the others in the order of their tiles. */
  readonly participants: readonly RoomParticipantEntry[];
  readonly isHost: boolean;
  readonly waitingCount: number;
  /** The guest whom the host can let in without looking at a list, because nobody else waits. */
  readonly onlyGuest: string | null;
  /** The language of a speaker whom the user may want to have interpreted. */
  readonly promptLang: string | null;
  readonly onStage: boolean;
  /** The user's own hand. */
  readonly handRaised: boolean;
}

/** Everything that the stage shows, worked out of everything that it knows. */
export function stageView(input: StageViewInput): StageView {
  const { session, room, minimized, store, state, raisedHands } = input;
  const { localParticipant } = room;
  const onStage = store.stageStatus === 'on_stage';
  const handRaised = isHandUp(store.stageStatus, state);
  const { tiles, shared } = othersIn(room, raisedHands);
  const { externalWaiting = [], internalWaiting = [] } = state.waitingLists ?? {};
  const isHost = hostToken(session, store.staffHost) !== null;
  const isPromptShown = !store.earLang && !store.nudgeDismissed;
  const camOn = isCameraOn(room);

  return {
    status: statusOf(input, tiles.length + Number(onStage)),
    area: areaOf(input, tiles, shared),
    strip: minimized ? [] : shared ? tiles : tiles.length > 2 ? tiles.slice(1) : [],
    selfView: onStage
      ? {
          camera: (!minimized && camOn && publicationsOf(localParticipant, Track.Source.Camera)[0]) || null,
          camOn,
          name: store.displayName || 'You',
        }
      : null,
    participants: [
      {
        identity: localParticipant.identity || 'local',
        displayName: ownDisplayName(store.displayName, localParticipant.name),
        isLocal: true,
        isHost: session.isHost,
        isSpeaking: localParticipant.isSpeaking,
        micMuted: !isMicrophoneOn(room),
        camOn,
        handRaised,
      },
      ...tiles.map(({ identity, displayName, isSpeaking, micMuted, camera, handRaised }) => ({
        identity,
        displayName,
        isLocal: false,
        isSpeaking,
        micMuted,
        camOn: camera !== null,
        handRaised,
      })),
    ],
    isHost,
    waitingCount: isHost ? externalWaiting.length + internalWaiting.length : 0,
    onlyGuest: internalWaiting.length === 0 && externalWaiting.length === 1 ? (externalWaiting[0]?.id ?? null) : null,
    promptLang: isPromptShown ? state.promptLang : null,
    onStage,
    handRaised,
  };
}

interface SharedScreen {
  readonly participant: MediaParticipant;
  readonly screen: MediaPublication;
}

const publicationsOf = ({ trackPublications }: MediaParticipant, source: Track.Source) =>
  [...trackPublications.values()].filter((publication) => publication.source === source);

const isOn = ({ isMuted }: MediaPublication) => !isMuted;

const byName = new Intl.Collator();

/** When somebody was last heard. An interpreter doesn't count: he goes on while the speaker pauses. */
function heardAt({ participant, isSpeaking }: StageTile): number {
  if (isInterpreter(participant)) return 0;
  return isSpeaking ? Number.POSITIVE_INFINITY : (participant.lastSpokeAt?.getTime() ?? 0);
}

/** Speakers first, between two sentences whoever began to speak last, then who can be seen, then by name. */
function sortTiles(tiles: StageTile[]): StageTile[] {
  const latest = Math.max(...tiles.map(heardAt));
  // Two are side by side: both are in sight, and neither has to move.
  const first = new Set(tiles.length === 2 ? [] : tiles.filter((tile) => heardAt(tile) === latest));
  return tiles.sort(
    (one, other) =>
      Number(first.has(other)) - Number(first.has(one)) ||
      Number(other.camera !== null) - Number(one.camera !== null) ||
      byName.compare(one.displayName, other.displayName),
  );
}

function othersIn({ remoteParticipants }: MediaRoom, raisedHands: ReadonlySet<string>) {
  const tiles: StageTile[] = [];
  let shared: SharedScreen | null = null;
  for (const participant of remoteParticipants.values()) {
    const { sid, identity, isAgent, isSpeaking, isMicrophoneEnabled } = participant;
    const screen = publicationsOf(participant, Track.Source.ScreenShare).find(isOn);
    if (screen) shared ??= { participant, screen };
    if (isAgent || isCaptionsAgentIdentity(identity)) continue;
    const displayName = resolveRemoteDisplayName(participant);
    tiles.push({
      participant,
      identity,
      displayName,
      initials: initialsOf(displayName) || '?',
      camera: publicationsOf(participant, Track.Source.Camera).findLast(isOn) ?? null,
      micMuted: !isMicrophoneEnabled,
      isSpeaking,
      handRaised: raisedHands.has(sid),
    });
  }
  return { tiles: sortTiles(tiles), shared };
}

function areaOf(
  { session, minimized, store }: StageViewInput,
  tiles: StageTile[],
  shared: SharedScreen | null,
): StageArea {
  if (!minimized && shared) return { kind: 'screen', ...shared, name: resolveRemoteDisplayName(shared.participant) };
  if (!minimized && tiles.length > 0) {
    return tiles.length === 2 ? { kind: 'pair', tiles } : { kind: 'person', tiles: tiles.slice(0, 1) };
  }
  const { speakerName, speakerLang } = session;
  const { earLang } = store;
  return {
    kind: 'presenter',
    initials: initialsOf(speakerName),
    name: speakerName,
    speakerLang: getLanguageAutonym(speakerLang),
    earLang: earLang && !isSameCallLanguage(earLang, speakerLang) ? getLanguageAutonym(earLang) : null,
  };
}

function statusOf(
  { session, roomState, elapsedSec, store, state }: StageViewInput,
  people: number,
): StageView['status'] {
  const isWebinar = session.kind === 'webinar';
  switch (roomState) {
    case 'error':
      return { key: 'connectErrorTitle' };
    case 'ended':
      return { key: isWebinar ? 'sessionEndedTitle' : 'endedTitle' };
    case 'connecting':
    case 'reconnecting':
      return { key: roomState };
    case 'active': {
      if (state.interpreting && store.earLang) return { key: 'earPreparing' };
      const parameters = { count: Math.max(1, people), time: formatElapsedTime(elapsedSec) };
      return { key: isWebinar ? 'liveStatus' : 'inCallStatus', parameters };
    }
  }
}
