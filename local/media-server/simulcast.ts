import { type RtpPacket, Vp8RtpPayload } from 'werift';

const silentMs = 500;
const keyFrameRequestMs = 300;

/**
 * Of the sizes in which a camera sends the same picture, passes on the largest that arrives, to everybody.
 * It changes size only at a whole picture, and falls back when the client stops sending the larger one.
 */
export class LargestLayer {
  /** From the smallest to the largest. */
  readonly #layers: string[];
  readonly #requestKeyFrame: (ssrc: number) => void;
  readonly #now: () => number;
  #current: string | undefined;
  #currentAt = 0;
  #requestedAt = 0;

  constructor(layers: string[], requestKeyFrame: (ssrc: number) => void, now: () => number = Date.now) {
    this.#layers = layers;
    this.#requestKeyFrame = requestKeyFrame;
    this.#now = now;
  }

  passes(layer: string, packet: RtpPacket) {
    const now = this.#now();
    if (layer !== this.#current) {
      const isBetter = this.#layers.indexOf(layer) > this.#layers.indexOf(this.#current ?? '');
      if (!isBetter && now - this.#currentAt < silentMs) return false;
      if (!startsKeyFrame(packet)) {
        if (now - this.#requestedAt >= keyFrameRequestMs) {
          this.#requestedAt = now;
          this.#requestKeyFrame(packet.header.ssrc);
        }
        return false;
      }
      this.#current = layer;
    }
    this.#currentAt = now;
    return true;
  }
}

/** Whether a packet begins a whole picture. */
export function startsKeyFrame({ payload }: RtpPacket) {
  if (!payload.length) return false;
  const frame = Vp8RtpPayload.deSerialize(payload);
  return frame.isPartitionHead && frame.isKeyframe;
}
