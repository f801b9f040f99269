// A model that reads strangers' mail and pages may answer anything: reading it takes time in step with its length.
import {
  crmBriefReportFromRaw,
  parseCrmBriefAgentReport,
  parseCrmCommunicationSummaryReport,
} from '@tallora/contracts/crm';
import { printGrowth } from './measure.ts';

/**
 * Rounds down to whole pieces: "<think>" has 7 characters, so a length of 100,000 gives 14,285
 * pieces or 99,995 characters.
 */
const filled = (piece: string, length: number) => piece.repeat(Math.floor(length / piece.length));

/** As many facts as fit, each with the same twenty sources. */
function factsFrom(url: string, length: number) {
  const sources = JSON.stringify(Array(20).fill(url));
  // The 80 covers the rest of a fact with its number and comma. A link of 408 characters makes
  // 8,221 characters of sources, so 100,000 holds 12 facts.
  const count = Math.floor(length / (sources.length + 80));
  const fact = (at: number) => `{"target":"city","value":"${at}","quote":"q","message_ref":"m","sources":${sources}}`;
  return `{"outcome":"found","summary":"s","facts":[${Array.from({ length: count }, (_, at) => fact(at))}]}`;
}

/**
 * Consecutive code points, so no letter repeats. Each is one unit of a string's length, though it
 * takes more than one byte in UTF-8.
 */
const foreignLetters = Array.from({ length: 1900 }, (_, at) => String.fromCharCode(0x4e00 + at)).join('');

/**
 * Each entry builds an answer of roughly the given length in characters, so that the two sizes
 * differ by a factor of ten and time in step with length shows as about 10 times.
 */
const answers: Record<string, (length: number) => string> = {
  'unclosed <think>': (length) => `${filled('<think>', length)}{"outcome":"skipped","empty":true}`,
  'many <think>': (length) => `${filled('<think>{</think>', length)}{"outcome":"skipped","empty":true}`,
  'blank summary': (length) => `{"outcome":"found","summary":"a${filled(' ', length)}b"}`,
  'mistyped facts': (length) => `{"outcome":"found","summary":"s","facts":[${filled('7,', length)}7]}`,
  'nested lists': (length) => `{"outcome":"skipped","facts":${filled('[', length / 2)}${filled(']', length / 2)}}`,
  'many nests': (length) =>
    `{"outcome":"skipped","facts":[${filled(`${'['.repeat(900)}${']'.repeat(900)},`, length)}7]}`,
  'broken links': (length) => factsFrom(`https://${filled('[', 400)}`, length),
  'foreign hosts': (length) => factsFrom(`https://${foreignLetters}.example`, length),
  'foreign labels': (length) => factsFrom(`https://${Array(30).fill(foreignLetters.slice(0, 63)).join('.')}`, length),
};

const choices = { customFieldIds: [], roleKeys: [] };

const readers: Record<string, (answer: string) => unknown> = {
  summary: parseCrmCommunicationSummaryReport,
  brief: (answer) => parseCrmBriefAgentReport(answer, choices),
};

for (const [reader, read] of Object.entries(readers)) {
  // Many of these answers may be refused by throwing. Catching that lets the time until a refusal
  // count like any other, and keeps one refusal from ending the whole run.
  const readOrRefuse = (answer: string) => {
    try {
      return read(answer);
    } catch (refusal) {
      return refusal;
    }
  };
  for (const [kind, answerOf] of Object.entries(answers))
    printGrowth(`${reader} answer: ${kind}`, readOrRefuse, {
      '100 kB': answerOf(100_000),
      '1 MB': answerOf(1_000_000),
    });
}

// A report that comes through the store tool isn't cut to twenty sources a fact.
const reportWith = (sources: number) => ({
  outcome: 'found',
  summary: 's',
  facts: [{ target: 'city', value: 'Niš', sources: Array(sources).fill({ url: '' }) }],
});
// This reader takes the report as an object, so no parsing of JSON is in the time. Ten times the
// sources should again take about ten times as long.
printGrowth('brief report: empty sources', (report) => crmBriefReportFromRaw(report, choices), {
  '100 kB': reportWith(9000),
  '1 MB': reportWith(90_000),
});
