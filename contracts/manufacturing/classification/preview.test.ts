/*
 * Runs the preview of a classification change against one small observation and policy. A table
 * row overrides parts of these fixtures through the `preview` helper, so it shows just what
 * differs from a change that succeeds. Successful rows compare the affected ids, refused rows
 * compare the error, and the closing table checks the change schema on its own. The fixtures are
 * shared between tests, so a preview that wrote to its input would disturb later cases.
 */
import { expect, test } from 'vitest';
import { type input, ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { manufacturingClassificationPreview } from './preview.ts';
import {
  type ManufacturingClassificationObservation as Observation,
  type ManufacturingClassificationPolicy as Policy,
  zManufacturingClassificationChange,
} from './records.ts';

const snacks = { id: 'snacks', parent_id: null, deleted: false };
const snack = {
  id: 'b',
  type_id: 'snacks',
  quality: 'new',
  returnable: false,
  production: 'repack',
  shipments: 'finished',
} as const;
/**
 * Ids `b` and `B` differ by case alone, so the items stay distinct and the sort order becomes
 * visible. Item `a` has no group and gets its category from its own mapping.
 */
const observation: Observation = {
  version: 1,
  tenant_id: id,
  source_version: 'source',
  observed_at: at,
  complete: true,
  policy_version: 'v1',
  groups: [snacks, { id: 'gone', parent_id: null, deleted: true }],
  items: [snack, { ...snack, id: 'B' }, { ...snack, id: 'a', type_id: '', production: 'waste', shipments: 'waste' }],
};
/**
 * Agrees with the categories recorded above: `snacks` is finished but counts as repack in
 * production, and `a` is waste. A change that keeps these mappings therefore moves nothing.
 */
const policy: Policy = {
  version: 'v1',
  typeCategories: { snacks: 'finished' },
  itemCategories: { a: 'waste' },
  productionRepackTypeIds: ['snacks'],
};
/**
 * Leaves out `repack`, which the schema fills in as false. Applied to the policy it keeps `snacks`
 * finished but ends its repacking, so production changes and shipments don't.
 */
const change = { source_kind: 'group', external_id: 'snacks', category: 'finished' } as const;

interface Case {
  observed?: Partial<Observation>;
  current?: Policy | null;
  changed?: Partial<input<typeof zManufacturingClassificationChange>>;
  expected?: string | null;
  age?: number;
  fallback?: Policy;
}

/**
 * Defaults replace undefined but not null, so a case can pass null for `current` or `expected` and
 * have it arrive. A positive `age` puts the reader's clock after the observation, a negative one
 * before it.
 */
const preview = ({ observed, current = policy, changed, expected = 'v1', age = 0, fallback }: Case) =>
  manufacturingClassificationPreview(
    { ...observation, ...observed },
    current,
    { ...change, ...changed },
    expected,
    Date.parse(at) + age,
    fallback,
  );

test('a preview counts the items before and after, names those that move, and leaves the policy alone', () => {
  const untouched = structuredClone(policy);
  const none = { finished: 0, semifinished: 0, repack: 0, defect: 0, waste: 0, packaging: 0, material: 0, unknown: 0 };
  const finished = { ...none, finished: 2, waste: 1 };
  expect(preview({})).toEqual({
    tenant_id: id,
    source_version: 'source',
    observed_at: at,
    expected_mapping_version: 'v1',
    change: { ...change, repack: false },
    affected_count: 2,
    affected_item_ids: ['B', 'b'],
    before: { production: { ...none, repack: 2, waste: 1 }, shipments: finished },
    after: { production: finished, shipments: finished },
  });
  expect(policy).toEqual(untouched);
});

// Ids come in code unit order, hence `B`, `a`, `b`. When the group's mapping is removed from the
// policy, the mapping of `a` remains, so the fallback isn't consulted and both snacks move. With
// no expected version nothing remains, and the same removal uses the fallback, which gives the
// recorded categories again.
test.each<[string, Case, string[]]>([
  ['that keeps the mapping moves nothing', { changed: { repack: true } }, []],
  ['of an item moves that item', { changed: { source_kind: 'item', external_id: 'b', category: 'defect' } }, ['b']],
  ['that removes a mapping moves its items', { changed: { category: null }, fallback: policy }, ['B', 'b']],
  ['that expects no version starts from no mappings', { changed: { repack: true }, expected: null }, ['a']],
  ['that leaves no mapping falls back', { changed: { category: null }, expected: null, fallback: policy }, []],
  ['without anything to fall back on moves all', { changed: { category: null }, expected: null }, ['B', 'a', 'b']],
  ['may rest on an observation of ten minutes ago', { age: 600_000 }, ['B', 'b']],
  ['may rest on an observation from five minutes ahead', { age: -300_000 }, ['B', 'b']],
  [
    'of an item named "__proto__" is made like any other',
    {
      observed: { items: [{ ...snack, id: '__proto__' }] },
      changed: { source_kind: 'item', external_id: '__proto__', category: 'defect' },
    },
    ['__proto__'],
  ],
])('a change %s', (_, given, affected) => expect(preview(given).affected_item_ids).toEqual(affected));

// Rows with two faults fix the order of the checks: an old observation is reported before an
// unknown target, and a deleted group before a wrong version. The offset `+99:99` gets past the
// schema but gives no readable time.
test.each<[Case, string]>([
  [{ age: 600_001, changed: { external_id: 'nowhere' } }, 'observation'],
  [{ age: -300_001 }, 'observation'],
  [{ age: Number.NaN }, 'observation'],
  [{ observed: { observed_at: '2026-03-02T10:00:00+99:99' } }, 'observation'],
  [{ observed: { complete: false } }, 'observation'],
  [{ observed: { groups: [snacks, snacks] } }, 'observation'],
  [{ observed: { items: [snack, snack] } }, 'observation'],
  [{ changed: { external_id: 'gone' }, expected: 'v2' }, 'target'],
  [{ changed: { source_kind: 'item' } }, 'target'],
  [{ current: { ...policy, version: 'v2' } }, 'policy'],
  [{ observed: { policy_version: 'v0' } }, 'policy'],
  [{ current: null }, 'policy'],
])('with %j the %s is unavailable', (given, what) => {
  expect(() => preview(given)).toThrow(`classification_${what}_unavailable`);
});

test('a malformed change is refused before the observation is judged', () => {
  // The age alone would raise the observation error, so getting a ZodError shows that the change
  // is parsed first.
  expect(() => preview({ age: 600_001, changed: { external_id: '' } })).toThrow(ZodError);
});

// The category `repack` can't be mapped directly; it is reached through the flag on a finished
// group. That row gives one issue because the refinement doesn't run after a field has failed.
testChanges('a repacking change', zManufacturingClassificationChange, { ...change, repack: true }, [
  [{ category: 'material' }, ['Repacking is a finished group mapping']],
  [{ source_kind: 'item' }, ['Repacking is a finished group mapping']],
  [{ category: 'repack' }, ['category: invalid_value']],
]);
