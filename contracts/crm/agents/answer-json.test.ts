/*
 * Checks which answers `answerObject` lets through to the JSON reader and which it refuses for
 * their nesting. `read` sets the given JSON as `facts` into an object, and that object counts as
 * one level itself.
 */
import { expect, test } from 'vitest';
import { answerObject } from './answer-json.ts';

const nest = (levels: number) => '['.repeat(levels) + ']'.repeat(levels);
const nests = (count: number, levels: number) => `[${Array(count).fill(nest(levels))}]`;
const read = (facts: string) => answerObject(`{"facts":${facts}}`, 'not_json');

test.each([
  ['1,000 levels', nest(999)],
  ['thousands of lists side by side', nests(5000, 2)],
  ['brackets in a text, behind a quotation mark', JSON.stringify(`"${'['.repeat(2000)}`)],
])('an answer with %s is read', (_, facts) => expect(read(facts)).toHaveProperty('facts'));

// The last row is 992 levels deep at most, but opens 495,002 lists and objects, beyond the bound
// of 50,000.
test.each([
  ['1,001 levels', nest(1000)],
  ['1,001 levels of objects', `${'{"a":'.repeat(1000)}1${'}'.repeat(1000)}`],
  ['deep lists behind a text that ends in a backslash', `[${JSON.stringify('\\')},${nest(1000)}]`],
  ['a megabyte of lists that each stay below the limit', nests(500, 990)],
])('an answer with %s is refused', (_, facts) => expect(() => read(facts)).toThrow('not_json'));
