/** The start of a text, at most `max` UTF-16 units long and never ending in half a character. */
export const cutText = (text: string, max: number): string => {
  const start = text.slice(0, max);
  return start.length < text.length ? start.replace(/[\uD800-\uDBFF]$/, '') : start;
};
