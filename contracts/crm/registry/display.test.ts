/*
 * Checks how a stored registry display is read back and when a saved view may carry one. Both
 * parts use the default displays as their valid samples.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { defaultCrmRegistryDisplay, readCrmRegistryDisplay } from './display.ts';
import { zCrmSavedViewInput } from './saved-views.ts';

const people = defaultCrmRegistryDisplay('people');
const companies = defaultCrmRegistryDisplay('companies');

// Only undefined counts as nothing stored and gives the default. A stored null is a value that
// does not parse, so it gives null.
test.each([
  ['nothing', undefined, people],
  ['a display with fields in capitals', { ...people, fields: [id.toUpperCase()] }, { ...people, fields: [id] }],
  ['null', null, null],
  ["the other registry's display", companies, null],
  ['columns without the name', { ...people, columns: ['email'] }, null],
  ['a column twice', { ...people, columns: ['name', 'name'] }, null],
  ['a field twice', { ...people, fields: [id, id.toUpperCase()] }, null],
])('the people registry reads %s', (_, stored, display) =>
  expect(readCrmRegistryDisplay('people', stored)).toEqual(display),
);

/**
 * A change replaces `filters` as a whole, so `contour` has to be given again each time.
 */
const filters = (more: object) => ({ filters: { contour: 'clients', ...more } });
const mismatch = ['filters.display: Display does not match the saved registry'];

// The sample names no `registryKind` and so counts as "companies": the people display fits only
// once the kind is set. A kanban view passes only without a display.
testChanges(
  'a saved view',
  zCrmSavedViewInput,
  { name: 'Mine', viewType: 'table', ...filters({ display: companies }) },
  [
    [{ viewType: 'kanban' }, mismatch],
    [{ viewType: 'kanban', ...filters({}) }, []],
    [filters({ display: people }), mismatch],
    [filters({ display: people, registryKind: 'people' }), []],
    [{ filters: {} }, ['filters.contour: invalid_value']],
  ],
);
