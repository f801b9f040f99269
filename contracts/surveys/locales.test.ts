/*
 * Checks both halves of the language rule: "ru-RU" doesn't stand in for the source "ru", and no
 * locale may repeat.
 */
import { testChanges } from '../testing/issues.ts';
import { defaultSurveyLanguages, zSurveyLanguages } from './locales.ts';

testChanges('the default choice of languages', zSurveyLanguages, defaultSurveyLanguages, [
  [{ locales: ['ru-RU'] }, ['Invalid survey language configuration']],
  [{ locales: ['ru', 'en', 'ru'] }, ['Invalid survey language configuration']],
]);
