import { cutText } from '@tallora/contracts/base-calls/cut-text';

/** Invisible, and a place to break at. Whatever holds one may have been written to hold up a page. */
export const BREAK = '\u200B';

// No script stacks more than nine.
const endlessAccents = /(\p{M}{10})\p{M}+/gu;
// Never before an accent, which would lose its letter, and not in Thai, Lao and Khmer: they do without blanks, and
// browsers know their words.
const endlessWords = /(?:(?![\u0E00-\u0EFF\u1780-\u17FF])[\p{L}\p{M}]){400}(?=\p{L})/gu;

// The scripts that are written from the right, and the invisible marks that turn a text there.
const fromRight =
  '\\u0590-\\u08FF\\u200F\\u202B\\u202E\\u2067\\uFB1D-\\uFDFF\\uFE70-\\uFEFC\\u{10800}-\\u{10FFF}\\u{1E800}-\\u{1EFFF}';
const hasTurns = new RegExp(`[${fromRight}]`, 'u');
// Parts that run one way. Whatever follows a letter from the left goes on with it, such as the rest of a link.
const runs = new RegExp(`(?![${fromRight}])\\p{L}[^${fromRight} \\n]*|(?:(?=[${fromRight}])[\\p{L}\\p{M}])+|[^]`, 'gu');
const MOST_RUNS = 50;
// An accent, or a part of an emoji.
const belongsToLast = /^(?:[\p{M}\p{S}\u{E0020}-\u{E007F}]|\u200D)/u;

/** Gives words that turn their direction over and over places to break at. */
function breakTurningWords(text: string): string {
  if (!hasTurns.test(text)) return text;
  let count = 0;
  return text.replace(runs, (run) => {
    count = run === ' ' || run === '\n' ? 0 : count + 1;
    if (count <= MOST_RUNS || belongsToLast.test(run)) return run;
    count = 1;
    // Without the second mark Safari doesn't break before some numbers and signs.
    return `${BREAK}\u200C${run}`;
  });
}

/**
 * The start of what somebody else wrote, such that no page stands still over it: browsers take seconds to lay out a few
 * thousand accents, joined letters or turns of direction in a row. Too many accents are left out, and endless words get
 * places to break at.
 */
export const drawableText = (text: string, max: number): string =>
  breakTurningWords(cutText(text, max).replace(endlessAccents, '$1').replace(endlessWords, `$&${BREAK}`));
