/*
 * Builds one trace that has every kind of row and compares the exported table with it, value by
 * value. The samples are chosen so that missing supplier names, items without a known code and an
 * empty decision each show up in a cell.
 */
import { expect, test } from 'vitest';
import { at, id, later, otherId, thirdId } from '../../testing/samples.ts';
import type { ManufacturingTraceEvent, ManufacturingTraceLot } from './lot-trace.ts';
import { manufacturingLotTraceExportRows } from './lot-trace-export.ts';

const suppliers = (...names: (string | null)[]) =>
  names.map((supplier_name) => ({ supplier_id: null, supplier_name, received_at: at }));

/**
 * Neither a null nor an empty supplier name may reach the export, so this lot's counterparty is
 * expected to be null, not an empty string.
 */
const lot: ManufacturingTraceLot = {
  item_id: id,
  item_code: 'JAM',
  item_name: { en: 'Jam' },
  item_kind: 'semifinished',
  unit: 'gram',
  code: 'L-1',
  produced_at: at,
  best_before: null,
  on_hand: 40,
  blocked: 0,
  in_warehouse: 40,
  holds: [],
  origin: 'production',
  suppliers: suppliers(null, ''),
};

const event: ManufacturingTraceEvent = {
  operation_id: id,
  at,
  action: 'quality',
  decision: 'release',
  item_id: id,
  code: 'L-1',
  quantity: null,
  reason_id: null,
  reason_code: 'checked',
  reason_name: null,
  reason_scope: null,
};

test('a trace is exported as its lot, sources, uses, shipments and events', () => {
  // The source and the use share one item_id but carry different item codes. The later entry wins
  // in the lookup, so the first shipment is expected under PLUM-2; thirdId belongs to no lot here
  // and stands in for its own code.
  const link = { ...lot, item_id: otherId, used_at: later, suppliers: suppliers('Orchard', null, 'Farm') };
  const shipment = { operation_id: id, shipped_at: later, code: 'L-3', quantity: 5, order_id: null, company_id: null };
  const rows = manufacturingLotTraceExportRows({
    lot,
    sources: [{ ...link, item_code: 'PLUM', code: 'L-0', origin: 'receipt', depth: 1, quantity: 70 }],
    uses: [{ ...link, item_code: 'PLUM-2', code: 'L-2', depth: 2, quantity: 10 }],
    shipments: [
      { ...shipment, item_id: otherId, country: 'RS', company_name: 'Grocer' },
      { ...shipment, item_id: thirdId, country: null, company_name: null },
    ],
    events: [event, { ...event, decision: '' }],
    truncated: true,
  });
  // Comparing bare values also fixes the order of the keys, and with it the order of the columns.
  // The use row has no counterparty although its link names suppliers.
  expect(rows.map(Object.values)).toEqual([
    ['lot', 0, 'JAM', 'L-1', at, 40, null, 'production'],
    ['source', 1, 'PLUM', 'L-0', later, 70, 'Orchard, Farm', 'receipt'],
    ['use', 2, 'PLUM-2', 'L-2', later, 10, null, 'production'],
    ['shipment', 0, 'PLUM-2', 'L-3', later, 5, 'Grocer', 'RS'],
    ['shipment', 0, thirdId, 'L-3', later, 5, null, null],
    ['event', 0, 'JAM', 'L-1', at, null, 'checked', 'quality:release'],
    ['event', 0, 'JAM', 'L-1', at, null, 'checked', 'quality'],
  ]);
});
