// A design job turns a brief into numbered deliverables, and a job may become a template.
import * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text, textMap } from '../../validation/vocabulary.ts';

export const briefCheckStatuses = ['ok', 'warn', 'na'] as const;
export const zBriefCheckStatus = oneOf(briefCheckStatuses);
export type BriefCheckStatus = z.infer<typeof zBriefCheckStatus>;

export const designJobStatuses = ['queued', 'building', 'reviewing', 'ready', 'approved', 'failed'] as const;
export const zDesignJobStatus = oneOf(designJobStatuses);
export type DesignJobStatus = z.infer<typeof zDesignJobStatus>;

/** What the seven numbered automatic checks say of a brief. */
export const zBriefCheck = z.object({
  checks: list(z.object({ id: integer(1, 7), status: zBriefCheckStatus, comment: text(0, 200).optional() })),
});
export type BriefCheck = z.infer<typeof zBriefCheck>;

export const zDesignBrief = z.object({
  /** By the key of their zone. */
  zone_texts: textMap,
  background_wish: text().optional(),
  element_wish: text().optional(),
  /** Each with the key of its slide layout. */
  slides: list(z.object({ layout: text(), zone_texts: textMap })).optional(),
});
export type DesignBrief = z.infer<typeof zDesignBrief>;

export const zDesignJob = baseEntity.extend({
  title: text().nullish(),
  project_id: zId.nullish(),
  brand_id: zId,
  brand_kit_id: zId,
  content_type_id: zId,
  format_key: text().nullish(),
  /** In pixels, as the height is. */
  width: integer(1),
  height: integer(1),
  brief: zDesignBrief,
  background_path: text().nullish(),
  template_id: zId.nullish(),
  status: zDesignJobStatus,
  ai_iterations: integer(0),
  revision_comment: text().nullish(),
  revision_slide: integer(1).nullish(),
  content_asset_id: zId.nullish(),
  publication_type_id: zId.nullish(),
  publication_format: text().nullish(),
  brief_check: zBriefCheck.nullish(),
  /** The clichés that were found in the brief when the job was launched. */
  cliches_at_launch: list(text()).nullish(),
  created_by: zId,
});
export type DesignJob = z.infer<typeof zDesignJob>;

/** One deliverable of a job. */
export const zDesignJobVersion = baseEntity.extend({
  job_id: zId,
  number: integer(1),
  html_path: text(1),
  png_path: text(1),
  pdf_path: text().nullish(),
  review: z.object({ passed: flag, notes: list(text()) }).nullish(),
  user_comment: text().nullish(),
});
export type DesignJobVersion = z.infer<typeof zDesignJobVersion>;

export const zDesignTemplate = baseEntity.extend({
  brand_id: zId,
  content_type_id: zId,
  name: text(1),
  html_path: text(1),
  preview_path: text(1),
  /** The job that it was made from. */
  source_job_id: zId.nullish(),
  is_active: flag,
});
export type DesignTemplate = z.infer<typeof zDesignTemplate>;
