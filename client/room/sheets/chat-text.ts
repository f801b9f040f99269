import type { ChatMessage } from '../../core/state/types';

export interface ShownMessage {
  readonly text: string;
  /** What the text is, when a tap shows the other: null when there is no other. */
  readonly version: 'translation' | 'original' | null;
}

/** What a message says to somebody who reads `locale`. */
export function shownMessage(
  { body, translations }: ChatMessage,
  locale: string,
  wantsOriginal: boolean,
): ShownMessage {
  const translation = translations[locale] ?? translations.en;
  if (!translation || translation === body) return { text: body, version: null };
  return wantsOriginal ? { text: body, version: 'original' } : { text: translation, version: 'translation' };
}
