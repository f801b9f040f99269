import { ownEntry } from '../../validation/constants.ts';
import type { ManufacturingAnalyticsCategory, ManufacturingAnalyticsKind } from './categories.ts';
import type {
  ManufacturingClassificationGroup,
  ManufacturingClassificationItem,
  ManufacturingClassificationPolicy,
} from './records.ts';

/** The accounting system's empty reference. */
const NO_GROUP = '00000000-0000-0000-0000-000000000000';
const MAX_DEPTH = 32;

/** The ids from a group up to the top, or null where one is missing or deleted, or the chain doesn't end in time. */
function groupChain(groups: ReadonlyMap<string, ManufacturingClassificationGroup>, first: string): string[] | null {
  const chain: string[] = [];
  let id: string | null = first;
  while (id && id !== NO_GROUP) {
    const group = groups.get(id);
    // The limit on the depth also ends a circle.
    if (!group || group.deleted || chain.length === MAX_DEPTH) return null;
    chain.push(id);
    id = group.parent_id;
  }
  return chain;
}

/** The nearest mapping wins, but "finished" is never inherited from further up and gives way to any other above it. */
function mappedCategory(policy: ManufacturingClassificationPolicy, itemId: string, chain: readonly string[]) {
  const mappings = [
    ownEntry(policy.itemCategories, itemId),
    ...chain.map((groupId) => ownEntry(policy.typeCategories, groupId)),
  ];
  const [ofItem, ofOwnGroup] = mappings;
  return mappings.find((category) => category && category !== 'finished') ?? ofItem ?? ofOwnGroup ?? 'unknown';
}

/** A function that gives an item's category. It never throws: an item in a broken chain of groups is "unknown". */
export function manufacturingItemClassifier(
  groups: readonly ManufacturingClassificationGroup[],
  policy?: ManufacturingClassificationPolicy | null,
) {
  const groupsById = new Map(groups.map((group) => [group.id, group]));
  const repackingGroups = new Set(policy?.productionRepackTypeIds);

  return (item: ManufacturingClassificationItem, kind: ManufacturingAnalyticsKind): ManufacturingAnalyticsCategory => {
    if (item.returnable) return 'packaging';
    if (!policy) return 'unknown';
    const chain = groupChain(groupsById, item.type_id);
    if (!chain) return 'unknown';

    const category = mappedCategory(policy, item.id, chain);
    if (category !== 'finished') return category;
    if (item.quality !== 'new') return 'unknown';
    return kind === 'production' && repackingGroups.has(item.type_id) ? 'repack' : 'finished';
  };
}
