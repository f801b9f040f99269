import { findings } from '../../validation/vocabulary.ts';
import { uncheckedContent } from './version-fields.ts';
import { contentFaults } from './version-rules.ts';

/** A finished questionnaire. Its issues tell all that is wrong at once: in single fields first, then between them. */
export const zSurveyVersionContent = uncheckedContent.check(findings(contentFaults));
export type { SurveyVersionContent } from './version-fields.ts';
