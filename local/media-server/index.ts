import { DisconnectReason, LeaveRequest_Action, ParticipantInfo, ParticipantInfo_State } from '@livekit/protocol';
import { RTCDtlsTransport } from 'werift';
import { type AccessGrant, type MediaKeys, type Rights, signAccessToken } from './access-token.ts';
import { type Agent, AgentMember, type AgentOptions } from './agent.ts';
import { Client, encodeSignal } from './client.ts';
import { type DataMessage, userPacket } from './data-message.ts';
import { newId } from './member.ts';
import { Room } from './room.ts';
import { receiveVisitors } from './signalling.ts';

export type { Agent, AgentAudio, AgentOptions, CaptionSegment } from './agent.ts';
export type { DataMessage } from './data-message.ts';

export type MediaServerEvent =
  | { type: 'joined' | 'left'; room: string; participant: ParticipantInfo }
  /** A participant sent a data packet; one without a topic has the topic ''. */
  | { type: 'data'; room: string; participant: ParticipantInfo; payload: Uint8Array; topic: string };

export interface MediaServer {
  /** Where clients connect: "ws://127.0.0.1:PORT". */
  readonly url: string;
  /** Names of the rooms that somebody is in. */
  rooms(): string[];
  participants(room: string): ParticipantInfo[];
  /** Sends as the service itself: clients see no participant behind it. */
  sendData(room: string, message: DataMessage): void;
  /** Gives or withdraws rights; without the right to publish, the participant's tracks end. */
  changeRights(room: string, identity: string, change: Partial<Rights>): void;
  changeMetadata(room: string, identity: string, metadata: string): void;
  removeParticipant(room: string, identity: string): void;
  /** Sends everybody away. */
  endRoom(room: string): void;
  /**
   * Breaks a participant's connection off as a bad network would, for tests: the client comes back by itself. Unless
   * `forget` is set, its media goes on meanwhile and others notice nothing.
   */
  cutConnection(room: string, identity: string, options?: { forget?: boolean }): void;
  /** Lets a participant in that lives in this process. */
  addAgent(room: string, options: AgentOptions): Agent;
  /** Calls the listener for what happens in all rooms, until the returned function is called. */
  subscribe(listener: (event: MediaServerEvent) => void): () => void;
  close(): Promise<void>;
}

export interface MediaServerOptions extends MediaKeys {
  /** 0, the default, takes a free port. */
  port?: number;
}

/**
 * Starts a small media server that speaks LiveKit's protocol, for running and testing on this machine: it listens on the
 * loopback address only.
 */
export async function startMediaServer({ port = 0, ...keys }: MediaServerOptions): Promise<MediaServer> {
  const rooms = new Map<string, Room>();
  const listeners = new Set<(event: MediaServerEvent) => void>();
  const emit = (event: MediaServerEvent) => {
    for (const listener of listeners) listener(event);
  };

  const openRoom = (name: string) => {
    const existing = rooms.get(name);
    if (existing) return existing;
    const room = new Room(name, {
      joined: (participant) => {
        // It may have been empty for a moment: somebody alone there who comes again is first sent away.
        rooms.set(name, room);
        emit({ type: 'joined', room: name, participant });
      },
      left: (participant) => {
        if (!room.members.size) rooms.delete(name);
        emit({ type: 'left', room: name, participant });
      },
      data: (participant, { value }) => {
        if (value.case !== 'user') return;
        const { payload, topic = '' } = value.value;
        emit({ type: 'data', room: name, participant, payload, topic });
      },
    });
    rooms.set(name, room);
    return room;
  };

  const clientOf = (room: string, identity: string) => {
    const member = rooms.get(room)?.members.get(identity);
    return member instanceof Client ? member : undefined;
  };

  // The one certificate takes a tenth of a second to make: not in the first guest's time.
  await RTCDtlsTransport.SetupCertificate();
  const door = await receiveVisitors(port, keys, ({ socket, grant, request }) => {
    if (request.reconnect) {
      const client = clientOf(grant.room, grant.identity);
      if (client?.info.sid === request.participantSid) return client.resume(socket);
      socket.send(encodeSignal({ case: 'leave', value: { action: LeaveRequest_Action.RECONNECT } }));
      return socket.close();
    }
    new Client(socket, openRoom(grant.room), participantOf(grant), request.publisherOffer);
  });

  return {
    url: `ws://127.0.0.1:${door.port}`,
    rooms: () => [...rooms.keys()],
    participants: (room) => [...(rooms.get(room)?.members.values() ?? [])].map(({ info }) => info),
    sendData: (room, message) => rooms.get(room)?.relay(userPacket(message)),
    changeRights(room, identity, change) {
      const client = clientOf(room, identity);
      if (!client) return;
      client.changeRights(change);
      const { name, metadata, permission } = client.info;
      // With its old token the client would lose the change when it has to join anew.
      void signAccessToken(keys, { ...permission, room, identity, name, metadata }).then((token) =>
        client.tell({ case: 'refreshToken', value: token }),
      );
    },
    changeMetadata: (room, identity, metadata) => clientOf(room, identity)?.changeMetadata({ metadata }),
    removeParticipant(room, identity) {
      const member = rooms.get(room)?.members.get(identity);
      if (member) rooms.get(room)?.dismiss(member, DisconnectReason.PARTICIPANT_REMOVED);
    },
    endRoom: (room) => rooms.get(room)?.end(),
    cutConnection: (room, identity, { forget = false } = {}) => clientOf(room, identity)?.cut(forget),
    addAgent: (room, options) => new AgentMember(openRoom(room), options),
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    async close() {
      for (const room of [...rooms.values()]) room.end();
      await door.close();
    },
  };
}

function participantOf({ identity, name, metadata, ...rights }: AccessGrant) {
  return new ParticipantInfo({
    sid: newId('PA'),
    identity,
    name,
    metadata,
    state: ParticipantInfo_State.ACTIVE,
    joinedAt: BigInt(Math.floor(Date.now() / 1000)),
    permission: {
      canPublish: rights.canPublish,
      canPublishData: rights.canPublishData,
      canSubscribe: rights.canSubscribe,
      canUpdateMetadata: rights.canUpdateMetadata,
    },
  });
}
