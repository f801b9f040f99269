// What the document endpoints of the public API answer. The bodies keep undeclared fields, so adding one breaks nobody.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { type IssueKind, issueKind } from '../../validation/issues.ts';
import { integer, list, text, valueMap } from '../../validation/vocabulary.ts';
import { documentFields, languageStateFields } from './documents.ts';

export const zTranslationApiLangState = z.looseObject(languageStateFields);
export type TranslationApiLangState = z.infer<typeof zTranslationApiLangState>;

export const zTranslationApiDocument = z.looseObject({
  id: zId,
  user_id: zId.nullish(),
  ...documentFields,
  word_count: integer().nullish(),
  segment_count: integer().optional(),
  error: text().nullish(),
  created_at: zTimestamp,
  jobs: list(zTranslationApiLangState).optional(),
});
export type TranslationApiDocument = z.infer<typeof zTranslationApiDocument>;

const estimate = z.number().nullish();

export const zTranslationApiDocumentDetail = zTranslationApiDocument.extend({
  estimated_cost_per_lang_usd: estimate,
  estimated_cost_low_usd: estimate,
  estimated_cost_high_usd: estimate,
  estimated_cost_legal_per_lang_usd: estimate,
  estimated_cost_legal_low_usd: estimate,
  estimated_cost_legal_high_usd: estimate,
});
export type TranslationApiDocumentDetail = z.infer<typeof zTranslationApiDocumentDetail>;

export const zTranslationApiJob = z.looseObject({
  id: zId,
  document_id: zId,
  ...languageStateFields,
  qa_report: valueMap.nullish(),
  created_at: zTimestamp,
});
export type TranslationApiJob = z.infer<typeof zTranslationApiJob>;

export interface TranslationApiContract {
  /** The path as people write it, for reports. */
  readonly pattern: string;
  readonly path: RegExp;
  readonly body: z.ZodType;
}

const jobs = list(zTranslationApiJob);

export const TRANSLATION_API_CONTRACTS: readonly TranslationApiContract[] = [
  { pattern: '/api/documents', path: /^\/api\/documents\/?$/, body: list(zTranslationApiDocument) },
  { pattern: '/api/documents/:id', path: /^\/api\/documents\/[^/]+$/, body: zTranslationApiDocumentDetail },
  { pattern: '/api/documents/:id/jobs', path: /^\/api\/documents\/[^/]+\/jobs$/, body: jobs },
  { pattern: '/api/documents/:id/translate', path: /^\/api\/documents\/[^/]+\/translate$/, body: jobs },
];

export interface TranslationApiContractBreach {
  pattern: string;
  /** `at` is the place in the body, with "*" for every position in a list: "*.jobs.*.status". */
  issues: { at: string; code: IssueKind }[];
}

const MAX_REPORTED_ISSUES = 20;
/** Enough for a thousand empty documents. Reading a megabyte of hopeless entries to its end would take many seconds. */
const MAX_READ_ISSUES = 10_000;

function* issuesIn(body: unknown, schema: z.ZodType) {
  // Entry by entry: a list stops reading at its limit of issues, and one fault in many entries would hide the others.
  const parts = Array.isArray(body) && schema instanceof z.ZodArray ? Array.from(body, (entry) => [entry]) : [body];
  let found = 0;
  for (const part of parts) {
    // The input tells a missing value from a wrong one, in whatever language zod words its messages.
    const { error } = schema.safeParse(part, { reportInput: true });
    if (!error) continue;
    yield* error.issues;
    found += error.issues.length;
    if (found >= MAX_READ_ISSUES) return;
  }
}

/** How a response body breaks the contract of its path, each place and kind once. Null if it doesn't, or has none. */
export function checkTranslationApiContract(path: string, body: unknown): TranslationApiContractBreach | null {
  const [withoutQuery = ''] = path.split('?', 1);
  const contract = TRANSLATION_API_CONTRACTS.find((candidate) => candidate.path.test(withoutQuery));
  if (!contract) return null;

  const issues: TranslationApiContractBreach['issues'] = [];
  for (const issue of issuesIn(body, contract.body)) {
    const at = issue.path.map((step) => (typeof step === 'number' ? '*' : String(step))).join('.');
    const code = issueKind(issue);
    if (!issues.some((met) => met.at === at && met.code === code)) issues.push({ at, code });
    if (issues.length === MAX_REPORTED_ISSUES) break;
  }
  return issues.length > 0 ? { pattern: contract.pattern, issues } : null;
}
