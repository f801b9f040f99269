import { DataPacket } from '@livekit/protocol';

export interface DataMessage {
  payload: string | Uint8Array;
  topic?: string;
  /** Identities of those who get it; everybody if left out. */
  to?: string[];
}

export function userPacket({ payload, topic, to = [] }: DataMessage) {
  const bytes = typeof payload === 'string' ? new TextEncoder().encode(payload) : payload;
  return new DataPacket({ destinationIdentities: to, value: { case: 'user', value: { payload: bytes, topic } } });
}

/** Whom a packet is for; nobody named means everybody. The client library names them in the inner packet. */
export function recipientsOf({ destinationIdentities, value }: DataPacket) {
  if (destinationIdentities.length || value.case !== 'user') return destinationIdentities;
  return value.value.destinationIdentities;
}
