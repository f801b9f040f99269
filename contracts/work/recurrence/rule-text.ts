// The part of iCalendar's RRULE (RFC 5545) that repeating tasks use.
import { isRealDay } from '../../validation/calendar.ts';
import { isBlank } from '../../validation/plain-text.ts';

/** From Monday: a code's place plus one is its ISO weekday. */
export const RRULE_DAYS = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'] as const;
export type RruleDay = (typeof RRULE_DAYS)[number];

const frequencies = ['DAILY', 'WEEKLY', 'MONTHLY'] as const;
export type RruleFrequency = (typeof frequencies)[number];

export interface ParsedRrule {
  freq: RruleFrequency;
  /** Every so many days, weeks or months, from 1 to 366. */
  interval: number;
  /** Counts in weekly rules only. Empty means the weekday of the start. */
  byDay: readonly RruleDay[];
  /** The last day that may have an occurrence. Never set together with `count`. */
  until: string | null;
  /** How many occurrences there are in all. */
  count: number | null;
}

/** A rule text can't be read. The message says why, in Russian. */
export class RruleParseError extends Error {
  override name = 'RruleParseError';
}

function readParts(ruleText: string): Map<string, string> {
  const body = ruleText.trim().replace(/^RRULE:/i, '');
  if (body === '') throw new RruleParseError('пустое правило повтора');

  const parts = new Map<string, string>();
  for (const part of body.split(';')) {
    if (isBlank(part)) continue;
    const [key, value] = part.split('=', 2);
    if (!key || value === undefined) throw new RruleParseError(`не разобрана часть правила: ${part}`);
    parts.set(key.trim().toUpperCase(), value.trim());
  }
  return parts;
}

function readFrequency(value = ''): RruleFrequency {
  const frequency = frequencies.find((known) => known === value.toUpperCase());
  if (!frequency) throw new RruleParseError('поддерживаются только FREQ=DAILY|WEEKLY|MONTHLY');
  return frequency;
}

function readInterval(value = '1'): number {
  const interval = Number(value);
  if (!Number.isInteger(interval) || interval < 1 || interval > 366)
    throw new RruleParseError('INTERVAL должен быть целым от 1 до 366');
  return interval;
}

function readDay(piece: string): RruleDay {
  const code = piece.trim().toUpperCase();
  const day = RRULE_DAYS.find((known) => known === code);
  if (!day) throw new RruleParseError(`неизвестный день недели: ${piece}`);
  return day;
}

const readDays = (value?: string) => (value ? [...new Set(value.split(',').map(readDay))] : []);

function readUntil(value?: string): string | null {
  if (!value) return null;
  // A time of day may follow the digits; it plays no part.
  const day = /^(\d{4})(\d\d)(\d\d)/.exec(value)?.slice(1).join('-');
  if (!day) throw new RruleParseError(`UNTIL должен быть в формате YYYYMMDD: ${value}`);
  if (!isRealDay(day)) throw new RruleParseError(`несуществующая дата в UNTIL: ${value}`);
  return day;
}

function readCount(value?: string): number | null {
  if (value === undefined) return null;
  const count = Number(value);
  if (!Number.isInteger(count) || count < 1) throw new RruleParseError('COUNT должен быть целым не меньше 1');
  return count;
}

/** Throws a `RruleParseError` at the first fault. Keys other than the five, such as BYMONTHDAY, are ignored. */
export function parseRrule(ruleText: string): ParsedRrule {
  const parts = readParts(ruleText);
  const rule = {
    freq: readFrequency(parts.get('FREQ')),
    interval: readInterval(parts.get('INTERVAL')),
    byDay: readDays(parts.get('BYDAY')),
    until: readUntil(parts.get('UNTIL')),
    count: readCount(parts.get('COUNT')),
  };
  if (rule.until !== null && rule.count !== null)
    throw new RruleParseError('UNTIL и COUNT нельзя задавать одновременно');
  return rule;
}

/** The text that `parseRrule` reads as this rule, without the prefix "RRULE:". */
export function formatRrule({ freq, interval, byDay, until, count }: ParsedRrule): string {
  const parts = [`FREQ=${freq}`];
  if (interval !== 1) parts.push(`INTERVAL=${interval}`);
  if (byDay.length > 0) parts.push(`BYDAY=${byDay.join(',')}`);
  if (until) parts.push(`UNTIL=${until.replaceAll('-', '')}`);
  if (count !== null) parts.push(`COUNT=${count}`);
  return parts.join(';');
}
