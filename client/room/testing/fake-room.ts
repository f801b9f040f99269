import {
  ConnectionState,
  type DisconnectReason,
  type LocalTrack,
  RoomEvent,
  Track,
  type TrackEvent,
} from 'livekit-client';
import type {
  DataOptions,
  LocalMediaParticipant,
  MediaParticipant,
  MediaPublication,
  MediaRoom,
  RoomHandler,
} from '../media-room';

/** A published track that remembers how loud it was set and whether it is wanted. */
export class FakeTrack implements MediaPublication {
  readonly trackName: string;
  readonly source: string;
  isMuted = false;
  isSubscribed = true;
  volume = 1;

  constructor(source: string = Track.Source.Microphone, trackName = '') {
    this.source = source;
    this.trackName = trackName;
  }

  readonly audioTrack = {
    mediaStreamTrack: { muted: false },
    setVolume: (volume: number) => {
      this.volume = volume;
    },
  };

  get isDesired() {
    return this.isSubscribed;
  }

  setSubscribed(subscribed: boolean) {
    this.isSubscribed = subscribed;
  }
}

let sessions = 0;

export class FakeParticipant implements MediaParticipant {
  sid = `PA_${++sessions}`;
  identity: string;
  name?: string;
  metadata?: string;
  isAgent = false;
  isActive = true;
  isSpeaking = false;
  lastSpokeAt?: Date;
  isMicrophoneEnabled = false;
  isCameraEnabled = false;
  permissions?: { canPublish: boolean };
  readonly trackPublications = new Map<string, FakeTrack>();

  constructor(identity: string, fields: Partial<Omit<FakeParticipant, 'trackPublications'>> = {}) {
    this.identity = identity;
    Object.assign(this, fields);
  }

  get isLocal() {
    return false;
  }

  get audioTrackPublications() {
    const silent: string[] = [Track.Source.Camera, Track.Source.ScreenShare];
    return new Map([...this.trackPublications].filter(([, { source }]) => !silent.includes(source)));
  }

  /** Publishes a track, by default the microphone's. */
  publish(source?: string, trackName?: string): FakeTrack {
    const track = new FakeTrack(source, trackName);
    this.trackPublications.set(`TR_${this.trackPublications.size}`, track);
    return track;
  }
}

/** The user's own microphone or camera. */
export class FakeOwnTrack {
  readonly source: Track.Source;
  /** Once it has been published. */
  sid?: string;
  isMuted = false;
  isStopped = false;
  processor?: object;
  /** Whether the device starts when it is asked to. */
  canStart = true;
  readonly mediaStreamTrack = {
    readyState: 'live',
    enabled: true,
    /** By the system. */
    muted: false,
    stop() {
      this.readyState = 'ended';
    },
  };

  private tellRestarted = (_track: FakeOwnTrack) => {};

  constructor(source: Track.Source) {
    this.source = source;
  }

  on(_event: TrackEvent.Restarted, handler: (track: FakeOwnTrack) => void) {
    this.tellRestarted = handler;
  }

  /** Like the real one, it ends a camera's recording. */
  async mute() {
    this.isMuted = true;
    this.mediaStreamTrack.enabled = false;
    if (this.source === Track.Source.Camera) this.mediaStreamTrack.stop();
  }

  async restartTrack(enabled = !this.isMuted) {
    if (!this.canStart) throw new Error('busy');
    Object.assign(this.mediaStreamTrack, { readyState: 'live', enabled });
    this.tellRestarted(this);
  }

  /** Like the real one, it starts a camera before it counts as on. */
  async unmute() {
    await this.restartTrack(true);
    this.isMuted = false;
  }

  /** Like the real one, it takes its filter along. */
  stop() {
    this.isStopped = true;
    this.stopProcessor();
  }

  async pauseUpstream() {}
  async resumeUpstream() {}

  getProcessor() {
    return this.processor;
  }

  async setProcessor(processor: object) {
    this.processor = processor;
  }

  async stopProcessor() {
    this.processor = undefined;
  }
}

interface SentPacket {
  readonly topic?: string;
  readonly text: string;
  /** Left out for everybody. */
  readonly to?: readonly string[];
}

/** Records what the user sends and switches. */
export class FakeLocalParticipant extends FakeParticipant implements LocalMediaParticipant {
  readonly sent: SentPacket[] = [];
  /** What is published of the user. */
  readonly ownTracks = new Set<Pick<FakeOwnTrack, 'source'>>();
  /** Start one after the other. */
  readonly devices: FakeOwnTrack[] = [];

  override get isLocal() {
    return true;
  }

  async setMicrophoneEnabled(enabled: boolean) {
    this.isMicrophoneEnabled = enabled;
  }

  async setCameraEnabled(enabled: boolean) {
    this.isCameraEnabled = enabled;
  }

  async createTracks(): Promise<LocalTrack[]> {
    // Only as much of a track as the room uses.
    return [(this.devices.shift() ?? new FakeOwnTrack(Track.Source.Microphone)) as never];
  }

  getTrackPublication(source: Track.Source) {
    const track = [...this.ownTracks].find((one) => one.source === source);
    const isOn = source === Track.Source.Camera ? this.isCameraEnabled : this.isMicrophoneEnabled;
    return track || isOn ? { track } : undefined;
  }

  async publishTrack(track: Pick<FakeOwnTrack, 'source'>) {
    this.ownTracks.add(track);
  }

  async unpublishTrack(track: Pick<FakeOwnTrack, 'source'>) {
    this.ownTracks.delete(track);
  }

  async publishData(data: Uint8Array, { topic, destinationIdentities: to }: DataOptions) {
    this.sent.push({ topic, text: new TextDecoder().decode(data), to });
  }
}

/** A media room without a network, for the tests of everything that lives in one. */
export class FakeRoom implements MediaRoom {
  private readonly handlers = new Map<string, Set<RoomHandler>>();
  state: string = ConnectionState.Disconnected;
  readonly localParticipant = new FakeLocalParticipant('me');
  readonly remoteParticipants = new Map<string, FakeParticipant>();
  /** The addresses and tokens of every attempt to connect. */
  readonly attempts: [url: string, token: string][] = [];
  /** Makes the next attempts fail. */
  refuses = false;
  /** How many of the next attempts lose their connection before it stands. */
  brokenJoins = 0;

  /** A room that is connected already, with these others in it. */
  static with(...participants: FakeParticipant[]): FakeRoom {
    const room = new FakeRoom();
    room.state = ConnectionState.Connected;
    for (const participant of participants) room.remoteParticipants.set(participant.identity, participant);
    return room;
  }

  on(event: string, handler: RoomHandler) {
    const handlers = this.handlers.get(event) ?? new Set();
    this.handlers.set(event, handlers.add(handler));
  }

  off(event: string, handler: RoomHandler) {
    this.handlers.get(event)?.delete(handler);
  }

  emit(event: string, ...brought: unknown[]) {
    // A handler takes what its event brings; which that is, only the test knows.
    for (const handler of [...(this.handlers.get(event) ?? [])]) handler(...(brought as never[]));
  }

  async connect(url: string, token: string) {
    this.attempts.push([url, token]);
    this.moveTo(ConnectionState.Connecting);
    if (this.refuses) throw new Error('refused');
    if (this.brokenJoins > 0) {
      this.brokenJoins -= 1;
      this.moveTo(ConnectionState.Reconnecting);
      // Like the real client, it waits for the connection that is gone.
      return new Promise<void>(() => {});
    }
    this.moveTo(ConnectionState.Connected);
    this.emit(RoomEvent.Connected);
  }

  /** Like the real client, reports the end only after a while and nothing when it wasn't connected. */
  async disconnect() {
    await Promise.resolve();
    if (this.state !== ConnectionState.Disconnected) this.drop();
  }

  /** The connection is lost for good. */
  drop(reason?: DisconnectReason) {
    this.moveTo(ConnectionState.Disconnected);
    this.emit(RoomEvent.Disconnected, reason);
  }

  moveTo(state: ConnectionState) {
    this.state = state;
    this.emit(RoomEvent.ConnectionStateChanged, state);
  }

  /** The user's device starts and goes on the air. He may have switched it since the server was told of it. */
  async publish(track: FakeOwnTrack, wasMuted = track.isMuted) {
    this.localParticipant.devices.push(track);
    await this.localParticipant.createTracks();
    this.localParticipant.ownTracks.add(track);
    track.sid = 'TR';
    const { source, isMuted } = track;
    this.emit(
      RoomEvent.LocalTrackPublished,
      { source, isMuted, track, trackInfo: { muted: wasMuted } },
      this.localParticipant,
    );
  }

  join(participant: FakeParticipant) {
    this.remoteParticipants.set(participant.identity, participant);
    this.emit(RoomEvent.ParticipantConnected, participant);
    if (participant.isActive) {
      // The media client reports it before the participant himself shows it.
      participant.isActive = false;
      this.emit(RoomEvent.ParticipantActive, participant);
      participant.isActive = true;
    }
    for (const track of participant.trackPublications.values()) {
      this.emit(RoomEvent.TrackPublished, track, participant);
    }
  }

  leave(participant: FakeParticipant) {
    this.remoteParticipants.delete(participant.identity);
    for (const track of participant.trackPublications.values()) {
      this.emit(RoomEvent.TrackUnpublished, track, participant);
    }
    this.emit(RoomEvent.ParticipantDisconnected, participant);
  }

  /** A packet arrives, from the service unless a sender is given. Texts are sent as they are, the rest as JSON. */
  receive(topic: string | undefined, packet: unknown, sender?: FakeParticipant) {
    const text = typeof packet === 'string' ? packet : JSON.stringify(packet);
    const known = sender && this.remoteParticipants.get(sender.identity);
    const identity = sender?.identity ?? '';
    this.emit(RoomEvent.DataReceived, new TextEncoder().encode(text), known, 0, topic, 0, identity);
  }

  hear(text: string, speaker?: FakeParticipant, segment: { id?: string; language?: string } = {}) {
    this.emit(RoomEvent.TranscriptionReceived, [{ id: 'SG-1', language: '', ...segment, text }], speaker);
  }
}
