/*
 * Keeps one networked participant in a room, translating between its websocket, its media
 * connection and the room. Requests from the socket run one after another through a promise chain
 * and end in calls to the room or the media connection; what the room has to say goes back through
 * tell. The socket may be replaced while the participant lives on: signals queue up meanwhile, and
 * a timer removes the participant if no new socket arrives. Closing is final and happens once,
 * whether the client leaves, is dismissed or fails to return.
 */
import {
  type AddTrackRequest,
  type DataPacket,
  type DisconnectReason,
  LeaveRequest_Action,
  type MuteTrackRequest,
  type ParticipantInfo,
  RequestResponse_Reason,
  type SessionDescription,
  SignalRequest,
  SignalResponse,
  TrackInfo,
  TrackType,
  type UpdateSubscription,
} from '@livekit/protocol';
import { WebSocket } from 'ws';
import type { Rights } from './access-token.ts';
import { MediaConnection } from './media-connection.ts';
import { type DataChannelName, type Member, newId, type Signal } from './member.ts';
import type { PublishedTrack } from './published-track.ts';
import type { Room } from './room.ts';

/** How long a participant whose signalling broke off stays in the room, waiting to come back. */
const comeBackMs = 5_000;

// A version is required; up to protocol 17 the client opens its data channels itself.
const serverInfo = { version: '1.9.0', protocol: 15 };

type Attributes = Record<string, string>;
/**
 * Requests that need a right, and that go back whole inside the refusal.
 */
type Refusable = Extract<SignalRequest['message'], { case: 'addTrack' | 'updateMetadata' }>;

export const encodeSignal = (message: Signal) => new SignalResponse({ message }).toBinary();

/** A participant over the network: a websocket for signalling beside one peer connection for media and data. */
export class Client implements Member {
  readonly info: ParticipantInfo;
  readonly tracks = new Map<string, PublishedTrack>();
  readonly #room: Room;
  readonly #media: MediaConnection;
  /** Tracks to be published, by the client's own id, until their media section is offered. */
  readonly #announced = new Map<string, TrackInfo>();
  /**
   * Undefined while the signalling is broken off. The media's closed callback reads this to tell
   * whether anything still holds the participant.
   */
  #socket: WebSocket | undefined;
  /** What is to be told once the signalling is back. */
  #unsent: Signal[] = [];
  #comeBackTimer: NodeJS.Timeout | undefined;
  /**
   * Set once and never reset: from then on signals are dropped instead of queued, and a closing
   * socket starts no timer.
   */
  #isClosed = false;
  /**
   * The tail of the chain of steps; each new step is hung onto it.
   */
  #work = Promise.resolve();

  constructor(socket: WebSocket, room: Room, info: ParticipantInfo, offer?: SessionDescription) {
    this.info = info;
    this.#room = room;
    this.#media = new MediaConnection({
      published: (track) => room.publish(this, track),
      unpublished: (trackId) => room.unpublish(this, trackId),
      heard: (level) => room.speakers.hear(info.sid, level),
      data: (packet, channel) => this.#sendData(packet, channel),
      offerNeeded: (value) => this.tell({ case: 'mediaSectionsRequirement', value }),
      closed: () => {
        if (!this.#socket) this.#leave();
      },
    });
    this.#attach(socket);
    // The join message goes out before the client enters the room, so nothing that the room tells
    // its members can precede it. An earlier member with the same identity may still be in the
    // room at this point and is left out of the list.
    this.tell({
      case: 'join',
      value: {
        room: room.info,
        participant: info,
        otherParticipants: [...room.members.values()]
          .filter((other) => other.info.identity !== info.identity)
          .map((other) => other.info),
        serverInfo,
        pingInterval: 10,
        pingTimeout: 20,
      },
    });
    room.add(this);
    if (offer) this.#inOrder(() => this.#answer(offer));
  }

  /** Goes on with a new websocket after the old one broke off; the media went on meanwhile. */
  resume(socket: WebSocket) {
    // A timer left running would remove the client that has just come back. The queue is swapped
    // for a new one before anything is told, so that a signal queued again does not lengthen the
    // list that is being sent.
    clearTimeout(this.#comeBackTimer);
    this.#socket?.terminate();
    const unsent = this.#unsent;
    this.#unsent = [];
    this.#attach(socket);
    this.tell({ case: 'reconnect', value: { serverInfo } });
    for (const signal of unsent) this.tell(signal);
    // The client compares this with its own state, for what it told in the meantime is lost.
    this.#room.announce(this);
  }

  /** Breaks the signalling off as a bad network would, and the rest too if it is to be forgotten. */
  cut(forget: boolean) {
    // When the client is to be forgotten, the field is emptied first: the socket's close event is
    // then ignored, and no orderly closing precedes the termination. Otherwise that event starts
    // the wait for a return.
    const socket = this.#socket;
    if (forget) {
      this.#socket = undefined;
      this.#leave();
    }
    socket?.terminate();
  }

  /**
   * Rights that the change leaves out stay as they are, hence the strict comparisons with false:
   * undefined must not end tracks or subscriptions.
   */
  changeRights(change: Partial<Rights>) {
    Object.assign(this.info.permission ?? {}, change);
    this.#room.announce(this);
    if (change.canPublish === false) {
      this.#announced.clear();
      for (const trackSid of [...this.tracks.keys()]) {
        this.#room.unpublish(this, trackSid);
        this.tell({ case: 'trackUnpublished', value: { trackSid } });
      }
    }
    if (change.canSubscribe) this.#room.subscribeToAll(this);
    if (change.canSubscribe === false) this.#media.unsubscribeAll();
  }

  /**
   * Attributes are merged by key, so those not named keep their values.
   */
  changeMetadata({ metadata, name, attributes }: { metadata?: string; name?: string; attributes?: Attributes }) {
    if (metadata !== undefined) this.info.metadata = metadata;
    if (name !== undefined) this.info.name = name;
    Object.assign(this.info.attributes, attributes);
    this.#room.announce(this);
  }

  /**
   * Signals keep their order in the queue until resume sends them. After closing there is nobody
   * left to tell.
   */
  tell(signal: Signal) {
    if (this.#socket?.readyState === WebSocket.OPEN) this.#socket.send(encodeSignal(signal));
    else if (!this.#isClosed) this.#unsent.push(signal);
  }

  receiveData(packet: DataPacket, channel: DataChannelName) {
    this.#media.sendData(packet, channel);
  }

  subscribe(publisher: ParticipantInfo, track: PublishedTrack) {
    this.#media.subscribe(publisher, track);
  }

  unsubscribe(trackId: string) {
    this.#media.unsubscribe(trackId);
  }

  /**
   * The farewell has to come before closing, since afterwards tell drops everything. The room is
   * left to its caller here, unlike in #leave.
   */
  dismiss(reason: DisconnectReason) {
    this.tell({ case: 'leave', value: { reason, action: LeaveRequest_Action.DISCONNECT } });
    this.#close();
  }

  #attach(socket: WebSocket) {
    this.#socket = socket;
    socket.on('message', (data) => {
      // Decoding happens inside the step, so that a malformed message ends in the chain's catch
      // and not as an exception in the event handler.
      if (Buffer.isBuffer(data)) this.#inOrder(() => this.#handle(SignalRequest.fromBinary(data)));
    });
    socket.on('close', () => {
      // A socket that was replaced or given up may close late; it must not detach its successor or
      // start the timer.
      if (socket !== this.#socket) return;
      this.#socket = undefined;
      if (!this.#isClosed) this.#comeBackTimer = setTimeout(() => this.#leave(), comeBackMs);
    });
    socket.on('error', () => socket.terminate());
  }

  /** An answer takes a while, and what follows an offer may build on it. */
  #inOrder(step: () => Promise<void> | void) {
    // The catch belongs to each step: a rejected chain would skip all later messages.
    this.#work = this.#work.then(step).catch((error) => {
      if (!this.#isClosed) console.error(`Media server: a message of ${this.info.identity} failed:`, error);
    });
  }

  /**
   * The returned promise holds up the messages that follow; kinds not listed are ignored.
   */
  #handle({ message }: SignalRequest): Promise<void> | void {
    switch (message.case) {
      case 'offer':
        return this.#answer(message.value);
      case 'addTrack':
        if (!this.info.permission?.canPublish) return this.#refuse(message);
        return this.#announceTrack(message.value);
      case 'mute':
        return this.#mute(message.value);
      case 'subscription':
        return this.#changeSubscription(message.value);
      case 'trackSetting':
        for (const trackId of message.value.trackSids) this.#media.setPaused(trackId, message.value.disabled);
        return;
      case 'syncState':
        return message.value.subscription && this.#changeSubscription(message.value.subscription);
      case 'updateMetadata':
        if (!this.info.permission?.canUpdateMetadata) return this.#refuse(message);
        return this.changeMetadata(message.value);
      case 'pingReq': {
        const lastPingTimestamp = message.value.timestamp;
        return this.tell({ case: 'pongResp', value: { lastPingTimestamp, timestamp: BigInt(Date.now()) } });
      }
      case 'leave':
        return this.#leave();
    }
  }

  async #answer({ sdp, id }: SessionDescription) {
    const answer = await this.#media.answer(sdp, this.#announced);
    this.tell({ case: 'answer', value: { type: 'answer', id, ...answer } });
  }

  /**
   * Only the sender hears of the track yet. The room gets it when the media connection reports it
   * as published.
   */
  #announceTrack({ cid, name, type, source, muted, stream, width, height }: AddTrackRequest) {
    const mimeType = type === TrackType.AUDIO ? 'audio/opus' : 'video/VP8';
    const track = new TrackInfo({ sid: newId('TR'), name, type, source, muted, stream, width, height, mimeType });
    this.#announced.set(cid, track);
    this.tell({ case: 'trackPublished', value: { cid, track } });
  }

  #mute({ sid, muted }: MuteTrackRequest) {
    // Looked up among the client's own tracks, so nobody can mute another's.
    const track = this.tracks.get(sid);
    if (!track) return;
    track.info.muted = muted;
    this.#room.announce(this);
  }

  #changeSubscription({ subscribe, trackSids }: UpdateSubscription) {
    // Without the right to subscribe one can still unsubscribe.
    if (subscribe && !this.info.permission?.canSubscribe) return;
    for (const trackId of trackSids) {
      if (!subscribe) {
        this.#media.unsubscribe(trackId);
        continue;
      }
      const publisher = this.#room.others(this).find(({ tracks }) => tracks.has(trackId));
      const track = publisher?.tracks.get(trackId);
      if (publisher && track) this.#media.subscribe(publisher.info, track);
    }
  }

  #refuse(request: Refusable) {
    // A refused addTrack is answered with the id 0; the enclosed request shows what was refused.
    const requestId = request.case === 'updateMetadata' ? request.value.requestId : 0;
    const reason = RequestResponse_Reason.NOT_ALLOWED;
    this.tell({ case: 'requestResponse', value: { requestId, reason, message: 'not allowed', request } });
  }

  #sendData(packet: DataPacket, channel: DataChannelName) {
    // Who speaks is for the server to say, and what was said for agents.
    const isForged = packet.value.case === 'speaker' || packet.value.case === 'transcription';
    if (this.info.permission?.canPublishData && !isForged) this.#room.relay(packet, this, channel);
  }

  #leave() {
    this.#close();
    this.#room.remove(this);
  }

  #close() {
    // Several paths can lead here, such as a leave request and then the media's closed callback;
    // the later ones find nothing to do.
    if (this.#isClosed) return;
    this.#isClosed = true;
    clearTimeout(this.#comeBackTimer);
    this.#socket?.close();
    void this.#media.close();
  }
}
