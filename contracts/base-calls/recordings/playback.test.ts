import { expect, test } from 'vitest';
import { computeRecordingSilenceRanges, formatRecordingTimestamp } from './playback.ts';

test.each([
  [65_000, undefined, '01:05'],
  [59_999, {}, '00:59'],
  [3_725_000, {}, '1:02:05'],
  [65.9, { unit: 's' as const }, '01:05'],
  [65_000, { approximate: true }, '~01:05'],
  [-5000, {}, '00:00'],
  [Number.NaN, { approximate: true }, '00:00'],
  [null, {}, '00:00'],
])('%s with %j is shown as %s', (value, options, shown) =>
  expect(formatRecordingTimestamp(value, options)).toBe(shown),
);

const speech = (...spans: [number, number][]) => spans.map(([start_ms, end_ms]) => ({ start_ms, end_ms }));

test.each([
  [
    'two pauses',
    speech([5000, 6000], [0, 1000], [1100, 2000]),
    10_000,
    undefined,
    [
      [2000, 4820],
      [6000, 9820],
    ],
  ],
  ['a pause before the first word', speech([1800, 2000]), 2000, undefined, [[0, 1620]]],
  ['a pause that is too short', speech([1000, 2000]), 2000, undefined, []],
  ['a pause that would leave too short a jump', speech([0, 1000], [1700, 2000]), null, 700, []],
  ['speech within longer speech', speech([0, 9000], [1000, 2000]), 10_000, undefined, []],
  ['nothing at the end while the duration is unknown', speech([0, 1000]), Number.NaN, undefined, []],
  ['no speech at all', [], 10_000, undefined, []],
])('skips %s', (_, utterances, duration, minGap, ranges) => {
  const silence = computeRecordingSilenceRanges(utterances, duration, minGap);
  expect(silence.ranges.map(({ startMs, endMs }) => [startMs, endMs])).toEqual(ranges);
  expect(silence.totalSavedMs).toBe(silence.ranges.reduce((sum, { startMs, endMs }) => sum + endMs - startMs, 0));
});
