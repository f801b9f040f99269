/*
 * Describes the frozen input of a processing job: a session and its survey version, with the
 * speech, playbacks and audio that belong to it, under one hash. Each source is checked by itself.
 * It may last no time at all but may not end before it starts, and a transcription may not be
 * blank, while the other kinds may.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { digest, integer, list, text } from '../../validation/vocabulary.ts';
import { zSurveyVersion } from '../design/version.ts';
import { zSurveySession } from '../fieldwork/sessions.ts';
import { zSurveyAudioSegment, zSurveyQuestionPlayback } from '../interview/recordings.ts';
import { speechSourceKind, speechText } from '../speech.ts';

/**
 * Bounds playbacks, sources and audio separately, so the three lists may hold 30,000 rows
 * together. A longer list is refused, not cut short.
 */
const MAX_ROWS = 10_000;

/** One piece of a session's speech. */
export const zSurveyProcessingSource = z
  .object({
    id: zId,
    kind: speechSourceKind,
    /** Of the voice run, not of the processing run. */
    runId: zId,
    questionId: text(1),
    text: speechText,
    startedMs: integer(0),
    endedMs: integer(0),
    createdAt: zTimestamp,
  })
  .refine((source) => source.endedMs >= source.startedMs)
  .refine((source) => source.kind !== 'transcription' || !isBlank(source.text));
export type SurveyProcessingSource = z.infer<typeof zSurveyProcessingSource>;

/** A session as it is frozen for a processing job to work from. */
export const zSurveyProcessingSnapshot = z.object({
  source_hash: digest,
  playbacks: list(zSurveyQuestionPlayback, 0, MAX_ROWS),
  session: zSurveySession,
  version: zSurveyVersion,
  sources: list(zSurveyProcessingSource, 0, MAX_ROWS),
  audio: list(zSurveyAudioSegment, 0, MAX_ROWS),
  skipped_question_ids: list(text()),
});
export type SurveyProcessingSnapshot = z.infer<typeof zSurveyProcessingSnapshot>;
