import type { ParticipantInfo } from '@livekit/protocol';
import type { MediaKeys } from './access-token.ts';

/** What a participant may do in a room. */
export interface Rights {
  canPublish: boolean;
  canPublishData: boolean;
  canSubscribe: boolean;
}

export interface DataMessage {
  payload: string | Uint8Array;
  topic?: string;
  /** Identities of those who get it; everybody if left out. */
  to?: string[];
}

export type MediaServerEvent =
  | { type: 'joined' | 'left'; room: string; participant: ParticipantInfo }
  /** A participant sent a data packet; one without a topic has the topic ''. */
  | { type: 'data'; room: string; participant: ParticipantInfo; payload: Uint8Array; topic: string };

export interface MediaServer {
  /** Where clients connect: "ws://127.0.0.1:PORT". */
  readonly url: string;
  readonly port: number;
  /** Names of the rooms that somebody is in. */
  rooms(): string[];
  participants(room: string): ParticipantInfo[];
  /** Sends as the service itself: clients see no participant behind it. */
  sendData(room: string, message: DataMessage): void;
  /** Gives or withdraws rights; without the right to publish, the participant's tracks end. */
  changeRights(room: string, identity: string, change: Partial<Rights>): void;
  removeParticipant(room: string, identity: string): void;
  /** Sends everybody away and forgets the room. */
  endRoom(room: string): void;
  /** Drops a participant's connection as a bad network would, for tests: the client comes back by itself. */
  cutConnection(room: string, identity: string): void;
  /** Calls the listener for what happens in all rooms, until the returned function is called. */
  subscribe(listener: (event: MediaServerEvent) => void): () => void;
  close(): Promise<void>;
}

export interface MediaServerOptions extends MediaKeys {
  /** 0, the default, takes a free port. */
  port?: number;
}

export async function startMediaServer(_options: MediaServerOptions): Promise<MediaServer> {
  throw new Error('not built yet');
}
