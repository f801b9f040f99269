/*
 * Checks which text a participant is shown under, from a chosen name down to a fixed word.
 */
import { expect, test } from 'vitest';
import { initialsOf, resolveRemoteDisplayName } from './participant-names';

// The fields are laid over an empty identity. The endless name has 9001 units and keeps 120: the
// letter and 119 accents.
test.each([
  ['a name that people chose', { name: ' Ines Valdera ' }, 'Ines Valdera'],
  ['what the metadata says of a guest', { name: 'guest:4', metadata: '{"displayName":" Bao Tran "}' }, 'Bao Tran'],
  ['the second name of the metadata', { name: 'ext_pass_7', metadata: '{"displayName":7,"name":"Bao"}' }, 'Bao'],
  ['the technical name under broken metadata', { name: 'guest:4', metadata: '{displayName' }, 'guest:4'],
  ['the technical name under hostile metadata', { name: 'guest:4', metadata: 'null' }, 'guest:4'],
  ['the identity without any name', { identity: 'user-1' }, 'user-1'],
  ['a word that fits everybody', {}, 'Participant'],
  ['the start of an endless name', { name: `a${'\u0301'.repeat(9000)}` }, `a${'\u0301'.repeat(119)}`],
])('a participant is called by %s', (_case, fields, name) =>
  expect(resolveRemoteDisplayName({ identity: '', ...fields })).toBe(name),
);

// 𝒜 takes two UTF-16 units, so its row fails if the first letter is taken by index.
test.each([
  ['Ines  Valdera Cruz', 'IV'],
  ['élodie', 'É'],
  ['𝒜da', '𝒜'],
  ['  ', ''],
])('%j has the initials %j', (name, initials) => expect(initialsOf(name)).toBe(initials));
