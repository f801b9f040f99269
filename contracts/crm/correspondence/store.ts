import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { findings, flag, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { storedFactCounts } from '../card-facts/agent-runs.ts';
import { zCrmBriefFactInput } from '../card-facts/fact.ts';
import { zCrmCommunicationSessionInput } from './session.ts';
import { zCrmCommunicationChannel } from './settings.ts';

/** Stores one session with its facts, or only moves the mark up to which messages count as processed. */
export const zCrmCommunicationStoreInput = z
  .strictObject({
    companyId: zId,
    runId: zId,
    channel: zCrmCommunicationChannel,
    /** The mailbox or messenger line that was read. */
    source: trimmedText(1, 200),
    /** The new mark of this company, channel and source. */
    processedUntil: zTimestamp,
    /** What started the run. */
    origin: oneOf(['scheduled', 'button']),
    /** The language model that was used. */
    model: trimmedText(1, 200).nullable(),
    agentRunId: zId.nullable(),
    session: zCrmCommunicationSessionInput.nullable(),
    facts: list(zCrmBriefFactInput, 0, 60),
  })
  .check(
    findings(function* ({ session, facts }) {
      if (facts.length === 0) return;
      const path = ['facts'];
      if (session === null) yield { message: 'facts_without_session', path };
      if (session?.inboundCount === 0) yield { message: 'facts_without_partner_message', path };
      if (facts.some(({ sources }) => sources.some(({ kind }) => kind !== 'message')))
        yield { message: 'message_source_required', path };
    }),
  );
export type CrmCommunicationStoreInput = z.infer<typeof zCrmCommunicationStoreInput>;

export const zCrmCommunicationStoreResult = z.strictObject({
  /** The call repeated one that had already been applied. */
  replayed: flag,
  /** The activity that holds the session; null when none was stored. */
  activityId: zId.nullable(),
  ...storedFactCounts,
  /** The mark after the call. */
  processedUntil: zTimestamp,
});
export type CrmCommunicationStoreResult = z.infer<typeof zCrmCommunicationStoreResult>;
