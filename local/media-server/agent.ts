import { randomBytes } from 'node:crypto';
import {
  DataPacket,
  ParticipantInfo as Participant,
  type ParticipantInfo,
  ParticipantInfo_Kind,
  ParticipantInfo_State,
  TrackInfo,
  TrackSource,
  TrackType,
} from '@livekit/protocol';
import { RtpHeader, RtpPacket } from 'werift';
import { type DataMessage, userPacket } from './data-message.ts';
import { type Member, newId, type Signal } from './member.ts';
import { PublishedTrack } from './published-track.ts';
import type { Room } from './room.ts';

export interface AgentOptions {
  identity: string;
  name?: string;
  /** Whether clients take it for a person and not for an agent. */
  isPerson?: boolean;
  /** Called with every data packet that reaches the agent. */
  onData?(data: { from: string; topic: string; payload: Uint8Array }): void;
  /** Called when somebody begins or ends to speak. */
  onSpeaking?(identity: string, isSpeaking: boolean): void;
}

export interface CaptionSegment {
  id: string;
  text: string;
  language: string;
  /** Whether the text is still going to change. */
  final: boolean;
}

export interface AgentAudio {
  /** Sends the next 20 ms as an Opus frame; `level` is 0 for the loudest sound and 127 for silence. */
  send(frame: Uint8Array, level: number): void;
  close(): void;
}

/** A participant without a browser: it publishes audio and sends data from inside this process. */
export type Agent = Pick<AgentMember, 'publishAudio' | 'sendData' | 'sendCaption' | 'leave'>;

const samplesPerFrame = 960;

export class AgentMember implements Member {
  readonly info: ParticipantInfo;
  readonly tracks = new Map<string, PublishedTrack>();
  readonly #room: Room;
  readonly #options: AgentOptions;

  constructor(room: Room, options: AgentOptions) {
    const { identity, name, isPerson = false } = options;
    this.#room = room;
    this.#options = options;
    this.info = new Participant({
      sid: newId('PA'),
      identity,
      name,
      kind: isPerson ? ParticipantInfo_Kind.STANDARD : ParticipantInfo_Kind.AGENT,
      state: ParticipantInfo_State.ACTIVE,
      permission: { canPublish: true, canPublishData: true, agent: !isPerson },
    });
    room.add(this);
  }

  publishAudio(name: string): AgentAudio {
    const sid = newId('TR');
    const source = TrackSource.MICROPHONE;
    const track = new PublishedTrack(
      new TrackInfo({ sid, name, source, type: TrackType.AUDIO, mimeType: 'audio/opus' }),
    );
    this.#room.publish(this, track);
    const ssrc = randomBytes(4).readUInt32BE();
    let count = 0;
    return {
      send: (frame, level) => {
        const sequenceNumber = count & 0xffff;
        const timestamp = (count * samplesPerFrame) >>> 0;
        const header = new RtpHeader({ ssrc, sequenceNumber, timestamp, marker: count === 0 });
        track.forward(new RtpPacket(header, Buffer.from(frame)));
        this.#room.speakers.hear(this.info.sid, level);
        count++;
      },
      close: () => this.#room.unpublish(this, sid),
    };
  }

  sendData(message: DataMessage) {
    this.#room.relay(userPacket(message), this);
  }

  /** Sends what a participant said, or a translation of it. */
  sendCaption(speaker: string, segment: CaptionSegment) {
    // Clients newer than 2.23 read text streams in place of this packet.
    const value = { transcribedParticipantIdentity: speaker, segments: [segment] };
    this.#room.relay(new DataPacket({ value: { case: 'transcription', value } }), this);
  }

  leave() {
    this.#room.remove(this);
  }

  receiveData({ participantIdentity, value }: DataPacket) {
    if (value.case !== 'user') return;
    const { topic = '', payload } = value.value;
    this.#options.onData?.({ from: participantIdentity, topic, payload });
  }

  tell(signal: Signal) {
    if (signal.case !== 'speakersChanged') return;
    for (const { sid, active = false } of signal.value.speakers ?? []) {
      const speaker = [...this.#room.members.values()].find(({ info }) => info.sid === sid);
      if (speaker) this.#options.onSpeaking?.(speaker.info.identity, active);
    }
  }

  // It hears nothing, and needs no goodbye.
  subscribe() {}
  unsubscribe() {}
  dismiss() {}
}
