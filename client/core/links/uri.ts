/** A text as one part of an address. Half characters, on which the runtime's own function fails, become "�". */
export const encodeUriPart = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/** Drops the given characters from the end. A pattern would take minutes on a long hostile text. */
export function trimEndOf(text: string, characters: string): string {
  let end = text.length;
  while (end > 0 && characters.includes(text.charAt(end - 1))) end -= 1;
  return text.slice(0, end);
}
