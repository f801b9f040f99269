/*
 * Describes three ways the audience takes part: questions, chat messages and requests for the
 * stage. Each record has its own status list and starts at a default status, and moderation is
 * recorded on the same record. The schemas check a single state and not the step from one state to
 * the next, so the order of statuses is up to the code that writes them.
 */
import * as z from 'zod';
import { flag, integer, oneOf, text, textMap } from '../../validation/vocabulary.ts';
import { zId, zLocalized, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

export const webinarQaStatuses = ['pending', 'approved', 'answered', 'dismissed'] as const;
export const zWebinarQaStatus = oneOf(webinarQaStatuses);
export type WebinarQaStatus = z.infer<typeof zWebinarQaStatus>;

/** A question to the speaker, translated into the speaker's language. */
export const zWebinarQaQuestion = z.object({
  id: zId,
  webinar_id: zId,
  registration_id: zId,
  author_display_name: text(),
  original_lang: text(),
  original_text: text(2, 1000),
  speaker_lang: text(),
  translated_text: text().nullish(),
  translations: textMap.optional(),
  status: zWebinarQaStatus.default('pending'),
  is_pinned: flag.default(false),
  upvote_count: integer(0).default(0),
  moderated_by: zId.nullish(),
  moderated_at: zTimestamp.nullish(),
  answer_text: zLocalized.nullish(),
  /** Seconds into the broadcast. */
  asked_at_offset_sec: integer().nullish(),
  created_at: zTimestamp,
});
export type WebinarQaQuestion = z.infer<typeof zWebinarQaQuestion>;

/**
 * A chat message starts as "visible" while a question starts as "pending", so leaving out the
 * status has opposite effects in the two schemas.
 */
export const webinarChatMessageStatuses = ['pending', 'visible', 'hidden'] as const;
export const zWebinarChatMessageStatus = oneOf(webinarChatMessageStatuses);
export type WebinarChatMessageStatus = z.infer<typeof zWebinarChatMessageStatus>;

/**
 * Both author ids may be absent, so `author_display_name` is the one field that is sure to name
 * the author. A missing role reads as "viewer", so a host or moderator must be marked explicitly.
 */
export const zWebinarChatMessage = z.object({
  id: zId,
  webinar_id: zId,
  registration_id: zId.nullish(),
  author_user_id: zId.nullish(),
  author_display_name: text(1, 120),
  author_role: oneOf(['viewer', 'host', 'moderator']).default('viewer'),
  lang: text().default('en'),
  body: text(1, 1000),
  translations: textMap.optional(),
  status: zWebinarChatMessageStatus.default('visible'),
  is_pinned: flag.default(false),
  created_at: zTimestamp,
});
export type WebinarChatMessage = z.infer<typeof zWebinarChatMessage>;

/**
 * `raised_at` is required, but `on_stage_at` and `ended_at` may be empty whatever the status says.
 * Code that reads "on_stage" or "ended" must still cope with a missing time.
 */
export const webinarStageRequestStatuses = ['raised', 'invited', 'on_stage', 'ended', 'cancelled'] as const;
export const zWebinarStageRequestStatus = oneOf(webinarStageRequestStatuses);
export type WebinarStageRequestStatus = z.infer<typeof zWebinarStageRequestStatus>;

/** Somebody of the audience who asks for the floor. */
export const zWebinarStageRequest = z.object({
  id: zId,
  tenant_id: zId.optional(),
  webinar_id: zId,
  registration_id: zId,
  display_name: text(1, 120),
  spoken_lang: zWebinarLang.default('en'),
  country_code: text(0, 10).nullish(),
  mic_ready: flag.default(false),
  cam_ready: flag.default(false),
  status: zWebinarStageRequestStatus.default('raised'),
  moderated_by: zId.nullish(),
  raised_at: zTimestamp,
  on_stage_at: zTimestamp.nullish(),
  ended_at: zTimestamp.nullish(),
});
export type WebinarStageRequest = z.infer<typeof zWebinarStageRequest>;
