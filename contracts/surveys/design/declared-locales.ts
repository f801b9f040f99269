import { addToGroup } from '../../validation/groups.ts';

/** The locales that a version is offered in, as its rules ask about them. */
export interface DeclaredLocales {
  has(locale: string): boolean;
  /** Whether each key of a map is one of them. */
  cover(map: object): boolean;
  /** What a check finds in each of them, in their order, and twice for a locale that is listed twice. */
  each(check: (locale: string) => Iterable<string>): Iterable<string>;
}

export function declaredLocales(locales: readonly string[]): DeclaredLocales {
  const places = new Map<string, number[]>();
  for (const [place, locale] of locales.entries()) addToGroup(places, locale, place);

  return {
    has: (locale) => places.has(locale),
    cover: (map) => Object.keys(map).every((locale) => places.has(locale)),
    // Each is checked once: a locale listed 100,000 times beside 5,000 questions would otherwise take minutes.
    *each(check) {
      const found = [...places].flatMap(([locale, at]) => {
        const messages = [...check(locale)];
        return messages.length > 0 ? at.map((place) => ({ place, messages })) : [];
      });
      for (const { messages } of found.sort((one, other) => one.place - other.place)) yield* messages;
    },
  };
}
