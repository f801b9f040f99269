import { cutText } from '@tallora/contracts/base-calls/cut-text';
import { filledText, readJsonObject } from '@tallora/contracts/base-calls/wire';

/** Names that the service gives to guests for itself. People should never see them. */
export const isTechnicalName = (name: string): boolean => name.startsWith('ext_pass_') || name.startsWith('guest:');

// The service takes no longer ones. A page stands still for seconds over a name of thousands of accents.
const MAX_NAME_UNITS = 120;

export const cutName = (name: string): string => cutText(name, MAX_NAME_UNITS);

export interface NamedParticipant {
  readonly identity: string;
  readonly name?: string;
  readonly metadata?: string;
}

/** What a participant of the room is called on the screen. */
export function resolveRemoteDisplayName({ identity, name: givenName, metadata }: NamedParticipant): string {
  const name = filledText(givenName);
  if (name && !isTechnicalName(name)) return cutName(name);
  const told = readJsonObject(metadata ?? '');
  return cutName(filledText(told?.displayName, told?.name) || name || identity || 'Participant');
}

/** What the user is called, to himself and to others. */
export const ownDisplayName = (chosenName: string, participantName: string | undefined): string =>
  (chosenName || participantName || 'You').trim();

/** The first letters of the first two words. */
export const initialsOf = (displayName: string): string =>
  displayName
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => (Array.from(word)[0] ?? '').toUpperCase())
    .join('');
