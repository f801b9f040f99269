// The short profile of a company that an agent writes from public sources.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { findings, flag, integer, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { batchLimit, factChoiceFields, runLanguage, storedFactCounts } from './agent-runs.ts';
import { crmBriefOutcomes } from './choices.ts';
import { zCrmBriefFactInput } from './fact.ts';
import { factKey } from './fact-value.ts';

const outcome = oneOf(crmBriefOutcomes);

/** The result of one research run, or facts alone. */
export const zCrmBriefStoreInput = z
  .strictObject({
    companyId: zId,
    runId: zId,
    /** Null for facts alone. */
    outcome: outcome.nullable(),
    summary: trimmedText(1, 1200).nullable(),
    /** The searches that were tried. */
    attempts: list(trimmedText(1, 300), 0, 30),
    /** The language model that was used. */
    model: trimmedText(1, 200).nullable(),
    agentRunId: zId.nullable(),
    facts: list(zCrmBriefFactInput, 0, 150),
  })
  .check(
    findings(function* ({ outcome, summary, attempts, facts }) {
      if (outcome === 'found' && !summary) yield { message: 'summary_required', path: ['summary'] };
      if (outcome === null && summary) yield { message: 'summary_without_outcome', path: ['summary'] };
      if (outcome === 'not_found' && attempts.length < 5)
        yield { message: 'five_attempts_required', path: ['attempts'] };
      if ((outcome === 'not_found' || outcome === 'skipped') && facts.length > 0)
        yield { message: 'facts_without_company', path: ['facts'] };
      if (outcome === null && facts.length === 0) yield { message: 'facts_required', path: ['facts'] };

      const given = new Set<string>();
      for (const key of facts.map(factKey)) {
        if (given.has(key)) yield { message: 'duplicate_fact', path: ['facts'] };
        given.add(key);
      }
    }),
  );
export type CrmBriefStoreInput = z.infer<typeof zCrmBriefStoreInput>;

export const zCrmBriefStoreResult = z.strictObject({
  /** The call repeated one that had already been applied. */
  replayed: flag,
  ...storedFactCounts,
});
export type CrmBriefStoreResult = z.infer<typeof zCrmBriefStoreResult>;

/** The brief as the company card shows it. */
export const zCrmCompanyBrief = z.strictObject({
  outcome,
  summary: text().nullable(),
  collectedAt: zTimestamp,
});
export type CrmCompanyBrief = z.infer<typeof zCrmCompanyBrief>;

/** Asks for the next companies to research. */
export const zCrmBriefQueueInput = z.strictObject({
  limit: batchLimit,
  language: runLanguage,
});
export type CrmBriefQueueInput = z.infer<typeof zCrmBriefQueueInput>;

export const zCrmBriefQueueRow = z.strictObject({
  companyId: zId,
  name: text(),
  countryCode: text().nullable(),
  city: text().nullable(),
  website: text().nullable(),
  /** `crmBriefEmailDomain` of the address that its enquiry came from. */
  leadEmailDomain: text().nullable(),
  declaredRole: text().nullable(),
  /** When its last brief was collected. */
  collectedAt: zTimestamp.nullable(),
});
export type CrmBriefQueueRow = z.infer<typeof zCrmBriefQueueRow>;

export const zCrmBriefQueue = z.strictObject({
  /** The age at which a brief is due again. */
  staleDays: integer(1),
  totalWaiting: integer(0),
  rows: list(zCrmBriefQueueRow),
  ...factChoiceFields,
});
export type CrmBriefQueue = z.infer<typeof zCrmBriefQueue>;
