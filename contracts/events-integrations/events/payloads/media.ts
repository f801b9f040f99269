// Advertising, publishing, products, outreach and design jobs.
import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { zCampaignStage } from '../../../mail-media/advertising/designer.ts';
import { zAdLevel, zAdObjectChange } from '../../../mail-media/advertising/imported.ts';
import { dayByForm, integer, oneOf, text } from '../../../validation/vocabulary.ts';

/**
 * Maps the names of advertising, publishing, product, outreach and design events to the schemas of
 * their payloads. `range_from` and `range_to` are checked one by one and never compared, so the
 * sender has to keep them in order. `ad.object_changed` spells out its three levels here, while
 * `ad.signal_raised` uses the imported `zAdLevel`; a level added to that schema reaches signals
 * but not object changes. `segment_id` may be missing or null, but `publication_type_id` of
 * `idea.suggested` must be present even when null. `email_id` of `mail.delivery_failed` is plain
 * text, so it can't be assumed to fit `zId` as the outreach identifiers do.
 */
export const mediaPayloads = {
  'ad.stats_collected': z.object({
    account_id: zId,
    sync_run_id: zId,
    range_from: dayByForm,
    range_to: dayByForm,
    rows: integer(0),
  }),
  'ad.object_changed': z.object({
    account_id: zId,
    level: oneOf(['campaign', 'adset', 'ad']),
    object_id: zId,
    change: zAdObjectChange,
  }),
  'ad.sync_failed': z.object({ account_id: zId, sync_run_id: zId, error_code: text(0, 80) }),
  'ad.signal_raised': z.object({
    account_id: zId,
    signal_id: zId,
    rule_key: text(0, 80),
    object_level: zAdLevel,
    object_id: zId,
  }),

  'campaign.stage_completed': z.object({ campaign_id: zId, stage: zCampaignStage, segment_id: zId.nullish() }),
  'campaign.designed': z.object({ campaign_id: zId }),
  'campaign.launched': z.object({ campaign_id: zId }),

  'idea.suggested': z.object({ idea_id: zId, publication_type_id: zId.nullable() }),
  'idea.accepted': z.object({ idea_id: zId, publication_id: zId }),
  'idea.rejected': z.object({ idea_id: zId }),

  'influence.post_published': z.object({ account_id: zId, post_id: zId }),

  'media.channel_connected': z.object({ channel_id: zId, platform: text(), profile: text() }),
  'media.channel_disconnected': z.object({
    channel_id: zId,
    platform: text(),
    profile: text(),
    reason: text().nullable(),
  }),
  'media.stats_collected': z.object({ profile: text(), platform_count: integer() }),

  'product.model_approved': z.object({ product_id: zId, financial_model_id: zId }),
  'product.handed_off': z.object({ product_id: zId, handoff_id: zId }),
  'product.card_updated': z.object({ product_id: zId }),

  'publication.requested': z.object({ publication_id: zId, publication_type_id: zId }),
  'publication.scheduled': z.object({
    publication_id: zId,
    /** Any text, unlike the `job_id` of other events. */
    job_id: text().nullable(),
  }),
  'publication.published': z.object({
    publication_id: zId,
    platform: text(),
    /** Any text. Whoever draws it as a link opens only http, https and our own paths. */
    post_url: text().nullable(),
  }),
  'publication.failed': z.object({ publication_id: zId, platform: text(), error: text().nullable() }),

  'outreach.campaign_submitted': z.object({ campaign_id: zId }),
  'outreach.campaign_approved': z.object({ campaign_id: zId, approved_by: zId }),
  'outreach.crm_dispatch_confirmed': z.object({ campaign_id: zId, confirmation_id: zId }),
  'outreach.crm_test_requested': z.object({ campaign_id: zId, confirmation_id: zId }),
  'outreach.crm_delivery_recorded': z.object({ campaign_id: zId, delivery_id: zId }),
  'outreach.campaign_sent': z.object({ campaign_id: zId }),
  'outreach.stats_collected': z.object({ campaign_id: zId }),
  'outreach.contact_unsubscribed': z.object({ contact_id: zId }),
  'outreach.contact_bounced': z.object({ contact_id: zId }),
  'outreach.contact_complained': z.object({ contact_id: zId }),

  'mail.delivery_failed': z.object({ email_id: text(), reason: oneOf(['bounced', 'complained']) }),

  'design.requested': z.object({ job_id: zId, project_id: zId.nullable(), brand_id: zId }),
  'design.completed': z.object({ job_id: zId, version_id: zId }),
  'design.failed': z.object({ job_id: zId, project_id: zId.nullable(), reason: text() }),
};
