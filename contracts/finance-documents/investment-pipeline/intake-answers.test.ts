/*
 * Tests which questions are hidden for given answers and how complete a form counts as, against
 * the real questionnaire. Adding or removing questions can therefore change the expected names and
 * percentages.
 */
import { expect, test } from 'vitest';
import { intakeCompletion, isFieldVisible } from './intake-answers.ts';
import { INTAKE_FORM, type IntakeFormField, intakeFormFields } from './intake-form.ts';

const questions = INTAKE_FORM.flatMap(({ fields }) => fields);
const hiddenBy = (answers: Record<string, unknown>) =>
  questions.filter((question) => !isFieldVisible(question, answers)).map(({ name }) => name);

test('a lead who is raising is asked everything', () => expect(hiddenBy({ raising: 'yes' })).toEqual([]));

// Only the exact text "yes" shows them: case, spaces, a list around it or an object whose toString
// can't be called all hide them.
test.each([[undefined], ['no'], ['Yes'], [' yes'], [['yes']], [{ toString: 1 }]])(
  'the answer %j to raising hides the questions about the round',
  (raising) => expect(hiddenBy({ raising })).toEqual(['raising_amount', 'use_of_funds', 'funding_timeline']),
);

test.each([
  [3, '3'],
  [false, 'false'],
  [null, ''],
])('the answer %o equals the text %o', (answer, equals) => {
  const label = { en: 'Why?', ru: 'Почему?' };
  const question: IntakeFormField = { name: 'why', type: 'text', label, showIf: { field: 'answer', equals } };
  expect(isFieldVisible(question, { answer })).toBe(true);
});

const allAnswered = Object.fromEntries(intakeFormFields.map((name) => [name, 'something']));

// The form has 29 questions: 3 answered give 10.3, rounded to 10, and 26 give 89.7, rounded to 90.
// Zero, false and an empty list count as answers.
test.each([
  ['blanks, nulls and unknown keys', { company_name: ' \n', website: null, favourite_colour: 'red' }, 0],
  ['answers that are no text', { year_founded: 0, raising: false, customers: [] }, 10],
  [
    'all but the round',
    { ...allAnswered, raising: 'no', raising_amount: '', use_of_funds: '', funding_timeline: '' },
    90,
  ],
  ['every answer', allAnswered, 100],
])('a form with %s is complete as far as it is filled', (_, answers, percent) =>
  expect(intakeCompletion(answers)).toBe(percent),
);
