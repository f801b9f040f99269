/*
 * Checks the renumbering of packets with a clock set by hand, including where both counters wrap.
 */
import { expect, test } from 'vitest';
import { Renumbering } from './renumbering.ts';

test('packets of another source, or after a gap, follow the last one, by as much time as has passed', () => {
  let now = 0;
  const row = new Renumbering(48, () => now);
  expect(row.next({ ssrc: 1, sequenceNumber: 65_535, timestamp: 0xffff_ffff })).toEqual({
    sequenceNumber: 65_535,
    timestamp: 0xffff_ffff,
  });
  // 100 ms at 48 ticks are 4,800, which wraps past the highest timestamp to 4,799.
  now = 100;
  expect(row.next({ ssrc: 2, sequenceNumber: 900, timestamp: 5 })).toEqual({ sequenceNumber: 0, timestamp: 4_799 });
  expect(row.next({ ssrc: 2, sequenceNumber: 902, timestamp: 1_925 })).toEqual({ sequenceNumber: 2, timestamp: 6_719 });
  // No time has passed, so the least step of 1 ms counts: 6,719 + 48 = 6,767.
  row.closeGap();
  expect(row.next({ ssrc: 2, sequenceNumber: 40_000, timestamp: 9 })).toEqual({ sequenceNumber: 3, timestamp: 6_767 });
});
