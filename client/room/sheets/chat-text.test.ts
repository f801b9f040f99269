/*
 * Pins down which text of a message a German reader sees, first untouched and then after a tap,
 * and which version it is said to be.
 */
import { expect, test } from 'vitest';
import { shownMessage } from './chat-text';

const message = { id: '1', authorName: 'Ines', authorLang: 'es', body: 'Hola', createdAt: '' };

test.each([
  ['the reader’s language', { de: 'Hallo', en: 'Hello' }, ['Hallo', 'translation'], ['Hola', 'original']],
  ['English where the reader’s is missing', { en: 'Hello' }, ['Hello', 'translation'], ['Hola', 'original']],
  ['the message itself where nothing differs', { de: 'Hola' }, ['Hola', null], ['Hola', null]],
  ['the message itself under an empty translation', { de: '', en: 'Hello' }, ['Hola', null], ['Hola', null]],
  ['the message itself without a translation', { fr: 'Salut' }, ['Hola', null], ['Hola', null]],
])('a German reads %s', (_case, translations, first, afterTap) => {
  // False is the first sight, true the one after a tap. With `{ en: 'Hello' }` this gives 'Hello'
  // as the translation, then 'Hola' as the original.
  const shown = [false, true].map((wantsOriginal) => shownMessage({ ...message, translations }, 'de', wantsOriginal));
  expect(shown.map(({ text, version }) => [text, version])).toEqual([first, afterTap]);
});
