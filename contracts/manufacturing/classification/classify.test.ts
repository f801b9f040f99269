/*
 * Checks how an item gets its category from its own mapping and those of its chain of groups. The
 * cases share one item and a tree of three groups, own, parent and top, and vary the mappings, the
 * chain or the kind of analytics.
 */
import { expect, test } from 'vitest';
import type { ManufacturingAnalyticsCategory as Category } from './categories.ts';
import { manufacturingItemClassifier } from './classify.ts';
import type { ManufacturingClassificationGroup, ManufacturingClassificationItem } from './records.ts';

const group = (id: string, parent_id: string | null, deleted = false) => ({ id, parent_id, deleted });
const tree = [group('own', 'parent'), group('parent', 'top'), group('top', null)];
const item: ManufacturingClassificationItem = { id: 'item', type_id: 'own', quality: 'new', returnable: false };

/**
 * The key "item" maps the item itself, and the other keys are taken as group ids.
 */
function policyOf({ item: ofItem, ...typeCategories }: Record<string, Category>, repacking: string[] = []) {
  const itemCategories: Record<string, Category> = ofItem ? { item: ofItem } : {};
  return { version: '1', typeCategories, itemCategories, productionRepackTypeIds: repacking };
}

// Any category but "finished" wins from the nearest level that has one, even past a nearer
// "finished". With "finished" alone, only the item's own mapping or that of its own group counts,
// so one on the parent gives "unknown".
test.each<[Record<string, Category>, Category]>([
  [{}, 'unknown'],
  [{ top: 'material' }, 'material'],
  [{ parent: 'waste', top: 'material' }, 'waste'],
  [{ item: 'defect', own: 'finished' }, 'defect'],
  [{ item: 'finished' }, 'finished'],
  [{ own: 'finished', parent: 'finished' }, 'finished'],
  [{ parent: 'finished' }, 'unknown'],
  [{ own: 'finished', parent: 'finished', top: 'material' }, 'material'],
  [{ item: 'finished', own: 'semifinished', top: 'material' }, 'semifinished'],
])('under the mappings %o an item is %s', (mappings, category) => {
  expect(manufacturingItemClassifier(tree, policyOf(mappings))(item, 'production')).toBe(category);
});

/**
 * The last group has an empty parent, which ends the chain like null does.
 */
const chainOf = (length: number) =>
  Array.from({ length }, (_, at) => group(at === 0 ? 'own' : `${at}`, at === length - 1 ? '' : `${at + 1}`));

// The chain is checked before any mapping is read, so a broken one gives "unknown" although the
// item itself is mapped to "defect". When an id occurs twice, the later entry replaces the earlier
// one.
test.each<[string, ManufacturingClassificationGroup[], Category]>([
  ['ends at the empty reference', [group('own', '00000000-0000-0000-0000-000000000000')], 'defect'],
  ['has 32 groups', chainOf(32), 'defect'],
  ['has 33 groups', chainOf(33), 'unknown'],
  ['runs in a circle', [group('own', 'parent'), group('parent', 'own')], 'unknown'],
  ['lacks its top', tree.slice(0, 2), 'unknown'],
  ['has its top deleted by a later entry', [...tree, group('top', null, true)], 'unknown'],
])('a mapped item in a chain that %s', (_, groups, category) => {
  expect(manufacturingItemClassifier(groups, policyOf({ item: 'defect' }))(item, 'shipments')).toBe(category);
});

// Without a group the chain is empty, not broken. Ids such as "toString" must be looked up among
// own entries only, or they would find members of Object.prototype.
test('an item without a group takes its own mapping, and no id finds what objects inherit', () => {
  const classify = manufacturingItemClassifier([group('constructor', null)], policyOf({ item: 'waste' }));
  expect(classify({ ...item, type_id: '' }, 'production')).toBe('waste');
  expect(classify({ ...item, id: 'toString', type_id: 'constructor' }, 'production')).toBe('unknown');
});

test('without a policy only what is returnable has a category', () => {
  const classify = manufacturingItemClassifier([], null);
  expect(classify({ ...item, returnable: true }, 'production')).toBe('packaging');
  expect(classify(item, 'production')).toBe('unknown');
});

test('repacking is the production of a new, finished item whose own group repacks', () => {
  const classify = manufacturingItemClassifier(tree, policyOf({ own: 'finished' }, ['own']));
  expect(classify(item, 'production')).toBe('repack');
  expect(classify(item, 'shipments')).toBe('finished');
  // Quality matters only once the mappings have given "finished".
  expect(classify({ ...item, quality: 'other' }, 'production')).toBe('unknown');
  // The repacking list is compared with the item's direct group, so listing a group further up has
  // no effect.
  expect(manufacturingItemClassifier(tree, policyOf({ own: 'finished' }, ['top']))(item, 'production')).toBe(
    'finished',
  );
  // A category other than "finished" is returned before repacking is considered.
  expect(manufacturingItemClassifier(tree, policyOf({ own: 'waste' }, ['own']))(item, 'production')).toBe('waste');
});
