/*
 * Describes a webinar's recording and the files made from it. One recording holds the overall
 * status and the separate state of its program and camera sources; each track points back to it by
 * `recording_id` and adds a language, a kind and a storage path. Statuses are kept per level, so a
 * recording, its program and a track can each stand differently.
 */
import * as z from 'zod';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

export const webinarRecordingStatuses = ['recording', 'processing', 'ready', 'failed'] as const;
export const zWebinarRecordingStatus = oneOf(webinarRecordingStatuses);
export type WebinarRecordingStatus = z.infer<typeof zWebinarRecordingStatus>;

/** What a recording captures. Each source has an egress of its own and fields with its name in front. */
export const webinarRecordingSources = ['program', 'camera'] as const;
/**
 * A source name is also a prefix: "camera" leads to `camera_egress_id`, `camera_error` and
 * `camera_file_started_at`. Only "program" has a status and a storage path as well, so code that
 * builds field names must not expect `camera_status`.
 */
export const zWebinarRecordingSource = oneOf(webinarRecordingSources);
export type WebinarRecordingSource = z.infer<typeof zWebinarRecordingSource>;

/**
 * There is no "processing" here, unlike in the recording's own statuses, so the one status cannot
 * simply be copied to the other.
 */
export const webinarProgramStatuses = ['recording', 'ready', 'failed'] as const;
export const zWebinarProgramStatus = oneOf(webinarProgramStatuses);
export type WebinarProgramStatus = z.infer<typeof zWebinarProgramStatus>;

export const zWebinarRecording = z.object({
  id: zId,
  webinar_id: zId,
  status: zWebinarRecordingStatus.default('recording'),
  master_video_storage_path: text().nullish(),
  program_video_storage_path: text().nullish(),
  program_status: zWebinarProgramStatus.nullish(),
  program_error: text().nullish(),
  camera_error: text().nullish(),
  program_egress_id: text().nullish(),
  camera_egress_id: text().nullish(),
  program_file_started_at: zTimestamp.nullish(),
  camera_file_started_at: zTimestamp.nullish(),
  duration_sec: integer(0).nullish(),
  is_published_to_viewers: flag.default(false),
  timeline_json_storage_path: text().nullish(),
  started_at: zTimestamp,
  completed_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type WebinarRecording = z.infer<typeof zWebinarRecording>;

/**
 * The kinds cover sound as well as text files, and `codec`, `duration_sec` and `size_bytes` may
 * all be empty. A track without a status counts as "ready", whereas a recording without one counts
 * as "recording".
 */
export const webinarTrackKinds = ['original_floor', 'interpreted_audio', 'subtitles_vtt', 'transcript_json'] as const;
export const zWebinarTrackKind = oneOf(webinarTrackKinds);
export type WebinarTrackKind = z.infer<typeof zWebinarTrackKind>;

/** One file of a recording in one language. */
export const zWebinarRecordingTrack = z.object({
  id: zId,
  recording_id: zId,
  webinar_id: zId,
  lang: zWebinarLang,
  kind: zWebinarTrackKind,
  storage_path: text(),
  codec: text().nullish(),
  duration_sec: integer().nullish(),
  size_bytes: integer().nullish(),
  status: oneOf(['processing', 'ready', 'failed']).default('ready'),
  created_at: zTimestamp,
});
export type WebinarRecordingTrack = z.infer<typeof zWebinarRecordingTrack>;
