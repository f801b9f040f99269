import { webinarLangCodes } from '@tallora/contracts/base-calls/languages';
import table from './language-names.json';

/** A line for each language: the names of all of them in it, in the catalogue's order. */
const namesIn = new Map(Object.entries(table));

const codes: readonly string[] = webinarLangCodes;

/** Knows the names of Tallora's languages in each other, and nothing else. */
class BundledDisplayNames {
  private readonly names: readonly string[];

  constructor(locales: readonly string[]) {
    const line = locales.map((locale) => namesIn.get(locale)).find(Boolean);
    this.names = line?.split('|') ?? [];
  }

  of(code: string): string | undefined {
    return this.names[codes.indexOf(code)];
  }
}

// The phone's JavaScript engine can't name languages. Without names, "Spanish" would not find Español.
if (!('DisplayNames' in Intl)) {
  Object.defineProperty(Intl, 'DisplayNames', { value: BundledDisplayNames, writable: true, configurable: true });
}
