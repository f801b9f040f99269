/*
 * Checks the rules that tie fields of the authoring model's answers together: a question's kind
 * with its options, and an issue with its suggestion.
 */
import { testChanges } from '../../testing/issues.ts';
import { zSurveyDraftQuestion, zSurveyQuestionCheck } from './model-calls.ts';

const question = {
  text: 'Which?',
  alternates: ['Which one?', 'Your pick?'],
  kind: 'single_choice',
  options: ['Чай', 'Кофе'],
};
const OPTIONS = 'Choice questions need 2–8 distinct options; open questions none';

// ' чай ' equals 'Чай' once trimmed and lowercased, leaving one distinct option. The last row
// breaks two rules at once, three alternates instead of two and a blank one, and both are
// reported.
testChanges('a drafted question', zSurveyDraftQuestion, question, [
  [{ options: ['Чай'] }, [OPTIONS]],
  [{ options: ['Чай', ' чай '] }, [OPTIONS]],
  [{ options: [...'123456789'] }, ['options: too_big']],
  [{ kind: 'open' }, [OPTIONS]],
  [{ kind: 'open', options: [] }, []],
  [{ alternates: ['a', ' ', 'c'] }, ['alternates: too_big', 'alternates.1: Text cannot be blank']],
]);

testChanges('a check that found nothing', zSurveyQuestionCheck, { issue: 'none', suggestion: null }, [
  [{ issue: 'leading' }, ['An issue needs a suggestion']],
  [{ suggestion: 'Ask less.' }, ['An issue needs a suggestion']],
  [{ issue: 'double', suggestion: 'Ask less.' }, []],
  [{ issue: 'unclear', suggestion: '' }, ['suggestion: Text cannot be blank']],
]);
