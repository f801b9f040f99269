/*
 * Describes the path from joining a programme to watching a webinar. A series registration belongs
 * to a programme, a webinar registration may point to it by `series_registration_id`, and an
 * attendee record points to the webinar registration by `registration_id`. Passes, tickets and
 * calendar tokens appear only as hash fields, and contact details may be missing at both levels of
 * registration.
 */
import * as z from 'zod';
import { emailAddress, integer, oneOf, text, textMap, valueMap } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

/**
 * The webinar registration below spells out the same three statuses in a list of its own, so a
 * status added here does not reach it.
 */
export const webinarSeriesRegistrationStatuses = ['registered', 'banned', 'cancelled'] as const;
export const zWebinarSeriesRegistrationStatus = oneOf(webinarSeriesRegistrationStatuses);
export type WebinarSeriesRegistrationStatus = z.infer<typeof zWebinarSeriesRegistrationStatus>;

/** A person's registration to a programme, with the digests of their pass and calendar token. */
export const zWebinarSeriesRegistration = z.object({
  id: zId,
  tenant_id: zId.optional(),
  series_id: zId,
  pass_hash: text(1),
  display_name: text(1, 120),
  preferred_lang: zWebinarLang.default('en'),
  country_code: text(0, 10).nullish(),
  region_label: text(0, 120).nullish(),
  curator_user_id: zId.nullish(),
  email: emailAddress().nullish(),
  phone: text(0, 40).nullish(),
  tg_handle: text(0, 64).nullish(),
  referral_code: text(3, 64),
  referred_by_registration_id: zId.nullish(),
  status: zWebinarSeriesRegistrationStatus.default('registered'),
  calendar_token_hash: text(1).nullish(),
  registered_at: zTimestamp,
  last_seen_at: zTimestamp.nullish(),
});
/**
 * `pass_hash` and `referral_code` are required, the code with 3 to 64 characters.
 * `calendar_token_hash` may be null or absent, but not an empty string.
 */
export type WebinarSeriesRegistration = z.infer<typeof zWebinarSeriesRegistration>;

/** A person's ticket to one webinar, perhaps issued from their registration to the programme. */
export const zWebinarRegistration = z.object({
  id: zId,
  webinar_id: zId,
  series_registration_id: zId.nullish(),
  ticket_hash: text(),
  email: emailAddress().nullish(),
  phone: text().nullish(),
  tg_user_id: text().nullish(),
  display_name: text(1, 120),
  preferred_lang: zWebinarLang.default('en'),
  partner_ref_code: text().nullish(),
  utm: textMap.default({}),
  external_contact_ref_id: zId.nullish(),
  status: oneOf(['registered', 'banned', 'cancelled']).default('registered'),
  consent_accepted_at: zTimestamp.nullish(),
  registered_at: zTimestamp,
  last_token_used_at: zTimestamp.nullish(),
});
/**
 * A null `series_registration_id` marks a ticket without a link to a programme, so do not rely on
 * finding one. The email may be left out, but a given one must be an address.
 */
export type WebinarRegistration = z.infer<typeof zWebinarRegistration>;

/** How one registration attends one webinar, kept up to date while the person watches. */
export const zWebinarAttendee = z.object({
  id: zId,
  webinar_id: zId,
  registration_id: zId,
  first_joined_at: zTimestamp,
  last_seen_at: zTimestamp,
  last_left_at: zTimestamp.nullish(),
  watch_duration_sec: integer(0).default(0),
  /** Text in the service's own notation, and no map. */
  watched_ranges: text().default('{}'),
  join_count: integer(1).default(1),
  selected_ear_lang: text().nullish(),
  selected_caption_lang: text().nullish(),
  saw_cta_count: integer(0).default(0),
  clicked_cta_at: zTimestamp.nullish(),
  device_info: valueMap.default({}),
});
/**
 * A record stands for somebody who has joined: `first_joined_at` is required and `join_count`
 * begins at 1, while watch time and CTA views begin at 0.
 */
export type WebinarAttendee = z.infer<typeof zWebinarAttendee>;
