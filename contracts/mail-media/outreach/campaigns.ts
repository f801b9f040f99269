/*
 * Describes a mass mailing and the template for one as Zod schemas, with static types inferred
 * from them so that parsing and compile-time checks share one definition. Both hold a Markdown
 * body beside the list of e-mail blocks, and nothing here compares the two. Fields are checked one
 * at a time: no rule ties a status to its timestamps, so code that needs `sent_at` on a sent
 * campaign must check for it.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zOutreachCrmAudienceInput } from '../../crm/outreach-audience.ts';
import { integer, list, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { zEmailBlocks } from './email-blocks.ts';

/**
 * The schema and the type below both derive from this tuple, so a status added here widens both.
 */
export const outreachCampaignStatuses = [
  'draft',
  'pending_approval',
  'scheduled',
  'sending',
  'sent',
  'canceled',
  'dry_run',
] as const;
export const zOutreachCampaignStatus = oneOf(outreachCampaignStatuses);
export type OutreachCampaignStatus = z.infer<typeof zOutreachCampaignStatus>;

/** The kinds of audience that the mass-mail service has. */
export const outreachTargetTypes = ['group', 'segment'] as const;
export const zOutreachTargetType = oneOf(outreachTargetTypes);
export type OutreachTargetType = z.infer<typeof zOutreachTargetType>;

/**
 * A number, null or absent, which keeps a counted zero apart from a figure that was not read. The
 * nine `stat_` counters share it.
 */
const statistic = integer().nullish();

/** A mailing. It may have a CRM audience, a target at the mass-mail service, both or neither. */
export const zOutreachCampaign = z.object({
  id: zId,
  name: text(1),
  subject: text(),
  crm_audience: zOutreachCrmAudienceInput.nullish(),
  body_md: text(),
  blocks: zEmailBlocks,
  from_name: text(),
  status: zOutreachCampaignStatus,
  enkod_target_type: zOutreachTargetType.nullish(),
  enkod_target_id: text().nullish(),
  enkod_target_name: text().nullish(),
  utm_channel_id: zId.nullish(),
  utm_campaign: text().nullish(),
  tags: list(text()),
  scheduled_at: zTimestamp.nullish(),
  sent_at: zTimestamp.nullish(),
  dispatch_attempts: integer(0),
  dispatch_error: text().nullish(),
  stat_sent: statistic,
  stat_delivered: statistic,
  stat_failures: statistic,
  stat_opens: statistic,
  stat_clicks: statistic,
  stat_complaints: statistic,
  stat_unsubscribes: statistic,
  stat_uniq_opens: statistic,
  stat_uniq_clicks: statistic,
  /** When the statistics were read from the service. */
  stat_at: zTimestamp.nullish(),
  segment: valueMap.optional(),
  created_by: zId.nullish(),
  approved_by: zId.nullish(),
  approved_at: zTimestamp.nullish(),
  submitted_for_approval_at: zTimestamp.nullish(),
  approval_note: text().nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type OutreachCampaign = z.infer<typeof zOutreachCampaign>;

/**
 * Unlike a campaign, a template may lack `from_name`, so code that fills a campaign from it must
 * supply a string. Unknown keys, such as a status, are dropped in parsing.
 */
export const zOutreachTemplate = z.object({
  id: zId,
  name: text(1),
  subject: text(),
  body_md: text(),
  blocks: zEmailBlocks,
  from_name: text().nullish(),
  utm_channel_id: zId.nullish(),
  tags: list(text()),
  created_by: zId.nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type OutreachTemplate = z.infer<typeof zOutreachTemplate>;
