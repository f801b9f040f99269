/*
 * Checks which batches of survey texts, bulk bodies and policies the schemas accept, and which
 * issues the others raise. Requests and responses are built from one valid header, and each table
 * row replaces some fields of a valid sample and lists the issues expected in order. The size
 * cases use Cyrillic letters of two bytes each, so that limits in bytes are met well before those
 * in characters. The bulk cases put two batches side by side, and change the second to break what
 * they must share or keep apart.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { hash, id, otherId } from '../../testing/samples.ts';
import {
  zTranslateItemsBulkRequest,
  zTranslateItemsBulkResponse,
  zTranslateItemsRequest,
  zTranslateItemsResponse,
  zTranslationItemsPolicy,
} from './survey-items.ts';

const header = {
  request_id: id,
  source_locale: 'en',
  target_locale: 'sr-Latn',
  profile: 'survey_neutral_v1',
  mode: 'faithful',
  source_fingerprint: hash,
};
const item = (id: string, text = 'Why?') => ({ id, text, kind: 'question' });
const result = (id: string, text = 'Zašto?') => ({ id, text, qa_state: 'ready', notes: [] });
const request = { ...header, context: { research_context: '', questions: [] }, items: [item('a')] };
const response = { ...header, items: [result('a')], cost_usd: null };

/** So many items of 40,000 bytes each. */
const large = <Item>(build: (id: string, text: string) => Item, count: number, prefix = '') =>
  Array.from({ length: count }, (_, at) => build(`${prefix}${at}`, 'я'.repeat(20_000)));

/** Five batches that each keep their own byte limit, and together pass that of a locale. */
const largeBatches = <Item>(batch: object, build: (id: string, text: string) => Item) =>
  [...'01234'].map((digit) => ({ ...batch, request_id: digit + id.slice(1), items: large(build, 6, digit) }));

testChanges('a request', zTranslateItemsRequest, request, [
  [{ target_locale: 'en-GB' }, []],
  [{ target_locale: 'sr_Latn' }, ['target_locale: invalid_format']],
  [{ items: [item('a', ' \n')] }, ['items.0.text: custom']],
  [{ items: [item('a'), item('a')], target_locale: 'en' }, ['Duplicate translation item', 'Target equals source']],
]);

// The six large items and "z" hold 260,000 bytes of text, and a seventh large one would pass
// 262,144. The rest is filled by "x", which takes one byte in JSON, so the padding meets the limit
// exactly.
test('a request may fill its byte limit to the last byte', () => {
  const padded = (padding: number) => ({
    ...request,
    items: [...large(item, 6), item('z', 'я'.repeat(10_000)), item('pad', 'x'.repeat(padding))],
  });
  // Measured with an empty pad. That item would itself be refused as blank, but here it is only
  // counted, never parsed.
  const room = 262_144 - Buffer.byteLength(JSON.stringify(padded(0)));
  expect(issuesOf(zTranslateItemsRequest, padded(room))).toEqual([]);
  expect(issuesOf(zTranslateItemsRequest, padded(room + 1))).toEqual(['Translation request exceeds byte limit']);
});

// Seven items of 40,000 bytes make 280,000, above the 262,144 of one batch.
testChanges('a response', zTranslateItemsResponse, response, [
  [{ items: [result('a'), result('a')], target_locale: 'en' }, ['Duplicate translation item', 'Target equals source']],
  [{ items: large(result, 7) }, ['Translation response exceeds byte limit']],
]);

/**
 * A new request id and a new item id, so that the unchanged pair of batches is valid.
 */
const nextRequest = { ...request, request_id: otherId, items: [item('b')] };
const requests = (change: object) => ({ batches: [request, { ...nextRequest, ...change }] });
const mixed = 'Mixed translation snapshots';

// The context with its keys in another order still counts as the same. A changed mode and a
// changed context are two findings, hence "mixed" twice. The large batches hold 240,000 bytes of
// text each, within their own limit, but 1,200,000 together.
testChanges('a bulk request', zTranslateItemsBulkRequest, { model: 'maker/model', ...requests({}) }, [
  [{ batches: [] }, ['batches: too_small']],
  [requests({ context: { questions: [], research_context: '' } }), []],
  [requests({ mode: 'natural_localization', context: { research_context: 'Tea', questions: [] } }), [mixed, mixed]],
  [
    requests({ request_id: id, source_fingerprint: 'b'.repeat(64), items: [item('a')] }),
    ['Duplicate batch', mixed, 'Duplicate locale item'],
  ],
  [requests({ items: [item('b'), item('b')] }), ['batches.1: Duplicate translation item', 'Duplicate locale item']],
  [{ batches: largeBatches(request, item) }, ['Translation locale exceeds byte limit']],
]);

const nextResponse = { ...response, request_id: otherId, items: [result('b')] };
const responses = (change: object) => ({ batches: [response, { ...nextResponse, ...change }] });

// Unlike the bulk request, the response has one message for all its mismatches, so two changed
// fields still give one issue.
testChanges('a bulk response', zTranslateItemsBulkResponse, responses({}), [
  [responses({ request_id: id }), ['Mixed or duplicate translation response']],
  [responses({ items: [result('a')] }), ['Mixed or duplicate translation response']],
  [responses({ target_locale: 'de', mode: 'natural_localization' }), ['Mixed or duplicate translation response']],
  [{ batches: largeBatches(response, result) }, ['Translation response exceeds locale byte limit']],
]);

// The two timeouts are equal, which is allowed; one millisecond more for the call is not. Several
// other values sit on their lowest bound.
testChanges(
  'a policy',
  zTranslationItemsPolicy,
  {
    enabled: true,
    model: 'maker/model',
    input_microusd_per_token: 0.5,
    output_microusd_per_token: 2,
    max_input_bytes: 1024,
    max_output_tokens: 128,
    max_output_bytes: 256,
    max_items_per_batch: 1,
    max_total_microusd: 1,
    per_call_timeout_ms: 60_000,
    total_timeout_ms: 60_000,
  },
  [[{ per_call_timeout_ms: 60_001 }, ['Call timeout exceeds locale timeout']]],
);
