import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, integer, matching, nonBlank, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { billingFields } from '../billing.ts';
import { surveyMisuseClipTargets } from '../design/misuse.ts';
import { zSurveyLocale } from '../locales.ts';
import { surveyServiceClipTargets } from '../service-replies/replies.ts';

/** What a clip says: a question, its prepared follow-up, the idle prompt, a service reply or a reply to misuse. */
export const zSurveyClipTarget = oneOf([
  'main',
  'more',
  'idle',
  ...surveyServiceClipTargets,
  ...surveyMisuseClipTargets,
]);
export type SurveyClipTarget = z.infer<typeof zSurveyClipTarget>;

/** One job that synthesises a clip. Its amounts are US cents. */
export const zSurveyClipJob = z.object({
  target: zSurveyClipTarget.default('main'),
  ...billingFields,
  id: zId,
  request_id: zId,
  version_id: zId,
  question_id: text(),
  locale: zSurveyLocale,
  text_hash: digest,
  voice: text(1),
  requested_by: zId,
  status: oneOf(['reserved', 'verified', 'failed', 'expired']),
  reserved_minor: integer(1),
  actual_minor: integer(0).nullable(),
  clip_path: text().nullable(),
  usage: valueMap,
  lease_expires_at: zTimestamp,
  finished_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type SurveyClipJob = z.infer<typeof zSurveyClipJob>;

const SAMPLES_PER_SECOND = 24_000;
const MAX_CLIP_SECONDS = 300;

/** A stored clip that a verifier has confirmed. Only this proves a clip: the path in a wording comes from the editor. */
export const zSurveyClipCertificate = z
  .object({
    clip_path: matching(/^sha256\/[a-f0-9]{64}\.wav$/),
    audio_hash: digest,
    pcm_hash: digest,
    text_hash: digest,
    locale: zSurveyLocale,
    transcript: nonBlank(),
    verifier: text(1),
    voice: text(1),
    sample_rate: z.literal(SAMPLES_PER_SECOND),
    channels: z.literal(1),
    bits_per_sample: z.literal(16),
    sample_count: integer(1, MAX_CLIP_SECONDS * SAMPLES_PER_SECOND),
    created_at: zTimestamp,
  })
  .refine((clip) => clip.clip_path === `sha256/${clip.audio_hash}.wav`, 'Audio path/hash mismatch');
export type SurveyClipCertificate = z.infer<typeof zSurveyClipCertificate>;
