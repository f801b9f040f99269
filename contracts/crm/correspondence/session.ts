// A session is a run of messages on one channel and in one thread, kept as an activity of the company.
import * as z from 'zod';
import { textByLocale, zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import {
  absoluteLink,
  findings,
  integer,
  link,
  list,
  mapOf,
  safeInteger,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';
import { zCrmCommunicationChannel } from './settings.ts';

/** A stored session, as its activity shows it. */
export const zCrmCommunicationSession = z.object({
  channel: zCrmCommunicationChannel,
  started_at: zTimestamp,
  ended_at: zTimestamp,
  message_count: integer(1),
  /** The partner's messages. */
  inbound_count: integer(0),
  our_side: list(text()),
  their_side: list(text()),
  /** In whatever locales it was written: English need not be among them. */
  summary: textByLocale.nullable(),
  /** By which an employee finds the conversation. */
  source_ref: text(),
  source_url: link().nullable(),
  /** The last correction of the summary by hand. */
  edited_at: zTimestamp.nullable(),
  edited_by_name: text().nullable(),
  facts_proposed: integer(0),
});
export type CrmCommunicationSession = z.infer<typeof zCrmCommunicationSession>;

const summaryText = trimmedText(1, 1200);
const participants = list(trimmedText(1, 200), 0, 10);

/** A session as a run hands it to the store. */
export const zCrmCommunicationSessionInput = z
  .strictObject({
    /** For mail the Message-ID of the thread's first message, for a messenger the chat's identifier. */
    threadKey: trimmedText(1, 300),
    subject: trimmedText(1, 300).nullable(),
    startedAt: zTimestamp,
    endedAt: zTimestamp,
    messageCount: integer(1, 100_000),
    /** The partner's messages. */
    inboundCount: integer(0),
    lastInboundAt: zTimestamp.nullable(),
    firstOutboundAt: zTimestamp.nullable(),
    ourSide: participants,
    theirSide: participants,
    contactIds: list(zId, 0, 20),
    /** Addresses, numbers or messenger names. */
    partnerAddresses: participants,
    /** The activities that the session was built from. */
    sourceActivityIds: list(zId, 0, 50),
    /** Only a session with a message of the partner has one. */
    summary: mapOf(zLocale, summaryText).nullable(),
    /** By which an employee finds the conversation. */
    sourceRef: trimmedText(1, 300),
    sourceUrl: absoluteLink(trimmedText(0, 2000)).nullable(),
  })
  .check(
    findings(function* (session) {
      const { messageCount, inboundCount } = session;
      const partnerWrote = inboundCount > 0;
      const weWrote = inboundCount < messageCount;
      const hasSummary = Object.keys(session.summary ?? {}).length > 0;

      if (instantOf(session.endedAt) < instantOf(session.startedAt))
        yield { message: 'session_ends_before_start', path: ['endedAt'] };
      if (inboundCount > messageCount) yield { message: 'inbound_exceeds_total', path: ['inboundCount'] };
      if (partnerWrote !== (session.lastInboundAt !== null))
        yield { message: 'last_inbound_mismatch', path: ['lastInboundAt'] };
      if (weWrote !== (session.firstOutboundAt !== null))
        yield { message: 'first_outbound_mismatch', path: ['firstOutboundAt'] };
      if (partnerWrote !== hasSummary) yield { message: 'summary_mismatch', path: ['summary'] };
      if (session.partnerAddresses.length === 0 && session.sourceActivityIds.length === 0)
        yield { message: 'link_required', path: ['partnerAddresses'] };
    }),
  );
export type CrmCommunicationSessionInput = z.infer<typeof zCrmCommunicationSessionInput>;

/** An employee's correction of a summary in one locale. */
export const zCrmCommunicationEditInput = z.strictObject({
  activityId: zId,
  expectedRevision: safeInteger(1),
  locale: zLocale,
  summary: summaryText,
});
export type CrmCommunicationEditInput = z.infer<typeof zCrmCommunicationEditInput>;
