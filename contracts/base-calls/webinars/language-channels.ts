/*
 * Describes how a webinar is interpreted into one language, with the allowed audio modes and
 * channel statuses as separate lists. A channel given only its ids, language and creation time
 * parses as mandatory, "forced" and "configured", with captions and ear audio on.
 */
import * as z from 'zod';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

export const webinarAudioModes = ['forced', 'on_demand'] as const;
export const zWebinarAudioMode = oneOf(webinarAudioModes);
export type WebinarAudioMode = z.infer<typeof zWebinarAudioMode>;

export const webinarChannelStatuses = ['configured', 'active', 'degraded', 'stopped'] as const;
export const zWebinarChannelStatus = oneOf(webinarChannelStatuses);
export type WebinarChannelStatus = z.infer<typeof zWebinarChannelStatus>;

/** The interpretation of a webinar into one language: its captions and its synthetic voice. */
export const zWebinarLanguageChannel = z.object({
  id: zId,
  webinar_id: zId,
  lang: zWebinarLang,
  is_mandatory: flag.default(true),
  audio_mode: zWebinarAudioMode.default('forced'),
  fallback_locale: zWebinarLang.nullish(),
  voice_id: text().nullish(),
  voice_register: oneOf(['low', 'mid', 'high']).nullish(),
  realtime_captions: flag.default(true),
  realtime_ear_audio: flag.default(true),
  custom_keyterms: list(text()).default([]),
  livekit_audio_track_sid: text().nullish(),
  status: zWebinarChannelStatus.default('configured'),
  created_at: zTimestamp,
});
/**
 * A default fills in for a missing field only; a null is still handed to the field's own schema.
 * The fields marked `nullish` accept null and keep it.
 */
export type WebinarLanguageChannel = z.infer<typeof zWebinarLanguageChannel>;
