/*
 * Keeps handlers by event name and calls them when a test emits, so that code bound to a room can
 * run without a media server. State, participants and events are independent: a test changes each
 * one itself.
 */
import type { CallAudioPublication, CallParticipant, CallRoom, RoomEventHandler } from './room.ts';

/** A room whose events a test sends itself. */
export class FakeRoom implements CallRoom {
  state = 'connected';
  readonly remoteParticipants = new Map<string, CallParticipant>();
  private readonly handlers = new Map<string, Set<RoomEventHandler>>();

  on(event: string, handler: RoomEventHandler) {
    const handlers = this.handlers.get(event) ?? new Set();
    this.handlers.set(event, handlers.add(handler));
  }

  off(event: string, handler: RoomEventHandler) {
    this.handlers.get(event)?.delete(handler);
  }

  emit(event: string, participant?: CallParticipant) {
    // The set is read live, so a handler removed by an earlier one during the same emit is no
    // longer called.
    for (const handler of this.handlers.get(event) ?? []) Reflect.apply(handler, undefined, [participant]);
  }

  get handlerCount() {
    return [...this.handlers.values()].reduce((count, handlers) => count + handlers.size, 0);
  }

  /**
   * Announces nothing; emit the event separately. Joining again under the same identity replaces
   * the participant.
   */
  join(identity: string, ...publications: CallAudioPublication[]): CallParticipant {
    const participant = {
      identity,
      audioTrackPublications: new Map(publications.map((publication, index) => [String(index), publication])),
    };
    this.remoteParticipants.set(identity, participant);
    return participant;
  }
}
