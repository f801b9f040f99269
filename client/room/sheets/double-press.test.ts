import { expect, test } from 'vitest';
import { isSecondPress } from './double-press';

test('every press within 400 ms of the last counts as part of the same', () => {
  const clicks = [1000, 1399, 1798, 2198].map((timeStamp) => isSecondPress({ timeStamp, nativeEvent: {} }));
  expect(clicks).toEqual([false, true, true, false]);
  // A busy phone hands on at once what was pressed one after the other.
  const touches = [5000, 5600].map((timestamp) => isSecondPress({ timeStamp: 9000, nativeEvent: { timestamp } }));
  expect(touches).toEqual([false, false]);
});
