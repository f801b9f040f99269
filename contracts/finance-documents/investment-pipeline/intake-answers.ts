import { ownEntry } from '../../validation/constants.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { type IntakeFormField, intakeFormFields } from './intake-form.ts';

type Answers = Readonly<Record<string, unknown>>;

/** Whether a question is asked, given the answers so far. An object or a list as answer equals no text. */
export function isFieldVisible({ showIf }: IntakeFormField, answers: Answers): boolean {
  if (!showIf) return true;
  const answer = ownEntry(answers, showIf.field) ?? '';
  // Answers come from the public, and an object such as `{ toString: 1 }` throws when it is turned into text.
  return typeof answer !== 'object' && String(answer) === showIf.equals;
}

const isFilled = (answer: unknown) => (typeof answer === 'string' ? !isBlank(answer) : answer != null);

/** The whole percentage of questions answered. Hidden ones count too, so a lead who isn't raising ends at 90. */
export function intakeCompletion(answers: Answers): number {
  const filled = intakeFormFields.filter((name) => isFilled(answers[name]));
  return Math.round((filled.length / intakeFormFields.length) * 100);
}
