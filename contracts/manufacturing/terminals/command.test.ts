/*
 * Checks what a terminal's command must hold, both when it is parsed and in its static type.
 */
import { expect, expectTypeOf, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zManufacturingTerminalCommand } from './command.ts';

const tap = { request_id: id, action: 'tap', payload: { job_id: id, quantity: 2 }, person_id: id };

// An unknown action raises one issue, with none for the missing payload, while a bad `person_id`
// doesn't keep the payload's own issues from being told.
testChanges('a tap from a terminal', zManufacturingTerminalCommand, tap, [
  [{ action: 'accept', payload: undefined }, ['action: invalid_value']],
  [{ payload: { job_id: id, quantity: 0 } }, ['payload.quantity: too_small']],
  [{ payload: undefined }, ['payload: invalid_type']],
  [{ person_id: 'nobody', payload: {} }, ['person_id: invalid_format', 'payload.job_id: invalid_type']],
  [{ terminal_id: id, payload: { job_id: id, more: 1 } }, ['unrecognized_keys', 'payload: unrecognized_keys']],
]);

test('a terminal’s command that is narrowed by its action has that action’s payload', () => {
  const command = zManufacturingTerminalCommand.parse(tap);
  expect(command).toEqual(tap);
  // The type checker proves this, not the running test; the `if` is there to narrow the union.
  if (command.action === 'tap') expectTypeOf(command.payload.quantity).toEqualTypeOf<number | undefined>();
});
