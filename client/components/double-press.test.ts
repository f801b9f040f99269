/*
 * Feeds made-up presses to `takePress` and checks which of them it refuses. The module remembers
 * the last press that counted, so the cases share that memory and depend on their order. Times and
 * places are chosen so that the first press of a case counts, despite what the case before left
 * behind.
 */
import { expect, test } from 'vitest';
import { type QuickPresses, takePress } from './double-press';

type Press = Parameters<typeof takePress>[0];

const mouse = (timeStamp: number, detail: number, pageY = 400): Press => ({
  timeStamp,
  nativeEvent: { pageX: 320, pageY, detail, pointerType: 'mouse' },
});
const tap = (timeStamp: number, pageY = 400): Press => ({
  timeStamp,
  nativeEvent: { pageX: 320, pageY, detail: 1, pointerType: 'touch' },
});
/**
 * Both touches carry the same `timeStamp`, so the pause between them can only come from
 * `timestamp`: 5800 - 5200 = 600 ms instead of 0.
 */
const touch = (timestamp: number): Press => ({ timeStamp: 9000, nativeEvent: { timestamp, pageX: 320, pageY: 400 } });
const key = (timeStamp: number): Press => ({ timeStamp, nativeEvent: { pageX: 0, pageY: 0, detail: 0 } });

// Collects the indexes of the refused presses. Of the many quick taps, 3800 is refused against
// 3500, but 4100 counts: it is measured from 3500 too, the last that counted.
test.each([
  ['the second click of a double click', [mouse(1000, 1), mouse(1399, 2)], [1]],
  ['the second click of a hand that shakes', [mouse(10_000, 1), mouse(10_200, 1, 403)], [1]],
  ['no click of a mouse that has moved on to the next button', [mouse(1600, 1), mouse(1800, 1, 420)], []],
  ['no click of a program that presses for somebody', [mouse(10_700, 1), mouse(10_900, 1)], []],
  ['the second of two taps, with a finger that shakes', [tap(2200), tap(2400, 420)], [1]],
  ['no tap on another button', [tap(2800), tap(2999, 444)], []],
  ['only every other of many quick taps', [3500, 3800, 4100, 4400, 4700].map((time) => tap(time)), [1, 3]],
  ['no touch that a busy phone hands on late', [touch(5200), touch(5800)], []],
  ['no key, which has no place', [key(6300), key(6400), { timeStamp: 6500 }, { timeStamp: 6600 }], []],
])('counts as a part of the press before: %s', (_, presses, second) =>
  expect(presses.flatMap((press, index) => (takePress(press) ? [] : [index]))).toEqual(second),
);

// In the case with rows, 512 is refused because it exceeds 456 - 44 = 412, while 400 does not and
// counts.
test.each<[string, [Press, QuickPresses?][], boolean[]]>([
  [
    'the microphone and the emojis count each press, but none that began elsewhere',
    [[tap(7000)], [tap(7100), 'each'], [tap(7500), 'each'], [tap(7600), 'each'], [tap(7700)]],
    [true, false, true, true, false],
  ],
  [
    'where rows move up, a quick press further down means nobody, one further up or after another button somebody',
    [[mouse(8000, 1, 100)], [mouse(8200, 1, 456), 'rows'], [mouse(8500, 1, 512), 'rows'], [mouse(8590, 1), 'rows']],
    [true, true, false, true],
  ],
])('%s', (_, presses, counts) => expect(presses.map(([press, on]) => takePress(press, on))).toEqual(counts));
