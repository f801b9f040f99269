// What the advertising platforms report, in one shape whatever the platform, and the settings of that import.
import * as z from 'zod';
import {
  currencyCode,
  dayByForm,
  fields,
  flag,
  integer,
  list,
  oneOf,
  text,
  valueMap,
} from '../../validation/vocabulary.ts';

/**
 * The pattern used through most of these lists: the constant array feeds the schema, and the type
 * is inferred from the schema, so a value added to the array reaches all three.
 */
export const adPlatforms = ['meta', 'google', 'tiktok'] as const;
export const zAdPlatform = oneOf(adPlatforms);
export type AdPlatform = z.infer<typeof zAdPlatform>;

/**
 * Both kinds belong to one platform. `zAdConnectorSettings` falls back to the first of them when
 * no source is given.
 */
export const adSourceKinds = ['meta_api', 'meta_export'] as const;
export const zAdSourceKind = oneOf(adSourceKinds);
export type AdSourceKind = z.infer<typeof zAdSourceKind>;

export const adLevels = ['account', 'campaign', 'adset', 'ad'] as const;
export const zAdLevel = oneOf(adLevels);
export type AdLevel = z.infer<typeof zAdLevel>;

export const adObjectives = ['leads', 'awareness', 'traffic', 'engagement', 'sales', 'app', 'other'] as const;
export const zAdObjective = oneOf(adObjectives);
export type AdObjective = z.infer<typeof zAdObjective>;

export const adBreakdowns = ['country', 'age_gender', 'placement'] as const;
export const zAdBreakdown = oneOf(adBreakdowns);
export type AdBreakdown = z.infer<typeof zAdBreakdown>;

export const adCreativeKinds = ['video', 'image', 'share', 'other'] as const;
export const zAdCreativeKind = oneOf(adCreativeKinds);
export type AdCreativeKind = z.infer<typeof zAdCreativeKind>;

/** What starts a run of the import. */
export const adSyncTriggers = ['cron', 'manual', 'backfill'] as const;
export const zAdSyncTrigger = oneOf(adSyncTriggers);
export type AdSyncTrigger = z.infer<typeof zAdSyncTrigger>;

/**
 * 'partial' is a state of its own, so code that looks only for 'ok' or 'failed' misses some runs.
 */
export const adSyncStatuses = ['running', 'ok', 'partial', 'failed'] as const;
export const zAdSyncStatus = oneOf(adSyncStatuses);
export type AdSyncStatus = z.infer<typeof zAdSyncStatus>;

export const adAccountStatuses = ['active', 'paused'] as const;
export const adActivityOrigins = ['platform', 'derived'] as const;

export const adSignalSeverities = ['info', 'warning', 'critical'] as const;
export const zAdSignalSeverity = oneOf(adSignalSeverities);
export type AdSignalSeverity = z.infer<typeof zAdSignalSeverity>;

export const adSignalStatuses = ['open', 'resolved'] as const;

/**
 * Narrower than `adLevels`: a rule for names cannot be set at the account level.
 */
export const adNameRuleLevels = ['campaign', 'adset', 'ad'] as const;
export const zAdNameRuleLevel = oneOf(adNameRuleLevels);
export type AdNameRuleLevel = z.infer<typeof zAdNameRuleLevel>;

export const adObjectChanges = ['created', 'status', 'budget', 'schedule'] as const;
export const zAdObjectChange = oneOf(adObjectChanges);
export type AdObjectChange = z.infer<typeof zAdObjectChange>;

/**
 * These names become the keys of `counts`, and through it required fields of both the daily rows
 * and the breakdown rows. Adding a name here makes rows without it fail in both schemas.
 */
export const adCountMetrics = [
  'impressions',
  'clicks_all',
  'link_clicks',
  'landing_views',
  'leads',
  'messaging_started',
  'engagements',
  'reactions',
  'comments',
  'saves',
  'video_plays',
  'video_views_3s',
  'video_thruplays',
  'video_p25',
  'video_p50',
  'video_p75',
  'video_p95',
  'video_p100',
] as const;

/** All in the account's currency: spend in millionths of it, budgets in its minor unit. */
export const adMoneyFields = ['spend_micros', 'daily_budget_minor', 'lifetime_budget_minor'] as const;

/** The platform's own identifier of an object. */
const externalId = text(1);
/**
 * Each metric must be a whole number from 0 up. A metric that was not reported has to arrive as 0,
 * because neither null nor a missing key passes.
 */
const counts = fields(adCountMetrics, integer(0));
/**
 * Null and 0 are both accepted and stay distinct, but the key itself must be present. In a
 * currency with two decimals, a budget of 12.50 is 1250 here, while the same amount as
 * `spend_micros` is 12500000.
 */
const budgets = fields(['daily_budget_minor', 'lifetime_budget_minor'], integer(0).nullable());

/** The facts of one object on one day. */
export const zAdFactRow = z.object({
  ...counts,
  level: zAdLevel,
  external_id: externalId,
  day: dayByForm,
  spend_micros: integer(0),
  reach: integer(0),
  video_watch_ms: integer(0),
  attribution_setting: text().nullable(),
  name: text().nullable(),
  campaign_external_id: text().nullable(),
  adset_external_id: text().nullable(),
});
export type AdFactRow = z.infer<typeof zAdFactRow>;

/** The facts of one object on one day, for one value of a breakdown. */
export const zAdBreakdownRow = z.object({
  ...counts,
  external_id: externalId,
  day: dayByForm,
  breakdown: zAdBreakdown,
  /** The value of the breakdown. */
  bkey: text(1),
  spend_micros: integer(0),
  name: text().nullable(),
});
export type AdBreakdownRow = z.infer<typeof zAdBreakdownRow>;

/**
 * Reach is held for the whole range because daily reach does not add up: one person reached on
 * three days counts three times in the sum of the days, but once in the period. Only accounts and
 * campaigns have such a row.
 */
export const zAdPeriodReach = z.object({
  level: oneOf(['account', 'campaign']),
  external_id: externalId,
  range_from: dayByForm,
  range_to: dayByForm,
  reach: integer(0),
  impressions: integer(0),
});
export type AdPeriodReach = z.infer<typeof zAdPeriodReach>;

/**
 * Spread into the campaign, ad set and ad schemas, so a change here alters all three. Both
 * statuses and the times are plain text, which lets a platform's own values through without
 * mapping them to a fixed list.
 */
const objectHead = {
  external_id: externalId,
  name: text(),
  status: text(),
  effective_status: text(),
  start_at: text().nullable(),
  stop_at: text().nullable(),
  external_created_at: text().nullable(),
  /** The platform's own record. */
  raw: valueMap,
};

/**
 * The objective must be one of `adObjectives` or null, so a platform's own wording has to be
 * mapped before parsing. Keys outside the shape are dropped by `z.object`, and survive only inside
 * `raw`.
 */
export const zAdCampaignNorm = z.object({
  ...objectHead,
  objective: zAdObjective.nullable(),
  ...budgets,
});
export type AdCampaignNorm = z.infer<typeof zAdCampaignNorm>;

/**
 * Either age bound may be null independently of the other, while the lists must be present even
 * when they are empty.
 */
export const zAdTargetingSummary = z.object({
  countries: list(text()),
  geo_other: flag,
  age_min: integer().nullable(),
  age_max: integer().nullable(),
  genders: list(text()),
  locales: list(text()),
  platforms: list(text()),
});
export type AdTargetingSummary = z.infer<typeof zAdTargetingSummary>;

/**
 * Points to its campaign by the platform's identifier instead of being nested in it. Nothing here
 * checks that this campaign is in the same `zAdStructure`.
 */
export const zAdSetNorm = z.object({
  ...objectHead,
  campaign_external_id: externalId,
  optimization_goal: text().nullable(),
  ...budgets,
  targeting: zAdTargetingSummary,
});
export type AdSetNorm = z.infer<typeof zAdSetNorm>;

/**
 * A tag needs a campaign that is not empty; a link without content is written as null, since an
 * empty string fails.
 */
export const zAdLinkTag = z.object({
  campaign: text(1),
  content: text(1).nullable(),
});
export type AdLinkTag = z.infer<typeof zAdLinkTag>;

export const zAdCreativeNorm = z.object({
  external_id: externalId,
  kind: zAdCreativeKind,
  title: text().nullable(),
  body: text().nullable(),
  video_external_id: text().nullable(),
  post_external_id: text().nullable(),
  permalink: text().nullable(),
  thumb_source_url: text().nullable(),
  link_tags: list(zAdLinkTag),
  raw: valueMap,
});
export type AdCreativeNorm = z.infer<typeof zAdCreativeNorm>;

/**
 * Carries the identifiers of both its ad set and its campaign, so an ad can be tied to its
 * campaign without going through the ad set. The creative is embedded whole, or null.
 */
export const zAdNorm = z.object({
  ...objectHead,
  campaign_external_id: externalId,
  adset_external_id: externalId,
  creative: zAdCreativeNorm.nullable(),
});
export type AdNorm = z.infer<typeof zAdNorm>;

export const zAdAccountInfo = z.object({
  external_id: externalId,
  name: text(),
  currency: currencyCode,
  timezone: text(1),
});
export type AdAccountInfo = z.infer<typeof zAdAccountInfo>;

/** Everything of one account at one read. */
export const zAdStructure = z.object({
  campaigns: list(zAdCampaignNorm),
  adsets: list(zAdSetNorm),
  ads: list(zAdNorm),
});
export type AdStructure = z.infer<typeof zAdStructure>;

/** One entry of a platform's activity log. */
export const zAdActivityNorm = z.object({
  external_event_id: externalId,
  event_type: text(1),
  happened_at: text(),
  actor_name: text().nullable(),
  object_external_id: text().nullable(),
  object_name: text().nullable(),
  summary: text().nullable(),
  details: valueMap,
});
export type AdActivityNorm = z.infer<typeof zAdActivityNorm>;

export const zAdNameRule = z.object({
  key: text(1, 60),
  level: zAdNameRuleLevel,
  /** Any text of the tenant's: whoever runs it as an expression must bound its time. */
  pattern: text(1, 500),
  position: integer(),
  enabled: flag,
});
export type AdNameRule = z.infer<typeof zAdNameRule>;

/**
 * Parsing `{}` gives `{ source: 'meta_api', refresh_days: 7 }`. The defaults replace only a
 * missing or undefined value: null still fails, as do 0 and 29 for the days.
 */
export const zAdConnectorSettings = z.object({
  source: zAdSourceKind.default('meta_api'),
  refresh_days: integer(1, 28).default(7),
});
export type AdConnectorSettings = z.infer<typeof zAdConnectorSettings>;
