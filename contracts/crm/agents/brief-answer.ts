// What the research agent hands back, and how it becomes a brief that the store takes.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { cutText } from '../../base-calls/cut-text.ts';
import { parseWebUrl } from '../../validation/parse-url.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { crmBriefOutcomes, crmBriefTargets } from '../card-facts/choices.ts';
import {
  type CrmBriefFactInput,
  type CrmBriefSource,
  MAX_SOURCE_URL_LENGTH,
  zCrmBriefFactInput,
} from '../card-facts/fact.ts';
import { factKey } from '../card-facts/fact-value.ts';
import { answerObject } from './answer-json.ts';
import { type CrmFactChoices, claimOf, confidenceOf, rawFactFields } from './raw-facts.ts';

const MAX_SUMMARY_LENGTH = 1200;
const MAX_ATTEMPT_LENGTH = 300;
const MAX_TITLE_LENGTH = 300;
const MIN_ATTEMPTS = 5;
const MAX_ATTEMPTS = 30;
const MAX_RAW_FACTS = 120;
const MAX_RAW_BRANDS = 100;
const MAX_RAW_SOURCES = 20;
const MAX_FACTS = 150;
const MAX_SOURCES = 10;

const rawSources = list(z.object({ url: text(), title: text().nullish() })).default([]);
const rawFact = z.object({ ...rawFactFields, sources: rawSources });
type RawFact = z.infer<typeof rawFact>;

/** The research answer as the model writes it. Only `crmBriefReportFromRaw` makes it fit for the store. */
export const zCrmBriefRawReport = z.strictObject({
  outcome: oneOf(crmBriefOutcomes),
  summary: trimmedText(0, MAX_SUMMARY_LENGTH).nullable().default(null),
  /** The searches that were tried. */
  attempts: list(trimmedText(1, MAX_ATTEMPT_LENGTH), 0, MAX_ATTEMPTS).default([]),
  facts: list(rawFact, 0, MAX_RAW_FACTS).default([]),
  brands: list(z.object({ name: text(), sources: rawSources }), 0, MAX_RAW_BRANDS).default([]),
});
export type CrmBriefRawReport = z.infer<typeof zCrmBriefRawReport>;

/** The input of the tool with which an agent stores a brief. */
export const zCrmBriefMcpStoreInput = z.strictObject({
  companyId: zId,
  runId: zId,
  model: trimmedText(1, 200).optional(),
  report: zCrmBriefRawReport,
});
export type CrmBriefMcpStoreInput = z.infer<typeof zCrmBriefMcpStoreInput>;

/** A brief whose outcome, summary, attempts and facts meet the rules of `zCrmBriefStoreInput`. */
export interface CrmBriefResult {
  outcome: CrmBriefRawReport['outcome'];
  summary: string | null;
  attempts: string[];
  facts: CrmBriefFactInput[];
  /** The facts and brands of the report that did not become facts. */
  dropped: number;
}

/** Picked by hand, for the list has no bound and a schema's refusals are dear. The fact's schema reads what is left. */
function usableSources(raw: RawFact): CrmBriefSource[] {
  const usable: CrmBriefSource[] = [];
  for (const source of raw.sources) {
    const url = source.url.trim();
    if (url.length > MAX_SOURCE_URL_LENGTH || !parseWebUrl(url)) continue;
    const title = cutText(source.title?.trim() ?? '', MAX_TITLE_LENGTH) || null;
    usable.push({ kind: 'web', url, title, quote: null, ref: null });
    if (usable.length === MAX_SOURCES) break;
  }
  return usable;
}

function usableFacts(candidates: readonly RawFact[], choices: CrmFactChoices): CrmBriefFactInput[] {
  const accepted = new Map<string, CrmBriefFactInput>();
  for (const raw of candidates) {
    const claim = claimOf(raw, crmBriefTargets, choices);
    if (!claim) continue;
    const key = factKey(claim);
    if (accepted.has(key)) continue;
    const fact = zCrmBriefFactInput.safeParse({ ...claim, confidence: confidenceOf(raw), sources: usableSources(raw) });
    if (fact.success) accepted.set(key, fact.data);
    if (accepted.size === MAX_FACTS) break;
  }
  return [...accepted.values()];
}

/** Turns a raw report into a brief. It throws on a wrong shape or an outcome without its grounds, never on a bad fact. */
export function crmBriefReportFromRaw(value: unknown, choices: CrmFactChoices): CrmBriefResult {
  const { outcome, summary, attempts, facts: rawFacts, brands } = zCrmBriefRawReport.parse(value);
  if (outcome === 'found' && !summary) throw new Error('crm_brief_summary_missing');
  if (outcome === 'not_found' && attempts.length < MIN_ATTEMPTS) throw new Error('crm_brief_attempts_missing');
  if (outcome !== 'found') return { outcome, summary: null, attempts, facts: [], dropped: 0 };

  const brandFacts = brands.map(({ name, sources }) => ({ target: 'brand', value: name, confidence: 'high', sources }));
  const candidates = [...rawFacts, ...brandFacts];
  const facts = usableFacts(candidates, choices);
  return { outcome, summary, attempts, facts, dropped: candidates.length - facts.length };
}

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
const itemsOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

// A list counts too: as a fact or brand without fields it takes one of the places, and is counted as dropped.
const hasFields = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const lenientSources = (sources: unknown) =>
  itemsOf(sources)
    .slice(0, MAX_RAW_SOURCES)
    .map((source) =>
      hasFields(source)
        ? { url: textOf(source.url), title: textOf(source.title) || null }
        : { url: typeof source === 'string' ? source : '' },
    );

/** The answer with its wrong types forgiven and everything cut to its bounds. Only the outcome can still be wrong. */
const lenientReport = (answer: Readonly<Record<string, unknown>>) => ({
  outcome: answer.outcome,
  summary: cutText(textOf(answer.summary).trim(), MAX_SUMMARY_LENGTH) || null,
  attempts: itemsOf(answer.attempts)
    .filter((attempt) => !isBlank(textOf(attempt)))
    .slice(0, MAX_ATTEMPTS)
    .map((attempt) => cutText(textOf(attempt).trim(), MAX_ATTEMPT_LENGTH)),
  facts: itemsOf(answer.facts)
    .filter(hasFields)
    .slice(0, MAX_RAW_FACTS)
    .map((fact) => ({
      target: textOf(fact.target),
      field_id: typeof fact.field_id === 'string' ? fact.field_id : null,
      value: textOf(fact.value),
      confidence: textOf(fact.confidence) || undefined,
      sources: lenientSources(fact.sources),
    })),
  brands: itemsOf(answer.brands)
    .filter(hasFields)
    .slice(0, MAX_RAW_BRANDS)
    .map((brand) => ({ name: textOf(brand.name), sources: lenientSources(brand.sources) })),
});

/** Reads the model's answer leniently and turns it into a brief, or throws. */
export const parseCrmBriefAgentReport = (answer: string, choices: CrmFactChoices): CrmBriefResult =>
  crmBriefReportFromRaw(lenientReport(answerObject(answer, 'crm_brief_answer_not_json')), choices);
