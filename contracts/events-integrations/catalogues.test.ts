// What holds the catalogues of this domain and of the platform together.
import { expect, test } from 'vitest';
import { manufacturingAnalyticsCatalog } from '../manufacturing/analytics/catalogue.ts';
import { manufacturingAnalyticsReadyViews } from '../manufacturing/analytics/ready-views.ts';
import { manufacturingCommands } from '../manufacturing/commands/registry.ts';
import { manufacturingQueues } from '../manufacturing/overview/queues.ts';
import { isCapability } from '../platform/access/capability-catalogue.ts';
import { moduleCatalog } from '../platform/modules/module-catalogue.ts';
import { connectScopeAnyCapability, connectScopeCapability } from './connect/scopes.ts';
import { eventTypes } from './events/labels.ts';
import { roleTemplates } from './role-templates.ts';
import { UI_MFG_QUEUES } from './telemetry/manufacturing-names.ts';

// The modules' list keeps duplicates while the namespaces are a set. A namespace claimed by two
// modules therefore gives ['a', 'a'] against ['a'] and fails, as does one that is claimed by none.
test('every event namespace belongs to exactly one product module, and no module owns one without events', () => {
  // The namespace is the part before the first dot: "a.b.c" counts as "a".
  const namespaces = new Set(eventTypes.map((type) => type.split('.')[0]));
  expect(moduleCatalog.flatMap(({ eventDomains }) => eventDomains).sort()).toEqual([...namespaces].sort());
});

test.each<[string, string[]]>([
  ['scope', [...Object.values(connectScopeCapability), ...Object.values(connectScopeAnyCapability).flat()]],
  ['role template', roleTemplates.flatMap(({ capabilities }) => capabilities)],
  ['manufacturing command', Object.values(manufacturingCommands).flatMap(({ capabilities }) => [...capabilities])],
  [
    'queue',
    manufacturingQueues.flatMap(({ capabilities, withoutCapabilities = [] }) => [
      ...capabilities,
      ...withoutCapabilities,
    ]),
  ],
  ['ready view', manufacturingAnalyticsReadyViews.flatMap(({ audience }) => audience)],
  ['fact set of the views', manufacturingAnalyticsCatalog.factSets.flatMap(({ capabilities }) => capabilities)],
])('every capability key that a %s names is in the catalogue', (_, keys) => {
  // Without this check an empty source would pass unnoticed, since filtering no keys finds no
  // unknown ones.
  expect(keys).not.toEqual([]);
  // Comparing the filtered list instead of a boolean makes a failure print the unknown keys
  // themselves.
  expect(keys.filter((key) => !isCapability(key))).toEqual([]);
});

test('telemetry has a name for each queue, in the same order', () => {
  // Most queues are named as their route ends; these are the others.
  const namedOtherwise: Record<string, string> = {
    'Q-06': 'closable',
    'Q-10': 'to_ship',
    'Q-12': 'quality',
    'Q-13': 'to_produce',
    'Q-14': 'order_drafts',
    'Q-16': 'shortages',
    'Q-17': 'purchase_drafts',
    'Q-21': 'plan_approval',
    'Q-22': 'short_orders',
  };
  // A name from the table wins; otherwise it is what follows the last "=" of the link, so
  // "/list?queue=late" gives "late". Arrays are compared by position, so adding or moving a queue
  // has to be done in both lists.
  expect(UI_MFG_QUEUES).toEqual(
    manufacturingQueues.map(({ id, href }) => namedOtherwise[id] ?? href.split('=').at(-1)),
  );
});
