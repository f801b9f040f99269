/*
 * Works out what one mapping change would do to the observed items, without storing anything. Both
 * inputs are parsed, then the observation, the target and the expected policy are checked in that
 * order, and the first failure throws. The change is applied to a copy of the policy, and a
 * classifier built from it gives the categories after the change. Those before it are read from
 * the observation itself and not classified again.
 */
import type * as z from 'zod';
import { instantOf, MINUTE_MS } from '../../validation/calendar.ts';
import { compareCodeUnits } from '../../validation/text-order.ts';
import { areDistinct } from '../../validation/vocabulary.ts';
import {
  analyticsKinds,
  type ManufacturingAnalyticsCategory,
  type ManufacturingAnalyticsKind,
  zManufacturingAnalyticsCategory,
} from './categories.ts';
import { manufacturingItemClassifier } from './classify.ts';
import {
  type ManufacturingClassificationChange as Change,
  type ManufacturingClassificationPreview,
  type ManufacturingClassificationObservation as Observation,
  type ManufacturingClassificationPolicy as Policy,
  zManufacturingClassificationChange,
  zManufacturingClassificationObservation,
  zManufacturingClassificationPreview,
} from './records.ts';

/**
 * Inclusive: an observation 600,000 ms old is still accepted, one of 600,001 ms is not.
 */
const MAX_AGE_MS = 10 * MINUTE_MS;
/** The reader's clock may be this far ahead of ours. */
const MAX_SKEW_MS = 5 * MINUTE_MS;

function isUsable({ complete, observed_at, groups, items }: Observation, now: number): boolean {
  // A time that can't be read gives NaN, which fails both comparisons.
  const age = now - instantOf(observed_at);
  // Groups and items are checked apart, so a group and an item may share an id. A repeated item
  // would be counted twice and listed twice among the affected.
  const hasDistinctIds = [groups, items].every((entries) => areDistinct(entries.map(({ id }) => id)));
  return complete && age <= MAX_AGE_MS && age >= -MAX_SKEW_MS && hasDistinctIds;
}

/**
 * A deleted group is still in the observation but can't be a target. Items carry no such mark, so
 * being present is enough.
 */
const holdsTarget = ({ groups, items }: Observation, { source_kind, external_id }: Change) =>
  source_kind === 'group'
    ? groups.some(({ id, deleted }) => id === external_id && !deleted)
    : items.some(({ id }) => id === external_id);

function withMapping(mappings: Policy['itemCategories'], { external_id, category }: Change) {
  // The rest pattern copies the other entries into a new object, so the caller's policy stays as
  // it was.
  const { [external_id]: _replaced, ...others } = mappings;
  // A removed mapping leaves no key behind, which `mapsAnything` relies on when it counts keys. A
  // computed key in a literal makes an own property even for the id `__proto__`, where plain
  // assignment would set the prototype.
  return category === null ? others : { ...others, [external_id]: category };
}

function withChange(policy: Policy, change: Change): Policy {
  if (change.source_kind === 'item') return { ...policy, itemCategories: withMapping(policy.itemCategories, change) };
  // The id is taken out before it may be added again. From `['snacks']`, a change of that group
  // with `repack` gives `['snacks']` without a duplicate, and one without it gives an empty list.
  const otherRepackingGroups = policy.productionRepackTypeIds.filter((id) => id !== change.external_id);
  return {
    ...policy,
    typeCategories: withMapping(policy.typeCategories, change),
    productionRepackTypeIds: change.repack ? [...otherRepackingGroups, change.external_id] : otherRepackingGroups,
  };
}

/**
 * `Object.keys` gives the indexes of an array, so one test serves the two maps and the list.
 */
const mapsAnything = ({ typeCategories, itemCategories, productionRepackTypeIds }: Policy) =>
  [typeCategories, itemCategories, productionRepackTypeIds].some((entries) => Object.keys(entries).length > 0);

/** The policy that a change is made to. Whoever expects no version starts from nothing. */
function expectedPolicy(observation: Observation, current: Policy | null | undefined, version: string | null): Policy {
  // The current policy isn't looked at here, even if there is one. This version doesn't reach the
  // result, which reports the expected version as null.
  if (version === null)
    return { version: 'preview', typeCategories: {}, itemCategories: {}, productionRepackTypeIds: [] };
  // The expected version, the current policy and the observation must all agree, or before and
  // after would rest on different mappings. A missing policy gives undefined, which never equals
  // the expected text, so `current` is present below.
  if (current?.version !== version || observation.policy_version !== version)
    throw new Error('classification_policy_unavailable');
  return current;
}

type Item = Observation['items'][number];

function countByCategory(
  items: readonly Item[],
  categoryOf: (item: Item, kind: ManufacturingAnalyticsKind) => ManufacturingAnalyticsCategory,
) {
  const countFor = (kind: ManufacturingAnalyticsKind) => {
    // Starts each category at 0, so one without items still appears in the result.
    const counts = new Map(zManufacturingAnalyticsCategory.options.map((category) => [category, 0]));
    for (const item of items) {
      const category = categoryOf(item, kind);
      counts.set(category, (counts.get(category) ?? 0) + 1);
    }
    return Object.fromEntries(counts);
  };
  return { production: countFor('production'), shipments: countFor('shipments') };
}

/**
 * What a change of one mapping would do to the observed items. The fallback policy decides when no mapping is left.
 * Throws unless the observation is recent and whole, holds what is changed, and was made under the expected mappings.
 */
export function manufacturingClassificationPreview(
  observed: Observation,
  currentPolicy: Policy | null | undefined,
  proposedChange: z.input<typeof zManufacturingClassificationChange>,
  expectedMappingVersion: string | null,
  now: number,
  fallbackPolicy?: Policy | null,
): ManufacturingClassificationPreview {
  const observation = zManufacturingClassificationObservation.parse(observed);
  // Fills in `repack` when it was left out, so the steps below can rely on a boolean.
  const change = zManufacturingClassificationChange.parse(proposedChange);
  if (!isUsable(observation, now)) throw new Error('classification_observation_unavailable');
  if (!holdsTarget(observation, change)) throw new Error('classification_target_unavailable');

  const { tenant_id, source_version, observed_at, groups, items } = observation;
  const proposed = withChange(expectedPolicy(observation, currentPolicy, expectedMappingVersion), change);
  // The fallback replaces the proposed policy as a whole and is never merged with it. A single
  // remaining mapping of a group or item is enough to keep it out.
  const classify = manufacturingItemClassifier(groups, mapsAnything(proposed) ? proposed : fallbackPolicy);
  // An item that changes for production, shipments or both is listed once. Going from repack to
  // finished in production while staying finished in shipments counts as one affected item.
  const affected = items.filter((item) => analyticsKinds.some((kind) => classify(item, kind) !== item[kind]));

  // The result goes through its own strict schema, so a preview that breaks the contract throws
  // here. The sort works on the new array made by `map` and leaves the order of the observed items
  // alone.
  return zManufacturingClassificationPreview.parse({
    tenant_id,
    source_version,
    observed_at,
    expected_mapping_version: expectedMappingVersion,
    change,
    affected_count: affected.length,
    affected_item_ids: affected.map(({ id }) => id).sort(compareCodeUnits),
    before: countByCategory(items, (item, kind) => item[kind]),
    after: countByCategory(items, classify),
  });
}
