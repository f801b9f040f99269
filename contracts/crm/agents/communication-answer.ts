// What the agent that reads correspondence hands back, and how its facts become proposals for the card.
import * as z from 'zod';
import { zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { collapseWhiteSpace } from '../../validation/plain-text.ts';
import { flag, list, text, trimmedText } from '../../validation/vocabulary.ts';
import { type CrmBriefTarget, crmBriefTargets } from '../card-facts/choices.ts';
import { type CrmBriefFactInput, type CrmBriefSource, zCrmBriefFactInput } from '../card-facts/fact.ts';
import { factKey } from '../card-facts/fact-value.ts';
import { zCrmCommunicationSessionInput } from '../correspondence/session.ts';
import { zCrmCommunicationChannel } from '../correspondence/settings.ts';
import { answerObject } from './answer-json.ts';
import { type CrmFactChoices, claimOf, confidenceOf, rawFactFields } from './raw-facts.ts';

const MAX_FACTS = 60;
const MAX_SOURCES = 10;

/** A fact as the model writes it. Only `crmCommunicationFactsFromRaw` makes it fit for the store. */
export const zCrmCommunicationRawFact = z.object({
  ...rawFactFields,
  /** The partner's words, verbatim. */
  quote: text(),
  /** The reference of the message that holds the quote. */
  message_ref: text(),
});
export type CrmCommunicationRawFact = z.infer<typeof zCrmCommunicationRawFact>;

const rawFactList = list(zCrmCommunicationRawFact, 0, MAX_FACTS).default([]);
const summary = trimmedText(0, 1200);
const name = trimmedText(1, 200);

// The tool's session becomes the store's, so what both hold has the store's bounds.
const stored = zCrmCommunicationSessionInput.shape;

const toolSession = z.strictObject({
  /** For mail the Message-ID of the thread's first message, for a messenger the chat's identifier. */
  thread_key: stored.threadKey,
  subject: trimmedText(0, 300).optional(),
  started_at: zTimestamp,
  ended_at: zTimestamp,
  message_count: stored.messageCount,
  /** The partner's messages. */
  inbound_count: stored.inboundCount,
  last_inbound_at: zTimestamp.optional(),
  first_outbound_at: zTimestamp.optional(),
  our_side: stored.ourSide.default([]),
  their_side: stored.theirSide.default([]),
  contact_ids: stored.contactIds.default([]),
  /** Addresses, numbers or messenger names. */
  partner_addresses: list(name, 1, 10),
  summary: summary.optional(),
  /** How an employee finds the conversation: its Message-ID, or folder and date. */
  source_ref: stored.sourceRef,
  source_url: stored.sourceUrl.unwrap().optional(),
});

/** The input of the agent's tool `crm_communication_session_store`. The rules of a session are the store's to test. */
export const zCrmCommunicationMcpStoreInput = z.strictObject({
  companyId: zId,
  runId: zId,
  channel: zCrmCommunicationChannel,
  /** The mailbox address or messenger line that was read. */
  source: name,
  processed_until: zTimestamp,
  model: name.optional(),
  /** That of the session's summary. */
  language: zLocale.optional(),
  /** Absent when the call only moves the mark. */
  session: toolSession.optional(),
  facts: rawFactList,
});
export type CrmCommunicationMcpStoreInput = z.infer<typeof zCrmCommunicationMcpStoreInput>;

/** The answer to `crmCommunicationSummaryTask`. */
export const zCrmCommunicationSummaryReport = z.object({
  /** The session had no content. */
  empty: flag.default(false),
  summary: summary.nullable().default(null),
  facts: rawFactList,
});
export type CrmCommunicationSummaryReport = z.infer<typeof zCrmCommunicationSummaryReport>;

/** Reads the model's answer, or throws. Nothing is cut to size: one broken bound or type fails the whole answer. */
export function parseCrmCommunicationSummaryReport(answer: string): CrmCommunicationSummaryReport {
  const report = zCrmCommunicationSummaryReport.parse(answerObject(answer, 'crm_communication_answer_not_json'));
  if (!report.empty && !report.summary) throw new Error('crm_communication_summary_missing');
  return report;
}

export interface CrmCommunicationFactOptions extends CrmFactChoices {
  /** The `factTargets` of the settings. */
  targets: readonly CrmBriefTarget[];
  /** Whether a quote stands in a message. It gets the quote with its white space collapsed. */
  quoteStands?: (quote: string, messageRef: string) => boolean;
}

export interface CrmCommunicationFacts {
  facts: CrmBriefFactInput[];
  /** The raw facts that gave neither a fact nor the repeat of one. */
  dropped: number;
}

function sourceOf(raw: CrmCommunicationRawFact, { quoteStands }: CrmCommunicationFactOptions): CrmBriefSource | null {
  const quote = collapseWhiteSpace(raw.quote);
  const ref = raw.message_ref.trim();
  if (quote === '' || quote.length > 1000 || ref === '' || ref.length > 300) return null;
  if (quoteStands && !quoteStands(quote, ref)) return null;
  return { kind: 'message', url: null, title: null, quote, ref };
}

/** The usable facts among those that the model wrote. A fact that comes again adds its message to the sources. */
export function crmCommunicationFactsFromRaw(
  rawFacts: readonly CrmCommunicationRawFact[],
  options: CrmCommunicationFactOptions,
): CrmCommunicationFacts {
  const targets = crmBriefTargets.filter((target) => options.targets.includes(target));
  const accepted = new Map<string, CrmBriefFactInput>();
  let repeats = 0;
  for (const raw of rawFacts) {
    const claim = claimOf(raw, targets, options);
    const source = claim && sourceOf(raw, options);
    if (!source) continue;

    const key = factKey(claim);
    const sources = accepted.get(key)?.sources;
    if (sources) {
      if (sources.length < MAX_SOURCES && sources.every(({ ref }) => ref !== source.ref)) sources.push(source);
      repeats += 1;
    } else if (accepted.size < MAX_FACTS) {
      const fact = zCrmBriefFactInput.safeParse({ ...claim, confidence: confidenceOf(raw), sources: [source] });
      if (fact.success) accepted.set(key, fact.data);
    }
  }
  return { facts: [...accepted.values()], dropped: rawFacts.length - accepted.size - repeats };
}
