export interface CaptionLine {
  /** The same for an utterance and its translations. */
  readonly id: string;
  readonly speaker: string;
  readonly text: string;
  readonly isTranslation: boolean;
  readonly began: number;
  /** Since when it stands in sight as it is. For one that still has to be read, the time begins when it is back. */
  readonly since: number;
}

const REMEMBERED = 50;

/** Tells when a caption began, also once it has left the lines: its translation may come only then. */
export function createBeginnings(): (id: string) => number {
  const beginnings = new Map<string, number>();
  return (id) => {
    const began = beginnings.get(id) ?? Date.now();
    // Those heard last are kept: somebody may speak on through many others.
    beginnings.delete(id);
    beginnings.set(id, began);
    const [oldest = id] = beginnings.keys();
    if (beginnings.size > REMEMBERED) beginnings.delete(oldest);
    return began;
  };
}

/** How many of the last lines are shown. One more is kept: its speaker may go on, or its translation come late. */
export const SHOWN_LINES = 2;
const READING_MS = 1500;

/**
 * Puts a line in the place of its earlier version, or at the end of the newest few. Whichever has stood unchanged for
 * longest makes way for one that is out of sight and not yet read: as soon as it is read itself, or at once for a late
 * translation.
 */
export function withCaptionLine(
  lines: readonly CaptionLine[],
  line: Omit<CaptionLine, 'since'>,
  now: number,
): readonly CaptionLine[] {
  const before = lines.find(({ id }) => id === line.id);
  // An original may go on after its first translation, or be repeated after the last.
  if (before?.isTranslation && !line.isTranslation) return lines;
  const newest = { ...line, since: before?.text === line.text ? before.since : now };
  const kept = before
    ? lines.map((one) => (one === before ? newest : one))
    : [...lines, newest].slice(-SHOWN_LINES - 1);
  const [hidden] = kept;
  if (!hidden || kept.length <= SHOWN_LINES) return kept;

  const isLate = hidden === newest && line.isTranslation;
  // Whoever speaks alone is read in order.
  const others = kept.filter(({ speaker }) => isLate || speaker !== hidden.speaker);
  const longest = others.reduce((one, other) => (other.since < one.since ? other : one), hidden);
  const isRead = now - longest.since >= READING_MS;
  const makesWay = isRead || isLate ? longest : hidden;
  const inSight = kept.filter((one) => one !== makesWay).sort((one, other) => one.began - other.began);
  return [isRead ? makesWay : { ...makesWay, since: now }, ...inSight];
}
