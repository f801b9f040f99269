import { findings } from '../../validation/vocabulary.ts';
import { uncheckedContent } from './version-fields.ts';
import { contentFaults } from './version-rules.ts';

/**
 * A finished questionnaire. Its issues tell what is wrong in single fields first, then between them, but not always all
 * of it: a list's 1,000th issue silences the rules, and they stop at their own 1,000th. An honest draft gets there with
 * 19 locales and 10 untranslated questions, so read it again when the told faults are mended.
 */
export const zSurveyVersionContent = uncheckedContent.check(findings(contentFaults));
export type { SurveyVersionContent } from './version-fields.ts';
