import { filledText, readJsonObject } from '@tallora/contracts/base-calls/wire';

/** Names that the service gives to guests for itself. People should never see them. */
export const isTechnicalName = (name: string): boolean => name.startsWith('ext_pass_') || name.startsWith('guest:');

export interface NamedParticipant {
  readonly identity: string;
  readonly name?: string;
  readonly metadata?: string;
}

/** What a participant of the room is called on the screen. */
export function resolveRemoteDisplayName({ identity, name: givenName, metadata }: NamedParticipant): string {
  const name = filledText(givenName);
  if (name && !isTechnicalName(name)) return name;
  const told = readJsonObject(metadata ?? '');
  return filledText(told?.displayName, told?.name) || name || identity || 'Participant';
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
