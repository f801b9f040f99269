import { MediaStream, type RTCRtpTransceiver, type RtpPacket } from 'werift';
import type { MediaKind, PublishedTrack } from './published-track.ts';
import { Renumbering } from './renumbering.ts';
import { startsKeyFrame } from './simulcast.ts';

/** A media section on which a client receives: one track after the other, in one unbroken row of packets. */
export class Outlet {
  readonly kind: MediaKind;
  track: PublishedTrack | undefined;
  /** A client notices a change of tracks only if the section has been silent in an answer between them. */
  settled = true;
  readonly #transceiver: RTCRtpTransceiver;
  readonly #numbers: Renumbering;
  #isPaused = false;
  /** Whether packets were left out after the last one that was sent. */
  #hasGap = false;
  #stop = () => {};

  constructor(transceiver: RTCRtpTransceiver, kind: MediaKind) {
    this.#transceiver = transceiver;
    this.kind = kind;
    this.#numbers = new Renumbering(kind === 'audio' ? 48 : 90);
    transceiver.setDirection('sendonly');
  }

  get ssrc() {
    return this.#transceiver.sender.ssrc;
  }

  play(track: PublishedTrack, publisherSid: string) {
    this.track = track;
    this.settled = false;
    this.#isPaused = false;
    this.#transceiver.sender.setStreams([new MediaStream({ id: `${publisherSid}|${track.info.sid}` })]);
    this.#stop = track.listen((packet) => {
      if (!this.#passes(packet)) return;
      const copy = packet.clone(); // sending changes it
      copy.header.extensions = []; // their numbers were agreed with the publisher, not with this client
      Object.assign(copy.header, this.#numbers.next(packet.header));
      void this.#transceiver.sender.sendRtp(copy);
    });
    track.requestKeyFrame();
  }

  setPaused(isPaused: boolean) {
    this.#isPaused = isPaused;
    if (!isPaused && this.#hasGap) this.track?.requestKeyFrame();
  }

  stop() {
    this.#stop();
    this.track = undefined;
  }

  /** After a pause a video can only go on with a whole picture. */
  #passes(packet: RtpPacket) {
    if (this.#isPaused) {
      this.#hasGap = true;
      return false;
    }
    if (!this.#hasGap) return true;
    if (this.kind === 'video' && !startsKeyFrame(packet)) {
      // Asked for at every packet, for browsers ignore a request that follows another too soon.
      this.track?.requestKeyFrame();
      return false;
    }
    this.#hasGap = false;
    this.#numbers.closeGap();
    return true;
  }
}
