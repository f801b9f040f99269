import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, flag, integer, oneOf, text } from '../../validation/vocabulary.ts';

export const contactTypes = ['founder', 'representative', 'partner', 'other'] as const;
export const zContactType = oneOf(contactTypes);
export type ContactType = z.infer<typeof zContactType>;

/** Which mailings a contact receives. */
export const emailFrequencies = ['all', 'important'] as const;
export const zEmailFrequency = oneOf(emailFrequencies);
export type EmailFrequency = z.infer<typeof zEmailFrequency>;

/** The two halves in which the CRM keeps its companies and people. */
export const crmContours = ['projects', 'clients'] as const;
export const zCrmContour = oneOf(crmContours);
export type CrmContour = z.infer<typeof zCrmContour>;

/** A person known to the tenant. */
export const zContact = baseEntity.extend({
  full_name: text(1),
  email: emailAddress().optional(),
  phone: text().optional(),
  type: zContactType,
  position: text().nullish(),
  color: text().nullish(),
  archived_at: zTimestamp.nullish(),
  project_id: zId.nullish(),
  crm_contour: zCrmContour.nullish(),
  crm_title: text(0, 500).nullish(),
  crm_note: text(0, 10_000).nullish(),
  /** Whether the contact agreed to receive mail. */
  email_opt_in: flag.optional(),
  email_opt_in_source: text().nullish(),
  email_opt_in_at: zTimestamp.nullish(),
  /** How many mails in a row have bounced. */
  email_bounce_streak: integer().optional(),
  email_frequency: zEmailFrequency.optional(),
});
export type Contact = z.infer<typeof zContact>;

export const contactChannelTypes = ['phone', 'email', 'telegram', 'website', 'other'] as const;
export const zContactChannelType = oneOf(contactChannelTypes);
export type ContactChannelType = z.infer<typeof zContactChannelType>;

/** One way to reach a contact. */
export const zContactChannel = z.object({
  id: zId,
  contact_id: zId,
  type: zContactChannelType,
  value: text(1),
  is_subscribed: flag,
  created_at: zTimestamp,
});
export type ContactChannel = z.infer<typeof zContactChannel>;
