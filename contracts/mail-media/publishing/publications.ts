// A publication from idea to result. Its links are any text: whoever draws them opens http and https only.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, mapOf, oneOf, text, textMap } from '../../validation/vocabulary.ts';
import { zPublicationFormat } from './publication-types.ts';
import { zRecurrence } from './recurrence.ts';

/** The process template from which the approval of a publication is started. */
export const MEDIA_APPROVAL_TEMPLATE_ID = '12ce3d2b-74e0-46fe-9e0a-2e1cae12bdd6';
/** The approving step of that template. */
export const MEDIA_APPROVAL_STEP_ID = '4634bacf-e225-43b9-a022-de835dd8f70c';
/** The entity type under which others, such as its approval, refer to a publication. */
export const MEDIA_PUBLICATION_ENTITY = 'media_publication';

export const publicationStatuses = [
  'draft',
  'pending',
  'approved',
  'dispatching',
  'scheduled',
  'published',
  'failed',
  'rejected',
  'canceled',
] as const;
export const zPublicationStatus = oneOf(publicationStatuses);
export type PublicationStatus = z.infer<typeof zPublicationStatus>;

export const ideaStatuses = ['new', 'in_work', 'rejected', 'done'] as const;
export const zIdeaStatus = oneOf(ideaStatuses);
export type IdeaStatus = z.infer<typeof zIdeaStatus>;

/** The outcome of one publication on one channel. */
export const zChannelResult = z
  .object({
    success: flag,
    url: text(),
    publish_id: text(),
    error: text(),
    at: zTimestamp,
    reminded_at: zTimestamp,
  })
  .partial();
export type ChannelResult = z.infer<typeof zChannelResult>;

export const zMediaPublication = z.object({
  id: zId,
  publication_type_id: zId,
  format: zPublicationFormat,
  title: text(1),
  description: text().nullable(),
  utm_channel_id: zId.nullable(),
  utm_campaign: text().nullable(),
  target_url: text().nullable(),
  /** The target with its UTM tags. */
  final_url: text().nullable(),
  /** In file storage. */
  media_paths: list(text()),
  channel_ids: list(zId),
  /** The code of a format for each channel. */
  channel_formats: textMap,
  channel_overrides: mapOf(text(), z.object({ text: text().optional() })),
  first_comment: text().nullable(),
  internal_note: text().nullable(),
  /** The alternative texts of the media. */
  media_alt: textMap,
  label_ids: list(zId),
  recurrence: zRecurrence.nullable(),
  evergreen: flag,
  recycled_at: zTimestamp.nullable(),
  deadline: text().nullable(),
  scheduled_at: zTimestamp.nullable(),
  timezone: text().nullable(),
  status: zPublicationStatus,
  dispatch_started_at: zTimestamp.nullable(),
  dispatch_error: text().nullable(),
  bg_override: text().nullable(),
  /** The run of the approval process. */
  rf_run_id: zId.nullable(),
  upload_post_jobs: textMap,
  channel_results: mapOf(text(), zChannelResult),
  requested_by: zId,
  submitted_at: zTimestamp.nullable(),
  published_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type MediaPublication = z.infer<typeof zMediaPublication>;

/** A post that was found at a publishing service. */
export const zMediaExternalPost = z.object({
  id: zId,
  job_id: text(),
  profile: text().nullable(),
  platforms: list(text()),
  title: text().nullable(),
  post_type: text().nullable(),
  scheduled_at: zTimestamp.nullable(),
  published: flag,
  post_url: text().nullable(),
  seen_at: zTimestamp,
  created_at: zTimestamp,
});
export type MediaExternalPost = z.infer<typeof zMediaExternalPost>;

export const zPublicationIdea = z.object({
  id: zId,
  title: text(1),
  description: text().nullable(),
  link: text().nullable(),
  publication_type_id: zId.nullable(),
  status: zIdeaStatus,
  author_user_id: zId,
  /** The publication that was made from the idea. */
  publication_id: zId.nullable(),
  reject_reason: text().nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PublicationIdea = z.infer<typeof zPublicationIdea>;
