import { randomBytes } from 'node:crypto';
import type { DataPacket, DisconnectReason, ParticipantInfo, SignalResponse } from '@livekit/protocol';
import type { PublishedTrack } from './published-track.ts';

export const newId = (prefix: 'RM' | 'PA' | 'TR' | 'SG') => `${prefix}_${randomBytes(6).toString('hex')}`;

/** One message to a client, as plain values. */
export type Signal = NonNullable<NonNullable<ConstructorParameters<typeof SignalResponse>[0]>['message']>;

/** The data channels by their names; "_lossy" may drop packets. */
export type DataChannelName = '_reliable' | '_lossy' | '_data_track';

/** Somebody in a room: a client over the network, or an agent in this process. */
export interface Member {
  readonly info: ParticipantInfo;
  /** What it publishes, by track id. */
  readonly tracks: Map<string, PublishedTrack>;
  tell(signal: Signal): void;
  receiveData(packet: DataPacket, channel: DataChannelName): void;
  subscribe(publisher: ParticipantInfo, track: PublishedTrack): void;
  unsubscribe(trackId: string): void;
  /** Ends its connection for good. */
  dismiss(reason: DisconnectReason): void;
}
