// For how many days a tenant's data is kept. A stored null, false or empty text reads as 0 days, not as the default.
import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { storedField, storedNumber } from '../../validation/stored-values.ts';
import { integer } from '../../validation/vocabulary.ts';

const wholeDaysOr = (fallback: number, max: number) => (value: unknown) => {
  const days = storedNumber(value);
  return Number.isFinite(days) && days >= 0 ? Math.min(Math.floor(days), max) : fallback;
};

export const VIDEO_RETENTION_KEY = 'video_retention_days';
export const VIDEO_RETENTION_DEFAULT = 180;
export const VIDEO_RETENTION_MAX = 3650;
export const parseVideoRetention = wholeDaysOr(VIDEO_RETENTION_DEFAULT, VIDEO_RETENTION_MAX);

export const AUDIO_TRACK_RETENTION_KEY = 'audio_track_retention_days';
export const AUDIO_TRACK_RETENTION_DEFAULT = 365;
export const AUDIO_TRACK_RETENTION_MAX = 3650;
export const parseAudioTrackRetention = wholeDaysOr(AUDIO_TRACK_RETENTION_DEFAULT, AUDIO_TRACK_RETENTION_MAX);

export const RETENTION_KEY = 'retention_days';
export const RETENTION_MAX_DAYS = 3650;

const daysKept = integer(0, RETENTION_MAX_DAYS);

/** The days for which each kind of the platform's own records is kept. */
export const zRetentionSettings = z.object({
  /** Domain events. */
  events: daysKept,
  agent_runs: daysKept,
  notifications: daysKept,
  audit_log: daysKept,
  chat_push_queue: daysKept,
  cron_runs: daysKept,
});
export type RetentionSettings = z.infer<typeof zRetentionSettings>;

export const RETENTION_DEFAULTS = frozen<RetentionSettings>({
  events: 0,
  agent_runs: 730,
  notifications: 180,
  chat_push_queue: 14,
  cron_runs: 30,
  audit_log: 0,
});

/** In display order. */
export const RETENTION_FIELDS = frozen([
  'cron_runs',
  'chat_push_queue',
  'notifications',
  'agent_runs',
  'events',
  'audit_log',
]);

/** Field by field. Too many days are capped, while a fraction keeps the default. */
export function parseRetention(value: unknown): RetentionSettings {
  const settings = { ...RETENTION_DEFAULTS };
  for (const field of RETENTION_FIELDS) {
    const days = storedNumber(storedField(value, field));
    if (Number.isInteger(days) && days >= 0) settings[field] = Math.min(days, RETENTION_MAX_DAYS);
  }
  return settings;
}
