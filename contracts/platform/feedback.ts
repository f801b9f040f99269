import * as z from 'zod';
import { zId, zTimestamp } from '../base-calls/base-types.ts';
import { integer, list, oneOf, text } from '../validation/vocabulary.ts';

export const feedbackKinds = ['bug', 'idea'] as const;
export const zFeedbackKind = oneOf(feedbackKinds);
export type FeedbackKind = z.infer<typeof zFeedbackKind>;

export const feedbackStatuses = ['new', 'planned', 'done', 'dismissed'] as const;
export const zFeedbackStatus = oneOf(feedbackStatuses);
export type FeedbackStatus = z.infer<typeof zFeedbackStatus>;

// What one report may bring. The records below test only the number of files: the rest is for whoever takes it in.
export const FEEDBACK_SHOTS_MAX = 5;
export const FEEDBACK_FILES_MAX = 5;
export const FEEDBACK_FILE_MAX_BYTES = 25 * 1024 * 1024;
export const FEEDBACK_FILE_EXTENSIONS = ['xlsx', 'xls', 'csv', 'pdf', 'docx', 'doc'] as const;

/** A stored screenshot or file. */
export const zFeedbackShot = z.object({
  path: text(),
  name: text(),
  /** In bytes. */
  size: integer(0),
  mime: text(),
});
export type FeedbackShot = z.infer<typeof zFeedbackShot>;

export const zFeedbackFiles = list(zFeedbackShot, 0, FEEDBACK_FILES_MAX);
export type FeedbackFiles = z.infer<typeof zFeedbackFiles>;

/** An error report or an idea that a user sent from a page of the platform. */
export const zFeedbackReport = z.object({
  id: zId,
  author_user_id: zId.nullable(),
  page_path: text().nullable(),
  kind: zFeedbackKind,
  body: text(),
  screenshot_path: text().nullable(),
  screenshots: list(zFeedbackShot),
  /** Of a spoken report. */
  transcript: text().nullable(),
  ai_summary: text().nullable(),
  ai_priority: text().nullable(),
  status: zFeedbackStatus,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FeedbackReport = z.infer<typeof zFeedbackReport>;
