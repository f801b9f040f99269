import type { WebinarLang } from '@tallora/contracts/base-calls/languages';

export interface SpokenLanguages {
  of(identity: string): WebinarLang | undefined;
  /** Somebody says what he speaks. */
  tell(identity: string, language: WebinarLang): void;
  /** A caption shows what somebody speaks. */
  hear(identity: string, language: WebinarLang): void;
}

/**
 * What everybody speaks, also those who have left: with a lost connection the media client reports all as gone, and
 * nobody tells it anew afterwards.
 */
export function createSpokenLanguages(): SpokenLanguages {
  const known = new Map<string, WebinarLang>();
  const told = new Map<string, WebinarLang>();
  return {
    of: (identity) => known.get(identity),
    tell(identity, language) {
      // Everybody repeats his setting whenever somebody joins, and captions may know better by then.
      if (told.get(identity) === language) return;
      told.set(identity, language);
      known.set(identity, language);
    },
    hear: (identity, language) => void known.set(identity, language),
  };
}
