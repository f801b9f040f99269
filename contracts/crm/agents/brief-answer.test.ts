/*
 * Runs answers of the research agent through the lenient reader `parseCrmBriefAgentReport`, and a
 * few reports through the strict `crmBriefReportFromRaw`. Most cases go through `read`, which
 * wraps a change to a small valid answer in thoughts and a code fence, parses it and holds the
 * brief against the store's schema. The expected numbers follow from the order of the cuts: raw
 * lists are cut first, then unusable facts and repeats fall out, then the total is bounded.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { issuesOf } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zCrmBriefStoreInput } from '../card-facts/brief.ts';
import { crmBriefReportFromRaw, parseCrmBriefAgentReport } from './brief-answer.ts';

const choices = { customFieldIds: [id], roleKeys: ['chain'] };
const url = 'https://acme.example/about';
const city = (value: string, sources: unknown = [url]) => ({ target: 'city', value, sources });
const times = <Item>(length: number, item: (at: number) => Item) => Array.from({ length }, (_, at) => item(at));

/** Reads an answer, and makes sure that the store would take the result. */
function read(change: object) {
  const answer = JSON.stringify({ outcome: 'found', summary: 'A wholesaler.', ...change });
  // The braces in the thoughts come before the answer's own. Were the thoughts left in, the JSON
  // would start at the wrong brace.
  const result = parseCrmBriefAgentReport(`<think>{}</think>\`\`\`json\n${answer}\n\`\`\``, choices);
  const { dropped: _, ...brief } = result;
  const run = { companyId: id, runId: id, model: null, agentRunId: null };
  expect(issuesOf(zCrmBriefStoreInput, { ...run, ...brief })).toEqual([]);
  return result;
}

// Null and the bare brand name have no fields and go before the count. Of the five candidates
// left, the custom field with the number 7 as its identifier and the empty list fail, hence two
// dropped. A confidence of 1 is not "high", so it becomes "medium".
test('an answer with wrong types is forgiven, and its brands follow its facts', () => {
  const page = (title: string | null) => ({ kind: 'web', url, title, quote: null, ref: null });
  expect(
    read({
      mood: 'fine',
      attempts: [' site ', 2024, ' ', true, null],
      brands: [{ name: 'Blue Hill', sources: [{ url, title: 7 }] }, 'a bare name'],
      facts: [
        null,
        { target: 'founded_year', value: 1998, confidence: 'high', sources: [url, 7] },
        { target: 'custom', field_id: id, value: '12', confidence: 1, sources: [{ url, title: ' About ' }] },
        { target: 'custom', field_id: 7, value: '13', sources: [url] },
        [],
      ],
    }),
  ).toEqual({
    outcome: 'found',
    summary: 'A wholesaler.',
    attempts: ['site', '2024'],
    facts: [
      { target: 'founded_year', fieldId: null, value: '1998', confidence: 'high', sources: [page(null)] },
      { target: 'custom', fieldId: id, value: '12', confidence: 'medium', sources: [page('About')] },
      { target: 'brand', fieldId: null, value: 'Blue Hill', confidence: 'high', sources: [page('7')] },
    ],
    dropped: 2,
  });
});

test('long texts are cut, and never inside a character', () => {
  // The emoji takes two UTF-16 units, at the indexes max - 1 and max, so a plain cut at max would
  // split it. The whole emoji goes instead: a bound of 1200 leaves 1199 letters.
  const overflowing = (max: number) => `${'a'.repeat(max - 1)}😀 and more`;
  const { summary, attempts, facts } = read({
    summary: overflowing(1200),
    attempts: [overflowing(300)],
    facts: [city('Niš', [{ url, title: overflowing(300) }])],
  });
  expect([summary, attempts[0], facts[0]?.sources[0]?.title]).toEqual([1199, 299, 299].map((max) => 'a'.repeat(max)));
});

// Blank attempts must go before the cut to thirty. In the other order the ten blank ones would
// take places, and only twenty would remain.
test('thirty attempts remain after the blank ones have gone', () =>
  expect(read({ attempts: [...Array(10).fill(''), ...times(40, String)] }).attempts).toEqual(times(30, String)));

test('of the first twenty sources, ten usable ones remain', () => {
  // Unusable sources take up places among the twenty. With 5 of them, 15 good ones remain and are
  // bounded to 10; with 17, 3 remain; with 20, none, and a fact without a source is dropped, so
  // there is no first fact.
  const sourceCount = (unusable: number) =>
    read({ facts: [city('Niš', [...Array(unusable).fill('none'), ...Array(30).fill(url)])] }).facts[0]?.sources.length;
  expect([5, 17, 20].map(sourceCount)).toEqual([10, 3, undefined]);
});

test.each([
  ['ftp://acme.example', 0],
  ['javascript:alert(1)', 0],
  ['https://ana@acme.example', 0],
  [`ht\ntps://${'я'.repeat(300)}.example`, 0],
  [`https://пример.example/${'я'.repeat(300)}`, 1],
])('a fact with the source %j is kept %i times', (source, kept) =>
  expect(read({ facts: [city('Niš', [source])] })).toMatchObject({ facts: { length: kept }, dropped: 1 - kept }),
);

// The first fact has no source and fails, so it does not occupy its key and the second one can
// take it. The third has the same key and is skipped whole: unlike in correspondence, a repeat
// adds no source here.
test('the first usable one of equal facts is kept, with its own sources only', () => {
  const { facts, dropped } = read({ facts: [city('NIŠ', []), city('Niš'), city('niš', ['https://other.example'])] });
  expect({ facts, dropped }).toMatchObject({ facts: [{ value: 'Niš', sources: [{ url }] }], dropped: 2 });
});

// The lists of 130 are cut to 120 facts and 100 brands, which makes 220 candidates. Facts come
// first, so 30 places are left for the brands 0 to 29. The 70 dropped are 220 - 150; what the
// first cut removed is not counted.
test('120 facts and 100 brands are looked at, and 150 of them kept', () => {
  const brands = times(130, (at) => ({ name: `Brand ${at}`, sources: [url] }));
  const { facts, dropped } = read({ facts: times(130, (at) => city(`City ${at}`)), brands });
  expect([facts.length, facts.at(-1)?.value, dropped]).toEqual([150, 'Brand 29', 70]);
});

test.each([
  ['not_found', times(5, String)],
  ['skipped', []],
])('"%s" keeps nothing but the attempts', (outcome, attempts) =>
  expect(read({ outcome, attempts, facts: [city('Niš')] })).toEqual({
    outcome,
    summary: null,
    attempts,
    facts: [],
    dropped: 0,
  }),
);

// Blank texts do not count as grounds: the summary of one space becomes null, and the fifth
// attempt goes, which leaves four where five are needed. The unknown outcome passes the lenient
// step unchanged and fails in the schema.
test.each([
  ['I found nothing.', 'crm_brief_answer_not_json'],
  ['{"outcome":"found","summary":" "}', 'crm_brief_summary_missing'],
  ['{"outcome":"not_found","attempts":[1,2,3,4," "]}', 'crm_brief_attempts_missing'],
  ['{"outcome":"unsure"}', ZodError],
])('the answer %s fails', (answer, failure) =>
  expect(() => parseCrmBriefAgentReport(answer, choices)).toThrow(failure),
);

test.each([[{ mood: 'fine' }], [{ attempts: [7] }]])("a tool's report with %j is not forgiven", (change) =>
  expect(() => crmBriefReportFromRaw({ outcome: 'skipped', ...change }, choices)).toThrow(ZodError),
);
