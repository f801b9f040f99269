/*
 * Guards the command registry as a whole and then the payloads whose rules are easiest to break.
 * The first tests hold for all entries or for the lists of actions kept elsewhere, the later ones
 * check single actions, and the last one checks who may send what.
 */
import { expect, expectTypeOf, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import type { manufacturingCommandAccountingKinds } from '../accounting/write-policy.ts';
import type { ManufacturingPurchaseHistoryAction } from '../purchasing/history.ts';
import type { ManufacturingTraceEventAction } from '../stock/lot-trace.ts';
import type { ManufacturingTerminalAction } from './channels.ts';
import { type ManufacturingCommandAction, manufacturingCommandAllowed, manufacturingCommands } from './registry.ts';

test('every entry stands under its own action, takes a channel last and refuses what it doesn’t declare', () => {
  for (const [key, { action, payload }] of Object.entries(manufacturingCommands)) {
    expect(action).toBe(key);
    // Looks at the order of the keys, so a field added after `channel` fails here.
    expect(Object.keys(payload.shape).at(-1), key).toBe('channel');
    // An empty payload otherwise may lack required fields too, so the check looks for this issue
    // among the others. It also shows that no payload takes a `tenant_id`.
    expect(issuesOf(payload, { tenant_id: id }), key).toContain('unrecognized_keys');
  }
});

// Settled by the type checker: an action renamed in the registry but not in one of these lists
// fails the type check, not the run.
test('the lists that name actions without knowing the registry name only its actions', () => {
  expectTypeOf<
    | ManufacturingTerminalAction
    | ManufacturingTraceEventAction
    | ManufacturingPurchaseHistoryAction
    | keyof typeof manufacturingCommandAccountingKinds
  >().toExtend<ManufacturingCommandAction>();
});

/**
 * Leaves out fields such as `tail_policy` and `customer_reference`; the test of absent fields
 * below depends on that.
 */
const order = {
  company_id: null,
  country: 'RS',
  period: '2026-03',
  kind: 'ordinary',
  desired_at: null,
  exception_reason: null,
  lines: [{ item_id: id, quantity: 1 }],
};

testChanges('an order to save', manufacturingCommands.save_order.payload, order, [
  [{ shipment_id: id }, ['unrecognized_keys']],
]);

test('what is absent in a command stays absent, though its record has a default for it', () => {
  const item = {
    code: 'JAM',
    name: { en: 'Jam' },
    kind: 'finished',
    unit: 'unit',
    grams_per_unit: null,
    units_per_case: null,
    cases_per_pallet: null,
    nominal_cook_grams: null,
  };
  // `toStrictEqual` tells a missing key from one that holds undefined, which `toEqual` would let
  // pass.
  expect(manufacturingCommands.save_item.payload.parse(item)).toStrictEqual(item);
  expect(manufacturingCommands.save_order.payload.parse(order)).toStrictEqual(order);
});

// Revision 0 and a null first day are both accepted, while a note of three spaces is not.
testChanges(
  'a recipe’s new first day',
  manufacturingCommands.set_recipe_effective_from.payload,
  { recipe_id: id, expected_metadata_revision: 0, effective_from: null, note: { locale: 'en', original: 'Audit' } },
  [[{ note: { locale: 'en', original: '   ' } }, ['note: custom']]],
);

const halfAPair = ['Both original comparison versions are required'];

// The two versions are optional together: neither or both pass, one alone is refused.
for (const action of ['confirm_pair', 'reject_pair'] as const)
  testChanges(action, manufacturingCommands[action].payload, { link_id: id }, [
    [{ expected_document_version: 'v1', expected_link_version: at }, []],
    [{ expected_document_version: 'v1' }, halfAPair],
    [{ expected_link_version: at }, halfAPair],
  ]);

const notWholeStock = ['Opening count requires full platform scope'];

// A count that is initial or comes from the accounting snapshot has to cover the whole stock, so
// naming items or a kind is refused. An initial count can't come from a discrepancy either. Other
// counts may be narrowed.
testChanges('a new count', manufacturingCommands.count_open.payload, { source: 'recount' }, [
  [{ initial: true }, []],
  [{ initial: false, item_ids: [id] }, []],
  [{ source: 'discrepancy', item_kind: 'material' }, []],
  [{ source: 'accounting_snapshot' }, []],
  [{ initial: true, source: 'discrepancy' }, notWholeStock],
  [{ initial: true, item_kind: 'material' }, notWholeStock],
  [{ source: 'accounting_snapshot', item_ids: [id] }, notWholeStock],
]);

// The predicate grants a single capability, so the answer depends on what each action asks for.
// `constructor` is inherited by plain objects, and the lookup has to answer false for it instead
// of taking it for an entry.
test.each([
  ['ship_order', true],
  ['accept', false],
  ['constructor', false],
])('whether somebody who only ships may send %s: %s', (action, isAllowed) =>
  expect(manufacturingCommandAllowed(action, (capability) => capability === 'manufacturing.ship')).toBe(isAllowed),
);
