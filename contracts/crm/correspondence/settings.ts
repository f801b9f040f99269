import * as z from 'zod';
import { zLocale } from '../../base-calls/base-types.ts';
import { DAY_MS, HOUR_MS } from '../../validation/calendar.ts';
import { integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zCrmBriefTarget } from '../card-facts/choices.ts';

/** Every channel but "email" counts as a messenger. */
export const crmCommunicationChannels = [
  'email',
  'telegram',
  'whatsapp',
  'viber',
  'signal',
  'instagram',
  'other',
] as const;
export const zCrmCommunicationChannel = oneOf(crmCommunicationChannels);
export type CrmCommunicationChannel = z.infer<typeof zCrmCommunicationChannel>;

export const zCrmCommunicationSettings = z.strictObject({
  emailSilenceDays: integer(1, 90),
  messengerSilenceHours: integer(1, 720),
  summaryLanguage: zLocale.nullable(),
  /** The card fields for which facts may be proposed from correspondence. */
  factTargets: list(zCrmBriefTarget),
  /** The mailboxes and lines of our side. */
  ownAddresses: list(text()),
});
export type CrmCommunicationSettings = z.infer<typeof zCrmCommunicationSettings>;

/** The silence after which the next message of a thread opens a new session. */
export const crmCommunicationSilenceMs = (channel: CrmCommunicationChannel, settings: CrmCommunicationSettings) =>
  channel === 'email' ? settings.emailSilenceDays * DAY_MS : settings.messengerSilenceHours * HOUR_MS;
