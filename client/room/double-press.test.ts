/*
 * Feeds made-up presses to `isSecondPress` and notes which count as doubles. The function
 * remembers the last press between calls, so the cases share that memory and their times must rise
 * from one to the next.
 */
import { expect, test } from 'vitest';
import { isSecondPress } from './double-press';

type Press = Parameters<typeof isSecondPress>[0];

const click = (timeStamp: number, pageY = 400): Press => ({ timeStamp, nativeEvent: { pageX: 320, pageY, detail: 1 } });
/**
 * `timeStamp` is the same for all touches: judged by it, the two 600 ms apart would pass for a
 * double.
 */
const touch = (timestamp: number): Press => ({ timeStamp: 9000, nativeEvent: { timestamp, pageX: 320, pageY: 400 } });
const key = (timeStamp: number): Press => ({ timeStamp, nativeEvent: { pageX: 0, pageY: 0, detail: 0 } });

test.each([
  ['the second click of a double click, with a hand that shakes', [click(1000), click(1399, 420)], [1]],
  ['no click on another button', [click(2000), click(2200, 444)], []],
  ['only every other of many quick clicks', [3000, 3300, 3600, 3900, 4200].map((time) => click(time)), [1, 3]],
  ['no touch that a busy phone hands on late', [touch(5000), touch(5600)], []],
  ['no key, which has no place', [key(6000), key(6100), { timeStamp: 6200 }, { timeStamp: 6300 }], []],
])('counts as a part of the press before: %s', (_, presses, second) =>
  expect(presses.flatMap((press, index) => (isSecondPress(press) ? [index] : []))).toEqual(second),
);

test('in a list whose rows move up, a quick press further down means nobody, and one further up somebody', () => {
  // The second is 56 units lower after 300 ms; the third comes 600 ms after the first, the fourth
  // lies higher.
  const presses = [click(10_000, 456), click(10_300, 512), click(10_600, 512), click(10_800, 400)];
  expect(presses.map((press) => isSecondPress(press, { rowsMoveUp: true }))).toEqual([false, true, false, false]);
});
