import type { RtpHeader } from 'werift';

/**
 * Makes one unbroken row of the packets of changing sources. Every source counts from elsewhere, and a receiver that
 * sees the numbers jump takes the packets for lost or late ones.
 */
export class Renumbering {
  readonly #ticksPerMs: number;
  readonly #now: () => number;
  #source: number | undefined;
  #sequenceOffset = 0;
  #timestampOffset = 0;
  #last: { sequenceNumber: number; timestamp: number; at: number } | undefined;

  constructor(ticksPerMs: number, now: () => number = Date.now) {
    this.#ticksPerMs = ticksPerMs;
    this.#now = now;
  }

  /** The next packet follows the last one, though others between them are left out. */
  closeGap() {
    this.#source = undefined;
  }

  next({ ssrc, sequenceNumber, timestamp }: Pick<RtpHeader, 'ssrc' | 'sequenceNumber' | 'timestamp'>) {
    const at = this.#now();
    if (ssrc !== this.#source && this.#last) {
      const elapsed = Math.max(1, at - this.#last.at) * this.#ticksPerMs;
      this.#sequenceOffset = this.#last.sequenceNumber + 1 - sequenceNumber;
      this.#timestampOffset = this.#last.timestamp + elapsed - timestamp;
    }
    this.#source = ssrc;
    const numbers = {
      sequenceNumber: (sequenceNumber + this.#sequenceOffset) & 0xffff,
      timestamp: (timestamp + this.#timestampOffset) >>> 0,
    };
    this.#last = { ...numbers, at };
    return numbers;
  }
}
