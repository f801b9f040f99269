/*
 * Keeps the members of one room by identity and passes on what concerns them all: changes to
 * participants, tracks, data packets and who is speaking. A member that is added is announced
 * first and then subscribed to the tracks already there; later tracks reach it through `publish`.
 * Whatever changes a member's `info` ends in `announce`, which sends it to everybody present. The
 * owner of the room hears of arrivals, departures and members' data through `RoomEvents`.
 */
import {
  type DataPacket,
  DisconnectReason,
  type ParticipantInfo,
  ParticipantInfo_State,
  Room as RoomInfo,
} from '@livekit/protocol';
import { ActiveSpeakers } from './active-speakers.ts';
import { recipientsOf } from './data-message.ts';
import { type DataChannelName, type Member, newId, type Signal } from './member.ts';
import type { PublishedTrack } from './published-track.ts';

const speakerUpdateMs = 300;

export interface RoomEvents {
  joined(participant: ParticipantInfo): void;
  left(participant: ParticipantInfo): void;
  data(participant: ParticipantInfo, packet: DataPacket): void;
}

/** Everybody in one room, and what they send each other. */
export class Room {
  readonly info: RoomInfo;
  readonly members = new Map<string, Member>();
  readonly speakers = new ActiveSpeakers();
  readonly #events: RoomEvents;
  #speakerTimer: NodeJS.Timeout | undefined;

  constructor(name: string, events: RoomEvents) {
    this.info = new RoomInfo({ sid: newId('RM'), name });
    this.#events = events;
  }

  others(member: Member) {
    return [...this.members.values()].filter((other) => other !== member);
  }

  /** Lets a member in; one of the same identity has to go. */
  add(member: Member) {
    const former = this.members.get(member.info.identity);
    // Has to come before the new member is stored: `remove` acts only on the member held under the
    // identity, so afterwards the former one's tracks would never be withdrawn.
    if (former) this.dismiss(former, DisconnectReason.DUPLICATE_IDENTITY);
    this.members.set(member.info.identity, member);
    // Runs only while somebody is here. If the former member was alone, its removal has just
    // stopped the timer, and this starts another.
    this.#speakerTimer ??= setInterval(() => this.#tellSpeakers(), speakerUpdateMs);
    this.announce(member);
    this.#events.joined(member.info);
    this.subscribeToAll(member);
  }

  remove(member: Member) {
    // Makes a second removal harmless, and keeps a replaced member whose connection ends late from
    // throwing out its successor.
    if (this.members.get(member.info.identity) !== member) return;
    this.members.delete(member.info.identity);
    this.speakers.forget(member.info.sid);
    if (!this.members.size) {
      clearInterval(this.#speakerTimer);
      // Without this, `??=` in `add` would keep the stopped timer and speakers would no longer be
      // reported.
      this.#speakerTimer = undefined;
    }
    member.info.state = ParticipantInfo_State.DISCONNECTED;
    // The member is already out of the map, so only those who stay are told.
    this.announce(member);
    for (const trackId of member.tracks.keys()) {
      for (const other of this.members.values()) other.unsubscribe(trackId);
    }
    this.#events.left(member.info);
  }

  dismiss(member: Member, reason: DisconnectReason) {
    member.dismiss(reason);
    this.remove(member);
  }

  end() {
    for (const member of [...this.members.values()]) this.dismiss(member, DisconnectReason.ROOM_DELETED);
  }

  /** Tells everybody, the member too, how it is now. */
  announce(member: Member) {
    member.info.version++;
    this.#tellAll({ case: 'update', value: { participants: [member.info] } });
  }

  publish(member: Member, track: PublishedTrack) {
    // A track may turn up after its member has left or been replaced, and must not be announced
    // then.
    if (this.members.get(member.info.identity) !== member) return;
    member.info.tracks.push(track.info);
    member.tracks.set(track.info.sid, track);
    this.announce(member);
    for (const other of this.others(member)) {
      if (other.info.permission?.canSubscribe) other.subscribe(member.info, track);
    }
  }

  unpublish(member: Member, trackId: string) {
    if (!member.tracks.has(trackId)) return;
    member.info.tracks = member.info.tracks.filter(({ sid }) => sid !== trackId);
    member.tracks.delete(trackId);
    this.announce(member);
    for (const other of this.others(member)) other.unsubscribe(trackId);
  }

  subscribeToAll(member: Member) {
    if (!member.info.permission?.canSubscribe) return;
    for (const other of this.others(member)) {
      for (const track of other.tracks.values()) member.subscribe(other.info, track);
    }
  }

  /** Hands a packet to everybody it is meant for, under its true sender's name; without one it is the service's. */
  relay(packet: DataPacket, sender?: Member, channel: DataChannelName = '_reliable') {
    // Overwrites whatever the packet itself claims about its sender.
    packet.participantSid = sender?.info.sid ?? '';
    packet.participantIdentity = sender?.info.identity ?? '';
    const only = recipientsOf(packet);
    for (const member of this.members.values()) {
      // An empty list of recipients means everybody. The sender is left out even if it names
      // itself.
      if (member === sender || (only.length && !only.includes(member.info.identity))) continue;
      member.receiveData(packet, channel);
    }
    if (sender) this.#events.data(sender.info, packet);
  }

  #tellSpeakers() {
    const speakers = this.speakers.changes();
    if (speakers.length) this.#tellAll({ case: 'speakersChanged', value: { speakers } });
  }

  #tellAll(signal: Signal) {
    for (const member of this.members.values()) member.tell(signal);
  }
}
