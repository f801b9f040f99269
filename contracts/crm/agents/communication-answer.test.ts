/*
 * Covers the way from an agent's reading of correspondence to proposals for the card: the input of
 * the store tool, the model's answer to a summary task, and the filter that turns raw facts into
 * facts with sources. The answer is read strictly, so a broken bound fails it as a whole, while
 * the filter drops bad facts one by one and counts them. `raw` gives a fact that passes, and the
 * cases change one thing or a few in it.
 */
import { describe, expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import {
  type CrmCommunicationFactOptions,
  type CrmCommunicationRawFact,
  crmCommunicationFactsFromRaw,
  parseCrmCommunicationSummaryReport,
  zCrmCommunicationMcpStoreInput,
} from './communication-answer.ts';

const raw = (change: Partial<CrmCommunicationRawFact> = {}) => ({
  target: 'city',
  value: 'Niš',
  quote: 'We are in Niš',
  message_ref: 'm1',
  ...change,
});

const session = {
  thread_key: '<1@acme>',
  started_at: at,
  ended_at: at,
  message_count: 1,
  inbound_count: 1,
  partner_addresses: ['ana@acme.example'],
  source_ref: 'INBOX, 2 March',
};
const call = { companyId: id, runId: id, channel: 'email', source: 'sales@us.example', processed_until: at, session };
testChanges('a call of the store tool', zCrmCommunicationMcpStoreInput, call, [
  [{ session: { ...session, source_url: 'message:%3C1@acme%3E' } }, []],
  [{ session: { ...session, source_url: 'java\nscript:alert(1)' } }, ['session.source_url: invalid_format']],
]);

describe('the answer to a summary task', () => {
  // Braces in closed thoughts must not count, or the second answer would begin and end at the
  // wrong ones. After a tag that never closes the object is still read. The unknown key `mood` is
  // left out, not refused.
  test.each([
    ['<think>{"summary":"no"}</think>Here it is: {"summary":" Agreed. "} Anything else?'],
    ['<THINK>\n{\n</Think>{"summary":"Agreed."}<think>}</think>'],
    ['<think>never closed {"summary":"Agreed.","mood":"fine"}'],
  ])('%j is read', (answer) =>
    expect(parseCrmCommunicationSummaryReport(answer)).toEqual({ empty: false, summary: 'Agreed.', facts: [] }),
  );

  test('needs no summary for an empty session', () =>
    expect(parseCrmCommunicationSummaryReport('{"empty":true}')).toEqual({ empty: true, summary: null, facts: [] }));

  // In "} {" the last closing brace stands before the first opening one, so there is nothing to
  // cut out. "{summary}" passes the checks of braces and nesting, and the JSON reader's own error
  // comes through. The last two rows are one above their bounds of 1200 characters and 60 facts.
  test.each([
    ['no object', 'Sorry.', 'crm_communication_answer_not_json'],
    ['braces the wrong way round', '} {', 'crm_communication_answer_not_json'],
    ['an object in its thoughts only', '<think>{"empty":true}</think>', 'crm_communication_answer_not_json'],
    ['bad JSON', '{summary}', SyntaxError],
    ['a blank summary', '{"summary":"  "}', 'crm_communication_summary_missing'],
    ['a long summary', JSON.stringify({ summary: 's'.repeat(1201) }), ZodError],
    ['61 facts', JSON.stringify({ summary: 's', facts: Array(61).fill(raw()) }), ZodError],
  ])('with %s fails', (_, answer, failure) =>
    expect(() => parseCrmCommunicationSummaryReport(answer)).toThrow(failure),
  );

  // These are 2.1 million characters of opening tags. A search that looked for the closing tag
  // anew from each of them would run over the rest of the text 300,000 times.
  test('is read at once after megabytes of thoughts that never close', () =>
    expect(parseCrmCommunicationSummaryReport(`${'<think>'.repeat(300_000)}{"empty":true}`).empty).toBe(true));
});

describe('raw facts', () => {
  // "outlets" is listed among the known fields although it is no identifier, so a fact that names
  // it cannot be dropped for being unknown, only for its form.
  const options: CrmCommunicationFactOptions = {
    targets: ['website', 'city', 'role', 'custom'],
    customFieldIds: [id, 'outlets'],
    roleKeys: ['chain'],
    // Refuses exactly one pair of message and quote, with single spaces. The case below writes
    // that quote with extra spaces, so it is dropped only if the filter collapses white space
    // before it asks.
    quoteStands: (quote, ref) => `${ref}: ${quote}` !== 'm9: We are in Niš',
  };
  const filter = (...facts: CrmCommunicationRawFact[]) => crmCommunicationFactsFromRaw(facts, options);

  // A field identifier counts for custom facts only, so the city loses its own. "High" with a
  // capital is not "high" and becomes "medium".
  test('become proposals with their message as the source', () => {
    const source = { kind: 'message', url: null, title: null, quote: 'We are in Niš', ref: 'm1' };
    expect(
      filter(
        raw({ value: ' Niš ', field_id: id, confidence: 'High', quote: ' We are\n in Niš', message_ref: ' m1 ' }),
        raw({ target: 'custom', field_id: id, value: '12', confidence: 'high' }),
        raw({ target: 'role', value: 'chain' }),
      ),
    ).toEqual({
      facts: [
        { target: 'city', fieldId: null, value: 'Niš', confidence: 'medium', sources: [source] },
        { target: 'custom', fieldId: id, value: '12', confidence: 'high', sources: [source] },
        { target: 'role', fieldId: null, value: 'chain', confidence: 'medium', sources: [source] },
      ],
      dropped: 0,
    });
  });

  test.each([
    ['a target outside the settings', { target: 'brand' }],
    ['an unknown custom field', { target: 'custom', field_id: otherId }],
    ['a custom field that is no identifier', { target: 'custom', field_id: 'outlets' }],
    ['an unknown role', { target: 'role', value: 'importer' }],
    ['an unusable value', { target: 'website', value: 'none' }],
    ['a blank quote', { quote: ' ' }],
    ['a long quote', { quote: 'q'.repeat(1001) }],
    ['no reference', { message_ref: '' }],
    ['a quote that its message lacks', { quote: 'We  are in Niš ', message_ref: 'm9' }],
  ])('with %s are dropped, and add no source either', (_, change) => {
    // A changed quote or reference leaves the claim equal to that of the first fact. Were such a
    // fact taken as a repeat, it would not be counted as dropped, and m9 would appear among the
    // sources.
    expect(filter(raw(), raw(change))).toEqual({ ...filter(raw()), dropped: 1 });
  });

  test('that say the same are one fact, as it came first, with one source for each of ten messages', () => {
    const site = (value: string, ref: string) => raw({ target: 'website', value, message_ref: ref });
    // Message "a" comes three times with the first fact and gives one source. The eleven different
    // messages exceed the ten places, so "k" is left out, yet it still counts as a repeat: 13
    // facts - 1 accepted - 12 repeats = 0 dropped.
    const refs = [...'aabcdefghijk'];
    const repeats = refs.map((ref) => ({ ...site('acme.example', ref), confidence: 'high' }));
    const { facts, dropped } = filter(site('http://www.acme.example/', 'a'), ...repeats);
    expect(facts).toMatchObject([{ value: 'http://www.acme.example', confidence: 'medium' }]);
    expect([facts[0]?.sources.map(({ ref }) => ref).join(''), dropped]).toEqual(['abcdefghij', 0]);
  });

  // The key is looked up before the limit is tested, so "city 0" still finds "City 0" when all
  // sixty places are taken. Only the 61st city is lost: 62 - 60 - 1 = 1.
  test('beyond sixty are dropped, but repeats still add their sources', () => {
    const cities = Array.from({ length: 61 }, (_, at) => raw({ value: `City ${at}` }));
    const { facts, dropped } = filter(...cities, raw({ value: 'city 0', message_ref: 'm2' }));
    expect([facts.length, facts[0]?.sources.length, dropped]).toEqual([60, 2, 1]);
  });
});
