import * as z from 'zod';
import { oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zLocalized, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

export const webinarSpeakerRoles = ['host', 'speaker', 'moderator'] as const;
export const zWebinarSpeakerRole = oneOf(webinarSpeakerRoles);
export type WebinarSpeakerRole = z.infer<typeof zWebinarSpeakerRole>;

/** A user of the platform, or a guest from outside with a name of their own. */
export const zWebinarSpeaker = z.object({
  id: zId,
  webinar_id: zId,
  user_id: zId.nullish(),
  external_name: zLocalized.nullish(),
  role: zWebinarSpeakerRole.default('speaker'),
  spoken_lang: zWebinarLang.default('ru'),
  speaker_guest_token_hash: text().nullish(),
  created_at: zTimestamp,
});
export type WebinarSpeaker = z.infer<typeof zWebinarSpeaker>;
