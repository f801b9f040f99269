// Where the media desk publishes, through which outside services, and what those services report.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text, valueMap } from '../../validation/vocabulary.ts';

export const MEDIA_PAUSED_SETTING_KEY = 'media_publishing_paused';
export const MEDIA_DEFAULT_TZ_SETTING_KEY = 'media_default_timezone';

export const channelKinds = ['social', 'site', 'messenger', 'mailing', 'other'] as const;
export const zChannelKind = oneOf(channelKinds);
export type ChannelKind = z.infer<typeof zChannelKind>;

export const channelProviders = ['upload_post', 'metricool', 'telegram', 'manual'] as const;
export const zChannelProvider = oneOf(channelProviders);
export type ChannelProvider = z.infer<typeof zChannelProvider>;

export const channelConnectionStatuses = ['connected', 'disconnected', 'reauth_required', 'none'] as const;
export const zChannelConnectionStatus = oneOf(channelConnectionStatuses);
export type ChannelConnectionStatus = z.infer<typeof zChannelConnectionStatus>;

/** With "notify" a person is told, and posts by hand. */
export const channelPublishModes = ['auto', 'notify'] as const;
export const zChannelPublishMode = oneOf(channelPublishModes);
export type ChannelPublishMode = z.infer<typeof zChannelPublishMode>;

export const connectorStatuses = ['unconfigured', 'ok', 'error'] as const;
export const zConnectorStatus = oneOf(connectorStatuses);
export type ConnectorStatus = z.infer<typeof zConnectorStatus>;

/** A publishing channel. */
export const zCommsChannel = z.object({
  id: zId,
  name: zLocalized,
  kind: zChannelKind,
  platform: text().nullable(),
  provider: zChannelProvider,
  upload_post_profile: text().nullable(),
  upload_post_account: text().nullable(),
  metricool_blog_id: integer().nullable(),
  metricool_brand: text().nullable(),
  metricool_handle: text().nullable(),
  telegram_chat_id: text().nullable(),
  telegram_username: text().nullable(),
  telegram_discussion_chat_id: text().nullable(),
  /** Any text: whoever draws it as a link opens http and https only. */
  url: text().nullable(),
  holder_unit_id: zId.nullable(),
  holder_position_id: zId.nullable(),
  connection_status: zChannelConnectionStatus,
  status_changed_at: zTimestamp.nullable(),
  /** Publications a day. */
  daily_norm: integer(0).nullable(),
  timezone: text().nullable(),
  publish_mode: zChannelPublishMode,
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CommsChannel = z.infer<typeof zCommsChannel>;

/** A weekly time at which a channel publishes. */
export const zChannelTimeSlot = z.object({
  id: zId,
  channel_id: zId,
  weekday: integer(0, 6),
  /** Of the day. */
  minute: integer(0, 1439),
  created_at: zTimestamp,
});
export type ChannelTimeSlot = z.infer<typeof zChannelTimeSlot>;

/** The configuration of one outside service. */
export const zConnector = z.object({
  key: text(),
  label: text(),
  settings: valueMap,
  /** Tells which secret is stored. */
  secret_hint: text().nullable(),
  status: zConnectorStatus,
  status_detail: valueMap.nullable(),
  checked_at: zTimestamp.nullable(),
  updated_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Connector = z.infer<typeof zConnector>;

export const zChannelStatsDaily = z.object({
  id: zId,
  day: text(),
  profile: text(),
  platform: text(),
  metrics: valueMap,
  created_at: zTimestamp,
});
export type ChannelStatsDaily = z.infer<typeof zChannelStatsDaily>;
