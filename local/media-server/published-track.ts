import { type TrackInfo, TrackType } from '@livekit/protocol';
import type { RtpPacket } from 'werift';

export type MediaKind = 'audio' | 'video';

/** A track that somebody publishes: its packets go to everybody who listens. */
export class PublishedTrack {
  readonly info: TrackInfo;
  /** Asks the publisher for a whole picture, for nobody can start in the middle of a video. */
  readonly requestKeyFrame: () => void;
  readonly #listeners = new Set<(packet: RtpPacket) => void>();

  constructor(info: TrackInfo, requestKeyFrame = () => {}) {
    this.info = info;
    this.requestKeyFrame = requestKeyFrame;
  }

  get kind(): MediaKind {
    return this.info.type === TrackType.AUDIO ? 'audio' : 'video';
  }

  /** Returns the function that ends it. */
  listen(listener: (packet: RtpPacket) => void) {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }

  forward(packet: RtpPacket) {
    for (const listener of this.#listeners) listener(packet);
  }
}
