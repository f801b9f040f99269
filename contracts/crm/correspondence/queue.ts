import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, text } from '../../validation/vocabulary.ts';
import { batchLimit, factChoiceFields, runLanguage } from '../card-facts/agent-runs.ts';
import { zCrmCommunicationChannel, zCrmCommunicationSettings } from './settings.ts';

/** What the agent's task is built from, beside the language and the date. */
export const zCrmCommunicationContext = z.strictObject({
  settings: zCrmCommunicationSettings,
  ...factChoiceFields,
});
export type CrmCommunicationContext = z.infer<typeof zCrmCommunicationContext>;

/** Asks for the next companies whose correspondence is to be read. */
export const zCrmCommunicationQueueInput = z.strictObject({
  limit: batchLimit,
  /** How long after its last check a company is due again. */
  recheckHours: integer(1, 8760).default(24),
  language: runLanguage,
});
export type CrmCommunicationQueueInput = z.infer<typeof zCrmCommunicationQueueInput>;

const waitingCompany = z.strictObject({
  companyId: zId,
  name: text(),
  countryCode: text().nullable(),
  checkedAt: zTimestamp.nullable(),
  /** What ties a message to the company: its own addresses, numbers and names (no `contactId`) and its people's. */
  identities: list(z.strictObject({ contactId: zId.nullable(), kind: text(), value: text() })),
  contacts: list(z.strictObject({ contactId: zId, name: text(), title: text().nullable() })),
  cursors: list(z.strictObject({ channel: zCrmCommunicationChannel, source: text(), processedUntil: zTimestamp })),
});

export const zCrmCommunicationQueue = z.strictObject({
  totalWaiting: integer(0),
  rows: list(waitingCompany),
  ...zCrmCommunicationContext.shape,
});
export type CrmCommunicationQueue = z.infer<typeof zCrmCommunicationQueue>;
