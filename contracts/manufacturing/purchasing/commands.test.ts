/*
 * Checks where a receipt may carry both a best-before date and a production time: an unplanned
 * line may not, a planned receipt may.
 */
import * as z from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { manufacturingPurchasingCommandPayloads as payloads } from './commands.ts';

const line = { item_id: id, quantity: 1 };
const bothDates = { best_before: '2026-09-01', produced_at: at };

// A line with neither date passes, so the only issue is at index 1.
testChanges(
  'an unplanned receipt',
  z.object(payloads.receive_unplanned),
  {
    supplier_id: id,
    reason: 'urgent',
    lines: [
      { ...line, best_before: '2026-09-01' },
      { ...line, produced_at: at },
    ],
  },
  [[{ lines: [line, { ...line, ...bothDates }] }, ['lines.1.best_before: Best before or produced on']]],
);

testChanges('a planned receipt', z.object(payloads.receive_purchase), { line_id: id, quantity: 1 }, [[bothDates, []]]);
