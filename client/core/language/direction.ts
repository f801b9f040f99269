// Invisible marks keep a part of a text together where the text around it runs the other way.

/** For people's names, addresses, time zones and numbers with their unit. */
export const leftToRight = (text: string): string => text && `\u2066${text}\u2069`;

/** Whether a text begins in a script that is written from the right. A text that is cut loses its end only that way. */
export const runsFromRight = (text: string): boolean => /^\P{L}*[\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFC]/u.test(text);

/** For Android, where each line runs as its first letter does, leaving out what has its own direction. */
export const inDirection = (text: string, fromRight: boolean): string =>
  text.replace(/.+/g, (line) => {
    const runsSo = runsFromRight(line.replace(/[\u2066-\u2068][^\u2069]*\u2069/g, '')) === fromRight;
    return runsSo ? line : `${fromRight ? '\u200F' : '\u200E'}${line}`;
  });

/** For what people wrote in any language. A mark ends with its line, so each line has its own. */
export const inOwnDirection = (text: string): string => text.replace(/.+/g, '\u2068$&\u2069');

/** A drawn text as it was written, also without the places to break at: a link that holds any mark leads nowhere. */
export const withoutMarks = (text: string): string => text.replace(/[\u2066-\u2069]|\u200B\u200C?/g, '');
