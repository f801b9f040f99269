// Writes the names of Tallora's languages in each other, which neither phones nor all browsers know.
// Run it after a change of the languages: npx tsx tools/language-names.ts

import { writeFileSync } from 'node:fs';
import { webinarLangCodes } from '../contracts/base-calls/languages.ts';

const table = webinarLangCodes.map((display) => {
  const names = new Intl.DisplayNames([display, 'en'], { type: 'language' });
  // Not "Serbian (Latin)": there is no other Serbian in the list.
  const byCode = webinarLangCodes.map((code) => [code, names.of(code === 'sr-Latn' ? 'sr' : code)]);
  return [display, Object.fromEntries(byCode)];
});
const file = new URL('../client/core/language/language-names.json', import.meta.url);
writeFileSync(file, `${JSON.stringify(Object.fromEntries(table), null, 2)}\n`);
