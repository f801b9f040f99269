// Stretches between two tags in a stranger's text. The obvious pattern, `<a>.*?</a>`, reads the whole rest of the text
// again for every opening tag that is never closed.

interface TagPairOptions {
  /** What stands in place of a stretch: nothing, unless it is given. */
  replacement?: string;
  /** Only `<name>` and `</name>` count. Otherwise a tag runs from its name to the next ">", as in HTML. */
  bare?: boolean;
}

/**
 * Replaces every stretch from an opening tag to the nearest closing tag of the same name, in time that grows with the
 * length. Names are lower-case words and match in any letter case. A tag that is never closed stays in the text.
 */
export function replaceTagPairs(
  text: string,
  names: readonly string[],
  { replacement = '', bare = false }: TagPairOptions = {},
): string {
  const endOfName = bare ? '(?=>)' : String.raw`\b`;
  const opening = new RegExp(`<(${names.join('|')})${endOfName}`, 'gi');
  // A name leaves once it has no closing tag left, so no search runs to the end twice.
  const closings = new Map(names.map((name) => [name, new RegExp(`</${name}${endOfName}`, 'gi')]));

  let result = '';
  let copiedUpTo = 0;
  for (let tag = opening.exec(text); tag && closings.size > 0; tag = opening.exec(text)) {
    const name = tag[0].slice(1).toLowerCase();
    const closing = closings.get(name);
    if (!closing) continue;
    const end = endOfStretch(text, tag.index, closing);
    if (end === null) {
      closings.delete(name);
      continue;
    }
    result += text.slice(copiedUpTo, tag.index) + replacement;
    copiedUpTo = end;
    opening.lastIndex = end;
  }
  return result + text.slice(copiedUpTo);
}

/** The place behind the closing tag that ends the stretch opened at `start`. */
function endOfStretch(text: string, start: number, closing: RegExp): number | null {
  const endOfOpening = text.indexOf('>', start);
  if (endOfOpening < 0) return null;
  closing.lastIndex = endOfOpening + 1;
  if (!closing.test(text)) return null;
  const endOfClosing = text.indexOf('>', closing.lastIndex);
  return endOfClosing < 0 ? null : endOfClosing + 1;
}
