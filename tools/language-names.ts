// Writes the names of Tallora's languages in each other, for phones, whose JavaScript engine has none.
// Run it after a change of the languages: npx tsx tools/language-names.ts

import { writeFileSync } from 'node:fs';
import { webinarLangCodes } from '../contracts/base-calls/languages.ts';

const table = webinarLangCodes.map((display) => {
  const names = new Intl.DisplayNames([display, 'en'], { type: 'language', fallback: 'none' });
  return [display, webinarLangCodes.map((code) => names.of(code) ?? '').join('|')];
});
const file = new URL('../client/platform/language-names.json', import.meta.url);
writeFileSync(file, `${JSON.stringify(Object.fromEntries(table), null, 2)}\n`);
