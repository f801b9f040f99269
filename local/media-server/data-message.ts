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
