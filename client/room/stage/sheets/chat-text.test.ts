/*
 * Checks which text of a Spanish message shownMessage gives a German reader, before and after he
 * asks for the original.
 */
import { expect, test } from 'vitest';
import { shownMessage } from './chat-text';

const message = { id: '1', authorName: 'Ines', authorLang: 'es', body: 'Hola', createdAt: '' };

// Each case ends with the text, language and version expected first and after the tap. An empty
// German translation counts as present, so it leads to the message itself and not to the English.
test.each([
  ['the reader’s language', { de: 'Hallo', en: 'Hello' }, ['Hallo', 'de', 'translation'], ['Hola', 'es', 'original']],
  [
    'English where the reader’s is missing',
    { en: 'Hello' },
    ['Hello', 'en', 'translation'],
    ['Hola', 'es', 'original'],
  ],
  ['the message itself where nothing differs', { de: 'Hola' }, ['Hola', 'es', null], ['Hola', 'es', null]],
  [
    'the message itself under an empty translation',
    { de: '', en: 'Hello' },
    ['Hola', 'es', null],
    ['Hola', 'es', null],
  ],
  ['the message itself without a translation', { fr: 'Salut' }, ['Hola', 'es', null], ['Hola', 'es', null]],
])('a German reads %s', (_case, translations, first, afterTap) => {
  const shown = [false, true].map((wantsOriginal) => shownMessage({ ...message, translations }, 'de', wantsOriginal));
  expect(shown.map(({ text, language, version }) => [text, language, version])).toEqual([first, afterTap]);
});
