import { cutText } from '@tallora/contracts/base-calls/cut-text';

// No script stacks more than nine.
const endlessAccents = /(\p{M}{10})\p{M}+/gu;
// Never before an accent, which would lose its letter.
const endlessWords = /[\p{L}\p{M}]{100}(?=\p{L})/gu;

/**
 * The start of what somebody else wrote, such that no page stands still over it: browsers take seconds to lay out a few
 * thousand accents or joined letters in a row. Too many accents are left out, and endless words get places to break at.
 */
export const drawableText = (text: string, max: number): string =>
  cutText(text, max).replace(endlessAccents, '$1').replace(endlessWords, '$&\u200B');
