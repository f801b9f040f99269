import type { ChatMessage } from '../../../core/state/types';

export interface ShownMessage {
  readonly text: string;
  /** In which the text is written. */
  readonly language: string;
  /** What the text is, when a tap shows the other: null when there is no other. */
  readonly version: 'translation' | 'original' | null;
}

/** What a message says to somebody who reads `locale`. */
export function shownMessage(
  { body, authorLang, translations }: ChatMessage,
  locale: string,
  wantsOriginal: boolean,
): ShownMessage {
  const language = translations[locale] === undefined ? 'en' : locale;
  const translation = translations[language];
  const original = { text: body, language: authorLang };
  if (!translation || translation === body) return { ...original, version: null };
  return wantsOriginal ? { ...original, version: 'original' } : { text: translation, language, version: 'translation' };
}
