/** The caption of a unit, such as "2.1 · Sales". A second part that is the number 0 counts as none. */
export function orgCaption(first: number | string, second?: number | string | null, title?: string | null): string {
  const number = second ? `${first}.${second}` : String(first);
  return title ? `${number} · ${title}` : number;
}
