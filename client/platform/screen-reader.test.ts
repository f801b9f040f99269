/*
 * Runs the phone's module on fake timers and notes focus requests and news in one list, texts as
 * objects and news as strings, so that one comparison shows order and omissions alike.
 */
import type { HostInstance } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { announce, coverPage, readFrom } from './screen-reader';

const heard = vi.hoisted((): unknown[] => []);

vi.mock('react-native', () => ({
  AccessibilityInfo: {
    announceForAccessibilityWithOptions: (news: string) => heard.push(news),
    sendAccessibilityEvent: (text: unknown) => heard.push(text),
  },
}));

type Measured = Parameters<HostInstance['measure']>[0];

/** Text that isn't displayed has no width. */
function text(width = 100) {
  const shown = { width, measure: (tell: Measured) => tell(0, 0, shown.width, 20, 0, 0) };
  return shown as typeof shown & HostInstance;
}

beforeEach(() => {
  vi.useFakeTimers();
  heard.length = 0;
  return async () => {
    // The module's `arrival` outlives a test: left pending, it would hold back whatever a later
    // test announces.
    await vi.runAllTimersAsync();
    vi.useRealTimers();
  };
});

test('a phone is led to a new text once it has that, and news that comes sooner is said after it, in its order', async () => {
  const title = text();
  readFrom(title);
  // Half of the 1000 ms after which the focus is requested; news waits until 2000.
  await vi.advanceTimersByTimeAsync(500);
  expect(heard).toEqual([]);
  announce('Could not join');
  announce('Check your connection');
  await vi.runAllTimersAsync();
  expect(heard).toEqual([title, 'Could not join', 'Check your connection']);
});

test('nobody is led to a text that something else has taken the place of', async () => {
  const [link, title] = [text(), text()];
  readFrom(link);
  readFrom(title);
  await vi.runAllTimersAsync();
  expect(heard).toEqual([title]);

  readFrom(title);
  coverPage();
  await vi.runAllTimersAsync();
  readFrom(title);
  // Folded away before the request measures it at 1000 ms, so no focus follows.
  title.width = 0;
  await vi.runAllTimersAsync();
  expect(heard).toEqual([title]);
});
