/*
 * Checks that a busy session ignores further actions, and that a failure reaches the caller and
 * still frees the session.
 */
import { expect, test, vi } from 'vitest';
import { createBusySessions } from './busy-sessions';

test('a session takes no second tap until its action has ended, while others go on', async () => {
  const busy = createBusySessions();
  let fail = (_: Error) => {};
  const second = vi.fn(async () => {});
  // The action starts at once, so `fail` is already the promise's own `reject` here.
  const running = busy.run('a', () => new Promise((_, reject) => (fail = reject)));
  await busy.run('a', second);
  await busy.run('b', second);
  expect(second).toHaveBeenCalledTimes(1);
  expect(busy.get()).toEqual(['a']);

  fail(new Error('failed'));
  await expect(running).rejects.toThrow('failed');
  expect(busy.get()).toEqual([]);
});
