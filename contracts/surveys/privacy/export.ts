// Everything that is stored about one respondent, handed out section by section and page by page.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { consentDecisions } from '../../platform/privacy/consent.ts';
import { digest, emailAddress, flag, integer, list, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { zSurveyInterviewerPlayback } from '../interview/playback-receipt.ts';
import { transcriptionStatus } from '../processing/transcriptions.ts';
import { interviewerSampleCount, speechSourceKind } from '../speech.ts';
import { zSurveyPersonalSnapshot } from '../summaries/personal-snapshot.ts';
import { audioBucket, pathInBucket, RECORDINGS_BUCKET } from './storage.ts';

const audioSections = ['raw_audio', 'interviewer_audio', 'result_audio'] as const;

export const surveyPrivacyExportSections = [
  'sessions',
  'turns',
  'fragments',
  'transcriptions',
  'misuse',
  'misuse_sources',
  'answers',
  'personal_results',
  'consents',
  'contacts',
  ...audioSections,
] as const;

/** The request for one page of a section. */
export const zSurveyPrivacyExportInput = z.object({
  respondent_id: zId,
  section: oneOf(surveyPrivacyExportSections),
  /** The `next` of the page before; null for the first page. */
  after: zId.nullable().default(null),
});
export type SurveyPrivacyExportInput = z.infer<typeof zSurveyPrivacyExportInput>;

/** A page whose rows are still to be read with the record of their section. */
export const zSurveyPrivacyDatabasePage = z.object({
  rows: list(z.unknown(), 0, 100),
  /** Null after the last page. */
  next: zId.nullable(),
});
export type SurveyPrivacyDatabasePage = z.infer<typeof zSurveyPrivacyDatabasePage>;

/** The request for the file of one audio row. The service must check that the row is this respondent's. */
export const zSurveyPrivacyAudioInput = zSurveyPrivacyExportInput.extend({ section: oneOf(audioSections), id: zId });
export type SurveyPrivacyAudioInput = z.infer<typeof zSurveyPrivacyAudioInput>;

export const zSurveyPrivacySession = z.object({
  id: zId,
  wave_id: zId,
  version_id: zId,
  locale: text(),
  segment: text(),
  region: text().nullable(),
  /** The respondent's answers to the qualification questions. */
  qualification: valueMap,
  first_touch: valueMap,
  last_touch: valueMap,
  status: text(),
  is_test: flag,
  started_at: zTimestamp.nullable(),
  ended_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type SurveyPrivacySession = z.infer<typeof zSurveyPrivacySession>;

const rowOfQuestion = { id: zId, session_id: zId, question_id: text() };

export const zSurveyPrivacyFragment = z.object({
  ...rowOfQuestion,
  text: text(),
  started_ms: integer(0),
  ended_ms: integer(0),
  created_at: zTimestamp,
});
export type SurveyPrivacyFragment = z.infer<typeof zSurveyPrivacyFragment>;

export const zSurveyPrivacyTurn = zSurveyPrivacyFragment.extend({ locale: text() });
export type SurveyPrivacyTurn = z.infer<typeof zSurveyPrivacyTurn>;

export const zSurveyPrivacyTranscription = zSurveyPrivacyFragment.extend({
  text: text().nullable(),
  voice_run_id: zId,
  status: transcriptionStatus,
  model: text(),
  audio_hash: digest,
});
export type SurveyPrivacyTranscription = z.infer<typeof zSurveyPrivacyTranscription>;

export const zSurveyPrivacyAnswer = z.object({
  source_kind: speechSourceKind.optional(),
  source_id: zId.optional(),
  selected_for_analysis: flag.optional(),
  ...rowOfQuestion,
  original_text: text(),
  translation_ru: text().nullable(),
  locale: text(),
  started_ms: integer(0),
  ended_ms: integer(0),
});
export type SurveyPrivacyAnswer = z.infer<typeof zSurveyPrivacyAnswer>;

export const zSurveyPrivacyMisuse = z.object({
  ...rowOfQuestion,
  marker: text(),
  status: text(),
  verdict: text().nullable(),
  action: text().nullable(),
  strike: flag,
  review_status: text(),
  created_at: zTimestamp,
  completed_at: zTimestamp.nullable(),
});
export type SurveyPrivacyMisuse = z.infer<typeof zSurveyPrivacyMisuse>;

export const zSurveyPrivacyMisuseSource = z.object({
  ...rowOfQuestion,
  working_text: text(),
  /** The `text` of the stored source. */
  independent_text: text().nullable(),
  status: text(),
  started_ms: integer(0),
  ended_ms: integer(0),
  model: text().nullable(),
  diagnostics: z.unknown().optional(),
});
export type SurveyPrivacyMisuseSource = z.infer<typeof zSurveyPrivacyMisuseSource>;

/** A personal result that isn't built yet has no row. */
export const zSurveyPrivacyPersonalResult = z.object({
  id: zId,
  snapshot: zSurveyPersonalSnapshot,
  created_at: zTimestamp,
});
export type SurveyPrivacyPersonalResult = z.infer<typeof zSurveyPrivacyPersonalResult>;

export const zSurveyPrivacyConsent = z.object({
  id: zId,
  purpose: text(),
  decision: oneOf(consentDecisions),
  policy_version: text().nullable(),
  entity_id: zId.nullable(),
  occurred_at: zTimestamp,
});
export type SurveyPrivacyConsent = z.infer<typeof zSurveyPrivacyConsent>;

// Admission collects e-mail addresses only. Should phone numbers ever be stored, the export needs them too.
const contactKind = z.literal('email');

export const zSurveyPrivacyContact = z.object({
  id: zId,
  kind: contactKind,
  value: emailAddress(),
  verified_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type SurveyPrivacyContact = z.infer<typeof zSurveyPrivacyContact>;

/** A contact as it is stored, before it is deciphered for the export. */
export const zSurveyPrivacyEncryptedContact = z.object({
  id: zId,
  kind: contactKind,
  ciphertext: text(),
  key_version: text(),
  value_hash: digest,
  verified_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type SurveyPrivacyEncryptedContact = z.infer<typeof zSurveyPrivacyEncryptedContact>;

/** A row of "raw_audio" or "result_audio". */
export const zSurveyPrivacyAudio = z.object({
  id: zId,
  session_id: zId,
  bucket: audioBucket,
  audio_hash: digest,
  started_ms: integer(0),
  ended_ms: integer(1),
  /** Whether the file still exists. */
  available: flag,
});
export type SurveyPrivacyAudio = z.infer<typeof zSurveyPrivacyAudio>;

/** An audio row with the place of its file, which the row itself doesn't tell. */
export const zSurveyPrivacyStoredAudio = zSurveyPrivacyAudio.extend({ path: pathInBucket });
export type SurveyPrivacyStoredAudio = z.infer<typeof zSurveyPrivacyStoredAudio>;

/** A recording and its playback receipt, read apart: a fault in the one doesn't silence the rule of the other. */
export const zSurveyPrivacyInterviewerAudio = z
  .object({
    id: zId,
    session_id: zId,
    bucket: z.literal(RECORDINGS_BUCKET),
    audio_hash: digest,
    observed_at_ms: integer(0),
    sample_count: interviewerSampleCount,
    available: flag,
  })
  .and(zSurveyInterviewerPlayback);
export type SurveyPrivacyInterviewerAudio = z.infer<typeof zSurveyPrivacyInterviewerAudio>;

export const zSurveyPrivacyStoredInterviewerAudio = zSurveyPrivacyInterviewerAudio.and(
  z.object({ path: pathInBucket }),
);
export type SurveyPrivacyStoredInterviewerAudio = z.infer<typeof zSurveyPrivacyStoredInterviewerAudio>;
