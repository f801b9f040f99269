/*
 * Describes the stored record of a webinar and that of a programme which groups webinars, with the
 * choices their fields allow. Both extend the same base entity and share the slug rule and the
 * registration modes. A webinar refers to its programme by `series_id` and to its place there by
 * `series_session_number`. Defaults fill in only fields that are left out; null passes only where
 * a field is nullish.
 */
import type * as z from 'zod';
import { flag, integer, matching, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { baseEntity, zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';
import { zWebinarLocalized } from './localized.ts';

/** Not for the sessions of a programme as the app reads them: those are "upcoming", "live" or "completed". */
export const webinarStatuses = ['draft', 'scheduled', 'live', 'ended', 'cancelled', 'archived'] as const;
export const zWebinarStatus = oneOf(webinarStatuses);
export type WebinarStatus = z.infer<typeof zWebinarStatus>;

export const webinarChatModes = ['off', 'moderated', 'open'] as const;
export const zWebinarChatMode = oneOf(webinarChatModes);
export type WebinarChatMode = z.infer<typeof zWebinarChatMode>;

export const webinarRegistrationModes = ['open', 'invite_only', 'closed'] as const;
export const zWebinarRegistrationMode = oneOf(webinarRegistrationModes);
export type WebinarRegistrationMode = z.infer<typeof zWebinarRegistrationMode>;

/**
 * Shared by webinars and programmes. Hyphens may stand anywhere, so the pattern accepts `--`, but
 * it refuses a capital, an underscore or a single character.
 */
const slug = matching(/^[a-z0-9-]{2,80}$/);

/** A scheduled live broadcast. */
export const zWebinar = baseEntity.extend({
  slug,
  title: zWebinarLocalized,
  description: zWebinarLocalized.optional(),
  status: zWebinarStatus,
  scheduled_at: zTimestamp,
  duration_min: integer(5, 720).default(60),
  started_at: zTimestamp.nullish(),
  ended_at: zTimestamp.nullish(),
  host_user_id: zId,
  primary_spoken_lang: zWebinarLang.default('ru'),
  max_attendees: integer(10, 10_000).default(1000),
  peak_concurrent_viewers: integer(0).default(0),
  qa_enabled: flag.default(true),
  chat_mode: zWebinarChatMode.default('moderated'),
  registration_mode: zWebinarRegistrationMode.default('open'),
  auto_record: flag.default(true),
  cover_storage_path: text().nullish(),
  external_domain: text().nullish(),
  settings: valueMap.default({}),
  active_deck_id: zId.nullish(),
  series_id: zId.nullish(),
  series_session_number: integer(1).nullish(),
  published_at: zTimestamp.nullish(),
  cancelled_at: zTimestamp.nullish(),
  cancel_reason: text(0, 2000).nullish(),
});
/**
 * The type after parsing: fields with a default are always present here, though the input may omit
 * them. Fields are checked one by one, so a `live` webinar without `started_at` parses.
 */
export type Webinar = z.infer<typeof zWebinar>;

/**
 * A finished programme is `completed`, whereas a finished webinar is `ended`; the two lists are
 * not interchangeable.
 */
export const webinarSeriesStatuses = ['draft', 'active', 'completed', 'archived'] as const;
export const zWebinarSeriesStatus = oneOf(webinarSeriesStatuses);
export type WebinarSeriesStatus = z.infer<typeof zWebinarSeriesStatus>;

/** A programme of webinars, its numbered sessions. */
export const zWebinarSeries = baseEntity.extend({
  tenant_id: zId.optional(),
  slug,
  title: zWebinarLocalized,
  description: zWebinarLocalized.optional(),
  status: zWebinarSeriesStatus.default('draft'),
  primary_spoken_lang: zWebinarLang.default('en'),
  registration_mode: zWebinarRegistrationMode.default('open'),
  host_user_id: zId,
  published_at: zTimestamp.nullish(),
  settings: valueMap.default({}),
});
/**
 * Unlike a webinar, this keeps `tenant_id` when parsed, and its spoken language defaults to `en`
 * instead of `ru`.
 */
export type WebinarSeries = z.infer<typeof zWebinarSeries>;
