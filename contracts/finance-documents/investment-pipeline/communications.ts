// The mail that is exchanged with leads and projects.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';

export const commChannels = ['email'] as const;
export const zCommChannel = oneOf(commChannels);
export type CommChannel = z.infer<typeof zCommChannel>;

export const commProviders = ['gmail'] as const;
export const zCommProvider = oneOf(commProviders);
export type CommProvider = z.infer<typeof zCommProvider>;

export const commAccountStatuses = ['active', 'disconnected'] as const;
export const zCommAccountStatus = oneOf(commAccountStatuses);
export type CommAccountStatus = z.infer<typeof zCommAccountStatus>;

/** What a thread can be bound to. */
export const commEntityTypes = ['lead', 'project'] as const;
export const zCommEntityType = oneOf(commEntityTypes);
export type CommEntityType = z.infer<typeof zCommEntityType>;

export const commDirections = ['inbound', 'outbound'] as const;
export const zCommDirection = oneOf(commDirections);
export type CommDirection = z.infer<typeof zCommDirection>;

/** A mail account connected to the investment pipeline. */
export const zCommAccount = z.object({
  id: zId,
  owner_id: zId.nullish(),
  channel: zCommChannel,
  provider: zCommProvider,
  address: text(1),
  display_name: text().nullish(),
  /** With others than its owner. */
  shared: flag,
  status: zCommAccountStatus,
  /** At the provider. */
  external_account_id: text().nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CommAccount = z.infer<typeof zCommAccount>;

export const zCommThread = z.object({
  id: zId,
  account_id: zId,
  channel: zCommChannel,
  subject: text().nullish(),
  /** At the provider. */
  external_thread_id: text().nullish(),
  entity_type: zCommEntityType.nullish(),
  /** The lead or project that the thread is bound to. */
  entity_id: zId.nullish(),
  last_message_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type CommThread = z.infer<typeof zCommThread>;

export const zCommMessage = z.object({
  id: zId,
  thread_id: zId,
  direction: zCommDirection,
  from_address: text(1),
  to_addresses: list(text()),
  cc_addresses: list(text()).optional(),
  subject: text().nullish(),
  snippet: text().nullish(),
  body_text: text().nullish(),
  /** A stranger's HTML: clean it before it is shown. */
  body_html: text().nullish(),
  /** At the provider. */
  external_message_id: text().nullish(),
  sent_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type CommMessage = z.infer<typeof zCommMessage>;
