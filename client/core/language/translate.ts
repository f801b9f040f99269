import type { Catalogue } from '../../i18n/en';
import { en } from '../../i18n/en';
import { asRecord, asText } from '../json';

export type TextNamespace = keyof Catalogue;

/** A key inside its namespace, such as "leave". */
export type ShortKey<Namespace extends TextNamespace> = keyof Catalogue[Namespace] & string;

/** A key with its namespace, such as "room.leave". */
export type TextKey = { [Namespace in TextNamespace]: `${Namespace}.${ShortKey<Namespace>}` }[TextNamespace];

export type TextParameters = Readonly<Record<string, string | number>>;

function findText(catalogue: Catalogue, fullKey: string): string | undefined {
  let found: unknown = catalogue;
  for (const part of fullKey.split('.')) {
    const members = asRecord(found);
    if (!members || !Object.hasOwn(members, part)) return undefined;
    found = members[part];
  }
  return asText(found);
}

/** The text for a key: in the given language, else in English, else the key itself. Unknown placeholders stay. */
export function translate(catalogue: Catalogue, fullKey: string, parameters: TextParameters = {}): string {
  const text = findText(catalogue, fullKey) ?? findText(en, fullKey) ?? fullKey;
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(parameters, name) ? String(parameters[name]) : placeholder,
  );
}
