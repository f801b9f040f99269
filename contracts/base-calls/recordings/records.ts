import * as z from 'zod';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zMeetingRecordingEntityType } from '../calls/video-room.ts';

export const meetingRecordingStatuses = ['recording', 'done', 'failed'] as const;
export const zMeetingRecordingStatus = oneOf(meetingRecordingStatuses);
export type MeetingRecordingStatus = z.infer<typeof zMeetingRecordingStatus>;

export const meetingRecordingTrackStatuses = ['recording', 'done', 'failed'] as const;
export const zMeetingRecordingTrackStatus = oneOf(meetingRecordingTrackStatuses);
export type MeetingRecordingTrackStatus = z.infer<typeof zMeetingRecordingTrackStatus>;

/** Why a recording can't be read. */
export const zRecordingReadError = oneOf(['not_found', 'unavailable', 'purged', 'processing', 'failed', 'no_video']);
export type RecordingReadError = z.infer<typeof zRecordingReadError>;

export const RECORDING_CARD_READ_OP = 'card';
export const RECORDING_MEDIA_READ_OP = 'media';

/** The recording of one media room. */
export const zMeetingRecording = z.object({
  id: zId,
  room: text(1),
  entity_type: zMeetingRecordingEntityType,
  entity_id: zId,
  /** The media server's recording output. */
  egress_id: text().nullish(),
  status: zMeetingRecordingStatus,
  file_path: text().nullish(),
  duration_seconds: integer().nullish(),
  size_bytes: integer().nullish(),
  started_by: zId.nullish(),
  started_at: zTimestamp,
  ended_at: zTimestamp.nullish(),
  transcript: text().nullish(),
  summary: text().nullish(),
  created_at: zTimestamp,
});
export type MeetingRecording = z.infer<typeof zMeetingRecording>;

/** One participant's sound, recorded apart from the room's. */
export const zMeetingRecordingTrack = z.object({
  id: zId,
  recording_id: zId,
  participant_identity: text(1),
  participant_name: text().nullish(),
  track_id: text(1),
  egress_id: text().nullish(),
  status: zMeetingRecordingTrackStatus,
  file_path: text().nullish(),
  duration_seconds: integer().nullish(),
  size_bytes: integer().nullish(),
  started_at: zTimestamp,
  ended_at: zTimestamp.nullish(),
  /** When the file was removed. */
  purged_at: zTimestamp.nullish(),
  error: text().nullish(),
  created_at: zTimestamp,
});
export type MeetingRecordingTrack = z.infer<typeof zMeetingRecordingTrack>;

export const zMeetingRecordingControlState = z.object({
  /** Whether a recording runs now. */
  recording: flag,
  failedRecordingId: zId.nullable(),
});
export type MeetingRecordingControlState = z.infer<typeof zMeetingRecordingControlState>;

/** A position in a recording, in milliseconds from its start. */
const position = integer(0);

export const zMeetingRecordingUtterance = z.object({
  id: zId.optional(),
  recording_id: zId.optional(),
  /** Also the number of the utterance's subtitle. */
  seq: integer(0),
  speaker_identity: text(1),
  speaker_name: text().nullish(),
  lang: text().nullish(),
  /** The pitch of the speaker's voice, in hertz. */
  f0_hz: z.number().min(40).max(600).nullish(),
  start_ms: position,
  end_ms: position,
  text: text(1),
  translated_text: text().nullish(),
  /** Whether the times are only about right. */
  approximate: flag.optional(),
});
export type MeetingRecordingUtterance = z.infer<typeof zMeetingRecordingUtterance>;

export const zMeetingRecordingChapter = z.object({
  title: text(1, 160),
  startMs: position,
  summary: text(0, 400).nullish(),
});
export type MeetingRecordingChapter = z.infer<typeof zMeetingRecordingChapter>;

/** Where in the recording something was said, and by whom. */
const source = {
  atMs: position.nullish(),
  quote: text(0, 320).nullish(),
  speakerName: text(0, 120).nullish(),
};

export const zMeetingRecordingDecisionDetail = z.object({
  text: text(1, 500),
  ...source,
});
export type MeetingRecordingDecisionDetail = z.infer<typeof zMeetingRecordingDecisionDetail>;

/** A task that the recording suggests. */
export const zMeetingRecordingTaskCandidate = z.object({
  title: text(1, 300),
  positionCode: text().nullable(),
  dueDays: integer(1, 90).nullable(),
  ...source,
});
export type MeetingRecordingTaskCandidate = z.infer<typeof zMeetingRecordingTaskCandidate>;

/** One participant's sound as a player loads it. */
export const zMeetingRecordingAudioTrackSource = z.object({
  id: zId,
  participantIdentity: text(1),
  participantName: text().nullish(),
  url: text(1),
  /** When the track begins. */
  offsetMs: position,
  durationSeconds: z.number().nullish(),
});
export type MeetingRecordingAudioTrackSource = z.infer<typeof zMeetingRecordingAudioTrackSource>;
