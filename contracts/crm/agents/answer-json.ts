import { replaceTagPairs } from '../tag-pairs.ts';

/**
 * The JSON object in a language model's answer, whatever the model thought or wrote around it.
 * Throws `failureCode` when no braces enclose anything, and the JSON reader's error when what they enclose is no JSON.
 */
export function answerObject(answer: string, failureCode: string): Readonly<Record<string, unknown>> {
  const spoken = replaceTagPairs(answer, ['think'], { bare: true });
  const start = spoken.indexOf('{');
  const end = spoken.lastIndexOf('}');
  if (start < 0 || end < start) throw new Error(failureCode);
  return JSON.parse(spoken.slice(start, end + 1));
}
