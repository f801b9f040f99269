/*
 * Drives the scanner with fake timers and watches what reaches the callback. A code that leads to
 * a meeting keeps it locked until a reset, while one that leads nowhere locks it for 1500 ms.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeApp } from '../testing/fake-app';
import { createQrScan } from './qr-scan';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a code that leads to a meeting is handed on once, however many frames show it', () => {
  const onScanned = vi.fn();
  const scan = createQrScan(fakeApp(), onScanned);
  for (const raw of ['https://tallora.example/m/K7M-9P2', 'https://tallora.example/m/K7M-9P2', 'x4h-8tq']) {
    scan.handleBarcodeScanned(raw);
  }
  expect(onScanned.mock.calls).toEqual([
    [{ raw: 'https://tallora.example/m/K7M-9P2', parsed: { kind: 'meeting', codeOrSlug: 'k7m-9p2' } }],
  ]);
});

test('another code is refused for a moment, unless the scanner is opened anew', () => {
  const onScanned = vi.fn();
  const scan = createQrScan(fakeApp(), onScanned);
  scan.handleBarcodeScanned('https://elsewhere.example/menu');
  vi.advanceTimersByTime(1499);
  scan.handleBarcodeScanned('k7m-9p2');
  expect(scan.get()).toBe(true);
  expect(onScanned).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(scan.get()).toBe(false);
  scan.handleBarcodeScanned('https://elsewhere.example/menu');
  // The second menu code has locked the scanner again and no time passes after it, so only this
  // reset lets the meeting code through.
  scan.reset();
  scan.handleBarcodeScanned('k7m-9p2');
  expect(onScanned).toHaveBeenCalledTimes(1);
});
