import { MediaStream, type RTCRtpTransceiver } from 'werift';
import type { MediaKind, PublishedTrack } from './published-track.ts';

const ticksPerMs = { audio: 48, video: 90 };

/** A media section on which a client receives: one track after the other, in one unbroken row of packets. */
export class Outlet {
  readonly kind: MediaKind;
  track: PublishedTrack | undefined;
  /** A client notices a change of tracks only if the section has been silent in an answer between them. */
  settled = true;
  readonly #transceiver: RTCRtpTransceiver;
  #stop = () => {};
  #source: number | undefined;
  #sequenceOffset = 0;
  #timestampOffset = 0;
  #last = { sequence: 0, timestamp: 0, at: 0 };

  constructor(transceiver: RTCRtpTransceiver, kind: MediaKind) {
    this.#transceiver = transceiver;
    this.kind = kind;
    transceiver.setDirection('sendonly');
  }

  get ssrc() {
    return this.#transceiver.sender.ssrc;
  }

  play(track: PublishedTrack, publisherSid: string) {
    this.track = track;
    this.settled = false;
    this.#transceiver.sender.setStreams([new MediaStream({ id: `${publisherSid}|${track.info.sid}` })]);
    this.#stop = track.listen((packet) => {
      const { header } = packet;
      if (header.ssrc !== this.#source) this.#continueWith(header.ssrc, header.sequenceNumber, header.timestamp);
      const copy = packet.clone();
      copy.header.extensions = []; // their numbers were agreed with the publisher, not with this client
      copy.header.sequenceNumber = (header.sequenceNumber + this.#sequenceOffset) & 0xffff;
      copy.header.timestamp = (header.timestamp + this.#timestampOffset) >>> 0;
      this.#last = { sequence: copy.header.sequenceNumber, timestamp: copy.header.timestamp, at: Date.now() };
      void this.#transceiver.sender.sendRtp(copy);
    });
    track.requestKeyFrame();
  }

  stop() {
    this.#stop();
    this.track = undefined;
  }

  /** Another source counts from elsewhere: its first packet has to follow the last one that was sent. */
  #continueWith(source: number, sequence: number, timestamp: number) {
    const elapsed = Math.max(1, Date.now() - this.#last.at) * ticksPerMs[this.kind];
    if (this.#source !== undefined) {
      this.#sequenceOffset = this.#last.sequence + 1 - sequence;
      this.#timestampOffset = this.#last.timestamp + elapsed - timestamp;
    }
    this.#source = source;
  }
}
