/*
 * Describes how far a survey's translations have come: one source locale and, for each target
 * locale, a record of both fingerprints, the origin and the state of the check. The refinement
 * ties origin, profile and request together, so they have to change together. Nothing here
 * compares locales with each other; the rules of the version content refuse a source that is not
 * declared and a source among its own targets.
 */
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import {
  zTranslateItemsRequest,
  zTranslationContext,
  zTranslationFingerprint,
  zTranslationMode,
  zTranslationNote,
  zTranslationResultItem,
} from '../../finance-documents/translation/survey-items.ts';
import { list, oneOf } from '../../validation/vocabulary.ts';
import { byLocale, zSurveyLocale } from '../locales.ts';

/** The state of the translation into one locale. A machine's names its profile and request, a manual one neither. */
export const zSurveyTranslationTarget = z
  .strictObject({
    source_fingerprint: zTranslationFingerprint,
    target_fingerprint: zTranslationFingerprint,
    origin: oneOf(['translation', 'manual']),
    profile: zTranslateItemsRequest.shape.profile.nullable(),
    mode: zTranslationMode,
    qa_state: zTranslationResultItem.shape.qa_state,
    notes: list(zTranslationNote.extend({ item_id: zTranslationResultItem.shape.id.nullable() }), 0, 32_768),
    request_id: zId.nullable(),
  })
  .refine(
    ({ origin, profile, request_id }) =>
      origin === 'manual' ? profile === null && request_id === null : profile !== null && request_id !== null,
    'Invalid translation origin',
  );
export type SurveyTranslationTarget = z.infer<typeof zSurveyTranslationTarget>;

/**
 * Strict like its targets: an unknown key is an error and is not dropped. An absent
 * `research_context` becomes an empty string.
 */
export const zSurveyLocalization = z.strictObject({
  schema_version: z.literal(1),
  source_locale: zSurveyLocale,
  /** What the translator may know about the survey. */
  research_context: zTranslationContext.shape.research_context.default(''),
  targets: byLocale(zSurveyTranslationTarget),
});
export type SurveyLocalization = z.infer<typeof zSurveyLocalization>;
