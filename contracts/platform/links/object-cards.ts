import * as z from 'zod';
import { zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { meetingResponses, meetingStatuses } from '../../base-calls/meetings/meeting.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { moneyDocumentStatus } from '../money-document-status.ts';
import { zTaskStatus } from '../tasks/tasks.ts';
import { zObjectLinkRef } from './object-links.ts';

/** The most references in one read of cards. */
export const OBJECT_LINK_BATCH = 20;

export const OBJECT_CARD_PROGRAM_HEADER = 'x-object-card-program';

const titled = z.strictObject({ id: zId, title: text(0, 500) });
const taskAction = oneOf(['start', 'submit']);

const invoiceFields = {
  number: text(0, 300).nullable(),
  status: moneyDocumentStatus,
};

/** What one reader is shown of a linked object. */
export const zObjectCard = z.discriminatedUnion('kind', [
  titled.extend({
    kind: z.literal('task'),
    status: zTaskStatus,
    dueAt: zTimestamp.nullable(),
    /** A display name. */
    assignee: text(0, 500).nullable(),
    /** What the reader may do from the card. */
    actions: list(taskAction, 0, 2),
    /** Submitting the task needs a report. */
    reportRequired: flag,
    /** The programme that the task belongs to. */
    program: titled.nullish(),
  }),
  titled.extend({
    kind: z.literal('meeting'),
    status: oneOf(meetingStatuses),
    startsAt: zTimestamp,
    durationMin: integer(1),
    /** The reader's answer to the invitation. */
    rsvp: z.object({ response: oneOf(meetingResponses), revision: integer(0) }).nullable(),
  }),
  titled.extend({ kind: z.literal('finance.bill'), ...invoiceFields }),
  titled.extend({ kind: z.literal('finance.invoice'), ...invoiceFields }),
  titled.extend({
    kind: z.literal('crm.company'),
    country: text(0, 200).nullable(),
    role: text(0, 200).nullable(),
  }),
  titled.extend({
    kind: z.literal('crm.deal'),
    stage: text(0, 200).nullable(),
    /** The company's name. */
    company: text(0, 500).nullable(),
  }),
]);
export type ObjectCard = z.infer<typeof zObjectCard>;

/** "unavailable" means that there is no card for this reader, "error" that reading this one reference failed. */
export const zObjectLinkReadResult = z.discriminatedUnion('state', [
  z.strictObject({ state: z.literal('ready'), card: zObjectCard }),
  z.strictObject({ state: z.literal('unavailable') }),
  z.strictObject({ state: z.literal('error') }),
]);
export type ObjectLinkReadResult = z.infer<typeof zObjectLinkReadResult>;

export const zObjectLinkReadRow = z.strictObject({
  ref: zObjectLinkRef,
  result: zObjectLinkReadResult,
});
export type ObjectLinkReadRow = z.infer<typeof zObjectLinkReadRow>;

const readerFields = { tenantId: zId, userId: zId, locale: zLocale };

export const zObjectLinkReadRequest = z.strictObject({
  refs: list(zObjectLinkRef, 1, OBJECT_LINK_BATCH),
  ...readerFields,
});
export type ObjectLinkReadRequest = z.infer<typeof zObjectLinkReadRequest>;

/** An action on a task, taken from its card. */
export const zObjectTaskAction = z.strictObject({
  ref: zObjectLinkRef.extend({ kind: z.literal('task') }),
  action: taskAction,
  report: text(0, 8000).optional(),
  ...readerFields,
});
export type ObjectTaskAction = z.infer<typeof zObjectTaskAction>;
