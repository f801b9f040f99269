import { isCaptionsAgentIdentity } from '@tallora/contracts/base-calls/calls/captions-recovery';
import { cutName, type NamedParticipant, resolveRemoteDisplayName } from '../participant-names';

/** Who sent a packet. Null is the service itself. */
export type PacketSender = (NamedParticipant & { readonly isAgent: boolean }) | null;

/**
 * livekit-client 2.23: it also names no participant for a sender who has just left, but still tells the identity. Only
 * a packet with neither comes from the service.
 */
export function packetSender(participant: PacketSender | undefined, identity: string | undefined): PacketSender {
  return participant ?? (identity ? { identity, name: 'Guest', isAgent: false } : null);
}

const isService = (sender: PacketSender) =>
  sender === null || sender.isAgent || isCaptionsAgentIdentity(sender.identity);

/** What the author of a message or a reaction is called. Only the service and its agents hand on what others wrote. */
export const authorName = (sender: PacketSender, told: string): string =>
  sender === null || (told && isService(sender)) ? cutName(told) : resolveRemoteDisplayName(sender);

/** Whether a sender may mark when an interpreter speaks. */
export const isTrustedEarMetaSender = isService;

// Guests of every kind. The identities of hosts and members follow no pattern, so a new kind of guest belongs here.
const guestPrefixes = ['ext_pass_', 'viewer:', 'web_'];

/** Whether a sender may direct the stage and the slides and end the webinar. */
export function isTrustedControlSender(sender: PacketSender): boolean {
  if (sender === null || isService(sender)) return true;
  const identity = sender.identity.trim();
  return identity !== '' && !guestPrefixes.some((prefix) => identity.startsWith(prefix));
}
