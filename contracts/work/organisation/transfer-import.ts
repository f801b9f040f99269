import { type Locale, localize, type TextByLocale } from '../../base-calls/base-types.ts';
import { comparableText } from '../../validation/plain-text.ts';
import { compareTexts } from '../../validation/text-order.ts';
import type { OrgTransferPosition, OrgTransferUnit } from './transfer-file.ts';

/** 1 for "7", 3 for "2.1.4". */
export const unitDepth = (number: string) => number.split('.').length;

/**
 * A copy of the units, by depth and then by number as a text ("1.10" before "1.2").
 * A parent comes before its child only where the child's number is the deeper one.
 */
export const orderUnitsForImport = <Unit extends { number: string }>(units: readonly Unit[]): Unit[] =>
  [...units].sort(
    (one, other) => unitDepth(one.number) - unitDepth(other.number) || compareTexts(one.number, other.number),
  );

/** What two spellings of a name share when they differ only in letter case and white space. */
export const personKey = comparableText;

/**
 * Sets the text of one locale, unless it is blank or a reader of that locale sees these words already.
 * Before storing the result, add the "en" entry where it has none, and leave the field out where it is null.
 */
export function mergeLocalized(
  existing: TextByLocale | null | undefined,
  text: string | null | undefined,
  locale: Locale,
): TextByLocale | null {
  const words = text?.trim();
  if (!words) return existing && Object.keys(existing).length > 0 ? existing : null;
  if (existing && localize(existing, locale) === words) return existing;
  return { ...existing, [locale]: words };
}

/** Every duplicate and broken reference of a parsed file, those of units first. Cycles aren't looked for. */
export function validateTransferRefs(
  file: {
    units: readonly Pick<OrgTransferUnit, 'number' | 'parent' | 'head'>[];
    positions: readonly Pick<OrgTransferPosition, 'code' | 'unit'>[];
  },
  existingUnitNumbers: readonly string[] = [],
): string[] {
  const knownUnits = new Set([...existingUnitNumbers, ...file.units.map(({ number }) => number)]);
  const knownPositions = new Set(file.positions.map(({ code }) => code));
  const problems: string[] = [];

  const earlierUnits = new Set<string>();
  for (const { number, parent, head } of file.units) {
    if (earlierUnits.has(number)) problems.push(`unit ${number}: duplicate`);
    if (parent && !knownUnits.has(parent)) problems.push(`unit ${number}: parent ${parent} not found`);
    if (head && !knownPositions.has(head)) problems.push(`unit ${number}: head ${head} not found`);
    earlierUnits.add(number);
  }

  const earlierPositions = new Set<string>();
  for (const { code, unit } of file.positions) {
    if (earlierPositions.has(code)) problems.push(`position ${code}: duplicate`);
    if (!knownUnits.has(unit)) problems.push(`position ${code}: unit ${unit} not found`);
    earlierPositions.add(code);
  }
  return problems;
}
