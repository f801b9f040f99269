/*
 * Guards what the types of the catalogue cannot: keys and labels that repeat across groups, and
 * lookups of text that is not a right.
 */
import { expect, expectTypeOf, test } from 'vitest';
import { areDistinct } from '../../validation/vocabulary.ts';
import { allCapabilities, type Capability, capabilityLabel, isCapability } from './capability-catalogue.ts';

test('no two capabilities share a key or a label', () => {
  expect(areDistinct(allCapabilities)).toBe(true);
  expect(areDistinct(allCapabilities.map(capabilityLabel))).toBe(true);
});

// Checked by the type checker alone; at run time expectTypeOf asserts nothing.
test('a misspelt key does not compile', () => {
  expectTypeOf<'crm.view'>().toExtend<Capability>();
  expectTypeOf<'crm.veiw'>().not.toExtend<Capability>();
});

test('a capability is known and has its label', () => {
  expect(isCapability('chat.use')).toBe(true);
  expect(capabilityLabel('chat.use')).toBe('Messenger (own channels only)');
});

// Matching is exact, so case and blanks count, and 'constructor' must not be found through an
// object prototype.
test.each(['*', '', 'surveys.contacts.view', 'Chat.use', ' chat.use', 'constructor'])(
  '"%s" is no capability and is its own label',
  (key) => {
    expect(isCapability(key)).toBe(false);
    expect(capabilityLabel(key)).toBe(key);
  },
);
