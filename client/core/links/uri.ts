/** A text as one part of an address. Half characters, on which the runtime's own function fails, become "�". */
export const encodeUriPart = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/** Drops the given marks from the end. A pattern would take minutes on a long hostile text. */
export function trimEndOf(text: string, marks: readonly string[]): string {
  let end = text.length;
  const lastMark = () => marks.find((mark) => text.endsWith(mark, end));
  for (let mark = lastMark(); mark; mark = lastMark()) end -= mark.length;
  return text.slice(0, end);
}
