import { isAudioLangTrackName } from '@tallora/contracts/base-calls/calls/interpretation';
import type {
  CallAudioPublication,
  CallAudioTrack,
  CallParticipant,
  CallRoom,
} from '@tallora/contracts/base-calls/calls/room';
import type { CreateLocalTracksOptions, LocalTrack, RoomEventCallbacks, Track } from 'livekit-client';

// What the live room uses of the media client. The client's own room fits as it is, and so does the tests' FakeRoom.

export interface MediaPublication extends CallAudioPublication {
  /** "camera", "microphone", "screen_share", "screen_share_audio" or "unknown". */
  readonly source: string;
  readonly isMuted: boolean;
  readonly audioTrack?: CallAudioTrack & { readonly mediaStreamTrack?: { readonly muted: boolean } };
}

export interface MediaParticipant extends CallParticipant {
  /** Of his session: another one whenever he joins. */
  readonly sid: string;
  readonly identity: string;
  readonly name?: string;
  readonly metadata?: string;
  readonly isAgent: boolean;
  /** Whether data reaches him; while he joins, it may get lost. */
  readonly isActive: boolean;
  readonly isLocal: boolean;
  readonly isSpeaking: boolean;
  /** When he last began to speak. */
  readonly lastSpokeAt?: Date;
  readonly isMicrophoneEnabled: boolean;
  readonly isCameraEnabled: boolean;
  /** Unknown until the server has told it. */
  readonly permissions?: { readonly canPublish: boolean };
  readonly trackPublications: ReadonlyMap<string, MediaPublication>;
  readonly audioTrackPublications: ReadonlyMap<string, MediaPublication>;
}

export interface DataOptions {
  readonly reliable: boolean;
  readonly topic?: string;
  /** Everybody if left out. */
  readonly destinationIdentities?: string[];
}

export interface LocalMediaParticipant extends MediaParticipant {
  setMicrophoneEnabled(enabled: boolean): Promise<unknown>;
  setCameraEnabled(enabled: boolean): Promise<unknown>;
  /** Starts devices, also for the two above. */
  createTracks(options?: CreateLocalTracksOptions): Promise<LocalTrack[]>;
  /** The first one of its kind. */
  getTrackPublication(source: Track.Source): { readonly track?: unknown } | undefined;
  publishTrack(track: LocalTrack): Promise<unknown>;
  unpublishTrack(track: LocalTrack): Promise<unknown>;
  publishData(data: Uint8Array, options: DataOptions): Promise<void>;
}

export type RoomHandler = (...brought: never[]) => void;

export interface MediaRoom extends CallRoom {
  readonly state: string;
  readonly localParticipant: LocalMediaParticipant;
  readonly remoteParticipants: ReadonlyMap<string, MediaParticipant>;
  connect(url: string, token: string): Promise<void>;
  disconnect(): Promise<void>;
  on(event: string, handler: RoomHandler): unknown;
  off(event: string, handler: RoomHandler): unknown;
  emit(event: string, ...brought: unknown[]): unknown;
}

/** What a room tells: the media client's events, and one of ours. */
interface RoomEvents extends RoomEventCallbacks {
  /** The user's microphone or camera has started or gone off while it wasn't on the air. The client tells nothing then. */
  ownDeviceSwitched(source: Track.Source, isOn: boolean): void;
}

export function tellOwnDeviceSwitched(room: MediaRoom, ...brought: Parameters<RoomEvents['ownDeviceSwitched']>): void {
  room.emit('ownDeviceSwitched' satisfies keyof RoomEvents, ...brought);
}

/** Handles the room's events, by their names. Returns the release. */
export function followRoom(room: MediaRoom, handlers: Partial<RoomEvents>): () => void {
  const entries = Object.entries(handlers);
  for (const [event, handler] of entries) room.on(event, handler);
  return () => {
    for (const [event, handler] of entries) room.off(event, handler);
  };
}

/** Whether the media client itself is connected: a demo room looks active and never is. */
export const isConnected = (room: MediaRoom): boolean => room.state === 'connected';

/** Whether somebody interprets what others say. */
export const isInterpreter = ({ audioTrackPublications }: MediaParticipant): boolean =>
  [...audioTrackPublications.values()].some(({ trackName }) => isAudioLangTrackName(trackName));

/** Publishes a packet if the room is connected; without `to` everybody gets it. A lost one is not told to the user. */
export async function publishPacket(room: MediaRoom, data: Uint8Array, topic?: string, to?: string[]): Promise<void> {
  if (!isConnected(room)) return;
  try {
    await room.localParticipant.publishData(data, { reliable: true, topic, destinationIdentities: to });
  } catch {
    // The room goes on without it.
  }
}
