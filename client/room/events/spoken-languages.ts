import type { WebinarLang } from '@tallora/contracts/base-calls/languages';

export interface SpokenLanguages {
  of(identity: string): WebinarLang | undefined;
  /** Somebody says what he speaks. */
  tell(identity: string, language: WebinarLang): void;
  /** Somebody speaks; a caption may show which language. Gives it when he was heard in none or in another before. */
  hear(identity: string, captioned?: WebinarLang): WebinarLang | null;
}

/**
 * What everybody speaks, also those who have left. livekit-client 2.23: with a lost connection it reports all as gone,
 * and nobody tells it anew afterwards.
 */
export function createSpokenLanguages(): SpokenLanguages {
  const known = new Map<string, WebinarLang>();
  const told = new Map<string, WebinarLang>();
  const heard = new Map<string, WebinarLang>();
  return {
    of: (identity) => known.get(identity),
    tell(identity, language) {
      // Everybody tells his setting more than once, and captions may know better by then.
      if (told.get(identity) === language) return;
      told.set(identity, language);
      known.set(identity, language);
    },
    hear(identity, captioned) {
      if (captioned) known.set(identity, captioned);
      const language = known.get(identity);
      if (!language || heard.get(identity) === language) return null;
      heard.set(identity, language);
      return language;
    },
  };
}
