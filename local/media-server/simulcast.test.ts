/*
 * Feeds hand-made VP8 packets to the layer choice under a clock that moves only by hand, so the
 * switch up and the fallback are checked without waiting.
 */
import { expect, test } from 'vitest';
import { RtpHeader, RtpPacket } from 'werift';
import { LargestLayer } from './simulcast.ts';

/** The beginning of a VP8 frame: a whole picture has its last bit at 0. */
const packet = (isKeyFrame: boolean) =>
  new RtpPacket(new RtpHeader({ ssrc: 7 }), Buffer.from([0x10, isKeyFrame ? 0x00 : 0x01, 0, 0]));

test('the largest size is passed on from its first whole picture, and a smaller one once it ends', () => {
  let now = 1_000;
  const requests: number[] = [];
  const layer = new LargestLayer(
    ['q', 'h'],
    (ssrc) => requests.push(ssrc),
    () => now,
  );
  expect(layer.passes('q', packet(true))).toBe(true);
  expect(layer.passes('h', packet(false))).toBe(false);
  expect(requests).toEqual([7]);
  expect(layer.passes('q', packet(false))).toBe(true);
  expect(layer.passes('h', packet(true))).toBe(true);
  expect(layer.passes('q', packet(true))).toBe(false);
  // At 1,600 the last packet of 'h' is 600 ms old, past the 500 ms of silence after which 'q' may
  // return.
  now += 600;
  expect(layer.passes('q', packet(true))).toBe(true);
});
