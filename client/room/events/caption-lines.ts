export interface CaptionLine {
  /** The same for an utterance and its translations. */
  readonly id: string;
  readonly speaker: string;
  readonly text: string;
  readonly isTranslation: boolean;
}

const KEPT_LINES = 3;

/** Puts a line in the place of its earlier version, or at the end of the newest few. */
export function withCaptionLine(lines: readonly CaptionLine[], line: CaptionLine): readonly CaptionLine[] {
  const isKnown = lines.some(({ id }) => id === line.id);
  return isKnown ? lines.map((one) => (one.id === line.id ? line : one)) : [...lines, line].slice(-KEPT_LINES);
}
