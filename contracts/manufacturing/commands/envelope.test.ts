/*
 * Checks the command envelope as a caller meets it: which issues a bad command gives, under which
 * path, and what is handed back for a good one. The tables start from a valid command and override
 * parts of it. The last test is about types, so most of what it states is settled by the type
 * checker and not at run time.
 */
import { expect, expectTypeOf, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { type ManufacturingCommand, zManufacturingCommand } from './envelope.ts';
import type { ManufacturingCommandPayload } from './registry.ts';

// The name `constructor` exists on every plain object, so it has to fail against the list of
// actions before the registry is looked up by it. A `request_id` of the wrong type keeps the
// payload from being checked, while a malformed text doesn't, which is why that row has two
// issues.
testChanges(
  'a command',
  zManufacturingCommand,
  { request_id: id, action: 'confirm_order', payload: { order_id: id } },
  [
    [{ payload: { order_id: id, channel: 'nimbrel' } }, []],
    [{ payload: { order_id: id, channel: 'mail' } }, ['payload.channel: invalid_value']],
    [{ payload: { order_id: id, force: true } }, ['payload: unrecognized_keys']],
    [{ payload: undefined }, ['payload: invalid_type']],
    [{ action: 'constructor', payload: undefined }, ['action: invalid_value']],
    [{ request_id: 1, payload: {} }, ['request_id: invalid_type']],
    [{ request_id: 'first', payload: {} }, ['request_id: invalid_format', 'payload.order_id: invalid_type']],
    [{ force: true, payload: {} }, ['unrecognized_keys', 'payload.order_id: invalid_type']],
    [
      { action: 'count_open', payload: { initial: true, source: 'discrepancy' } },
      ['payload: Opening count requires full platform scope'],
    ],
  ],
);

const received = { lot_id: id, quantity: 10, quality_confirmed: true };
const problem_note = { locale: 'en', original: 'Wet boxes' };
const tooMuch = 'payload.problem_quantity: Problem quantity exceeds received quantity';
const unexplained = 'payload.problem_note: Problem reason is required';

// The problem quantity may equal the received 10 but not exceed it, and anything above 0 needs a
// note. With 11 both rules report. A received quantity of 0 fails the payload's own schema, so the
// rules that compare fields stay silent.
testChanges('an acceptance', zManufacturingCommand, { request_id: id, action: 'accept', payload: received }, [
  [{ payload: { problem_quantity: 0, ...received } }, []],
  [{ payload: { problem_quantity: 10, problem_note, ...received } }, []],
  [{ payload: { problem_quantity: 1, ...received } }, [unexplained]],
  [{ payload: { problem_quantity: 11, ...received } }, [tooMuch, unexplained]],
  [{ payload: { problem_quantity: 11, ...received, quantity: 0 } }, ['payload.quantity: too_small']],
]);

test('the payload is handed on as it came, without its defaults', () => {
  const payload = { source: 'recount' };
  // `toBe` asks for the same object, so even an equal copy would fail.
  expect(zManufacturingCommand.parse({ request_id: id, action: 'count_open', payload }).payload).toBe(payload);
  expect(payload).toEqual({ source: 'recount' });
});

test('a command that is narrowed by its action has that action’s payload', () => {
  const command = zManufacturingCommand.parse({ request_id: id, action: 'confirm_order', payload: { order_id: id } });
  if (command.action === 'confirm_order')
    expectTypeOf(command.payload).toEqualTypeOf<{ order_id: string; channel?: 'portal' | 'nimbrel' | 'terminal' }>();
  // This branch doesn't run for the command above; it is here for the type checker, which narrows
  // the payload by the action.
  if (command.action === 'write_off') expectTypeOf(command.payload.note?.original).toEqualTypeOf<string | undefined>();
  // A default is promised only once the payload has been read with its own schema.
  expectTypeOf<ManufacturingCommand<'count_open'>['payload']['blind']>().toEqualTypeOf<boolean | undefined>();
  expectTypeOf<ManufacturingCommandPayload<'count_open'>['blind']>().toEqualTypeOf<boolean>();
});
