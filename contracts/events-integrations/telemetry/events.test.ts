/*
 * Pins down what telemetry takes as a UI event: first one event, then a batch, then the reason of
 * a failed command. The cases lay a small change over a valid sample, so the issues they expect
 * come from that change alone. Both batch parsers get the same input, which shows where the
 * phone's rules are narrower.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { parseMobileUiEventBatch, parseUiEventBatch } from './batches.ts';
import { zUiEvent } from './events.ts';
import { uiMfgCommandReason } from './manufacturing-names.ts';

const envelope = { device: 'phone', session_id: id, occurred_at: at };
const finance = { ...envelope, name: 'ui.fin.load_failed', section: 'finance', tab: 'bills' };
const retry = { ...envelope, name: 'ui.msg.tap_retry', section: 'dock', props: { screen: 'tabs', client: 'ios' } };
/**
 * Has no envelope and no section. Spread over `retry`, it takes the section "dock" and so stays
 * within the messenger's scope.
 */
const call = { name: 'ui.call.outcome_shown', props: { outcome: 'busy', media: 'audio', client: 'web' } };

const outOfScope = 'section: messenger scope';
// A malformed section such as "Dock" still reaches the scope check, so both issues appear. An
// unknown name stops the parse before that check, which needs the name to look up `uiEventProps`,
// so the wrong section beside it goes unreported.
testChanges('a messenger event', zUiEvent, retry, [
  [{ section: 'messages', app_version: '1.20.300.4000' }, []],
  [{ section: 'chat' }, [outOfScope]],
  [{ tab: 'chats' }, [outOfScope]],
  [{ ...call, section: 'chat', tab: 'calls' }, [outOfScope]],
  [{ section: 'Dock' }, ['section: invalid_format', outOfScope]],
  [{ name: 'ui.msg.unknown', section: 'chat' }, ['name: invalid_value']],
  [{ app_version: '1.2.3.4.5' }, ['app_version: invalid_format']],
  [{ app_version: '1.20000' }, ['app_version: invalid_format']],
]);

test('all that is wrong with the properties is one issue, which stands before that of the scope', () => {
  // The inner Zod error's message is JSON over several lines, hence the `s` flag, which lets `.`
  // cross line breaks.
  expect(issuesOf(zUiEvent, { ...retry, section: 'chat', props: {} })).toEqual([
    expect.stringMatching(/^props: .*screen.*client/s),
    outOfScope,
  ]);
  expect(issuesOf(zUiEvent, { ...finance, props: { seconds: 3 } })).toEqual([
    expect.stringMatching(/^props: .*seconds/s),
  ]);
});

test('a batch keeps its good events in order and counts the others; from a phone only the messenger’s are good', () => {
  // Null, the extra `user_id` and the nested array fail in both parsers, which makes 3 rejected.
  // The phone's parser also drops `finance`, which makes 4.
  const batch = { events: [finance, null, retry, { ...retry, user_id: id }, [retry], { ...retry, ...call }] };
  const ofMessenger = [retry, { ...retry, ...call }];
  expect(parseUiEventBatch(batch)).toEqual({ events: [{ ...finance, props: {} }, ...ofMessenger], rejected: 3 });
  expect(parseMobileUiEventBatch(batch)).toEqual({ events: ofMessenger, rejected: 4 });
});

test.each([
  ['web', parseUiEventBatch, 50],
  ['mobile', parseMobileUiEventBatch, 20],
])('a %s batch is refused as a whole only for its envelope', (_, parse, most) => {
  const retries = (count: number) => Array(count).fill(retry);
  expect(parse({ events: retries(most) })?.events).toHaveLength(most);
  // A batch with nothing good in it still gives a result with an empty list; null is kept for a
  // bad envelope.
  expect(parse({ events: [1] })).toEqual({ events: [], rejected: 1 });
  for (const batch of [null, [retry], {}, { events: [] }, { events: retries(most + 1) }, { events: [retry], more: 1 }])
    expect(parse(batch)).toBeNull();
});

// A browser's own error text is no known reason, and neither is undefined, so both fall back to
// "unavailable".
test.each([
  ['insufficient_stock', 'insufficient_stock'],
  ['unsent', 'unsent'],
  ['Failed to fetch', 'unavailable'],
  [undefined, 'unavailable'],
])('a command that failed for %j is reported as %j', (reason, reported) =>
  expect(uiMfgCommandReason(reason)).toBe(reported),
);
