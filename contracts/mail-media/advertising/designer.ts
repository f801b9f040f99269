// An ad campaign is designed stage by stage by AI runs, whose results are kept as versioned artifacts.
import type * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';

/** The stages after segmentation, which are worked for each segment. */
export const segmentStages = ['meanings', 'leadmagnet', 'funnel', 'simulation'] as const;

export const campaignStages = ['segmentation', ...segmentStages] as const;
export const zCampaignStage = oneOf(campaignStages);
export type CampaignStage = z.infer<typeof zCampaignStage>;

export const adCampaignStatuses = ['draft', 'in_progress', 'designed', 'archived'] as const;
export const zAdCampaignStatus = oneOf(adCampaignStatuses);
export type AdCampaignStatus = z.infer<typeof zAdCampaignStatus>;

export const campaignArtifactStatuses = ['queued', 'running', 'ready', 'failed', 'approved'] as const;
export const zCampaignArtifactStatus = oneOf(campaignArtifactStatuses);
export type CampaignArtifactStatus = z.infer<typeof zCampaignArtifactStatus>;

/** A campaign being designed. One that is read from an advertising platform is a `zAdCampaignNorm`. */
export const zAdCampaign = baseEntity.extend({
  name: text(1),
  product_context: text(),
  product_track_id: zId.nullish(),
  geo: text().nullish(),
  goal: text().nullish(),
  status: zAdCampaignStatus,
  created_by: zId.nullish(),
});
export type AdCampaign = z.infer<typeof zAdCampaign>;

export const zAdSegment = baseEntity.extend({
  campaign_id: zId,
  position: integer(),
  name: text(1),
  analysis_md: text(),
});
export type AdSegment = z.infer<typeof zAdSegment>;

/** The result of one run of a stage. */
export const zCampaignArtifact = baseEntity.extend({
  campaign_id: zId,
  segment_id: zId.nullish(),
  stage: zCampaignStage,
  status: zCampaignArtifactStatus,
  content_md: text(),
  error: text().nullish(),
  agent_run_id: zId.nullish(),
  model: text().nullish(),
  version: integer(),
  updated_by: zId.nullish(),
});
export type CampaignArtifact = z.infer<typeof zCampaignArtifact>;

/** The instruction that guides the runs of one stage. */
export const zCampaignStageTemplate = baseEntity.extend({
  stage: zCampaignStage,
  title: text(1),
  prompt_md: text(1),
  updated_by: zId.nullish(),
});
export type CampaignStageTemplate = z.infer<typeof zCampaignStageTemplate>;
