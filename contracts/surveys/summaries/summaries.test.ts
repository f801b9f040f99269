/*
 * Checks that themes have distinct ids and belong to a listed question.
 */
import { testChanges } from '../../testing/issues.ts';
import { id, otherId } from '../../testing/samples.ts';
import { zSurveySummaryInput } from './summaries.ts';

const question = { id: 'q1', text: 'Why?', base: 9, answered: 7, skipped: 1 };
const quote = { id, answer_id: id, locale: 'de', text: 'Zu teuer' };
const theme = { id, question_id: 'q1', title: 'Price', people: 3, quotes: [quote] };
const outside = 'Theme outside the questions';

// Repeated questions pass, since their ids are gathered in a set, but repeated themes don't. An
// empty question list gives two issues, as its theme then has no question either.
testChanges('the input of a summary', zSurveySummaryInput, { locale: 'en', questions: [question], themes: [theme] }, [
  [{ questions: [question, question], themes: [theme, { ...theme, id: otherId }] }, []],
  [{ themes: [theme, { ...theme, id: otherId, question_id: 'q2' }] }, [outside]],
  [{ themes: [theme, theme] }, [outside]],
  [{ questions: [] }, ['questions: too_small', outside]],
]);
