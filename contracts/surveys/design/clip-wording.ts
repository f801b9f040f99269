import * as z from 'zod';
import { zTimestamp } from '../../base-calls/base-types.ts';
import { digest, nonBlank, text } from '../../validation/vocabulary.ts';

/** Absent or null while there is no clip. The editor's client sends them, so only a certificate proves a clip. */
export const clipFields = {
  clip_path: text(1).nullish(),
  clip_verified_at: zTimestamp.nullish(),
  /** The digest of the text that the clip speaks. */
  clip_text_hash: digest.nullish(),
};

/** A fixed text of the interviewer, played from a prepared audio clip once there is one. */
export const zSurveyClipWording = z.object({
  text: nonBlank(text(), 'Question text cannot be blank'),
  ...clipFields,
});
export type SurveyClipWording = z.infer<typeof zSurveyClipWording>;

/** What the interviewer says between the questions to a respondent who is silent or misuses the interview. */
export const remarkWording = zSurveyClipWording.extend({ text: nonBlank(text(0, 1000)) });
