import * as z from 'zod';
import { dayFormPattern, realDayPattern, timeOfDayPattern } from './calendar.ts';
import { described, noteReceived, sizeBetween, UNBOUNDED } from './checks.ts';
import { isBlank } from './plain-text.ts';
import { sharedByBounds, withSharedWrappers } from './sharing.ts';
import type { Text } from './types.ts';

const SharedText = withSharedWrappers('SharedText', z.ZodString);
const anyText = new SharedText({ type: 'string', error: noteReceived }) as Text;

/** Bounds for a text that is changed first: `text().check(z.trim(), z.toUpperCase(), lengthBetween(8, 11))`. */
export const lengthBetween = (min: number, max: number) => sizeBetween<string>('string', min, max);

const measured = (base: Text) => (min: number, max: number) =>
  min === 0 && max === UNBOUNDED ? base : base.check(lengthBetween(min, max));

/** Text whose length is counted in UTF-16 units. One bound alone is the least length. */
export const text = sharedByBounds(0, measured(anyText));

/** Text that is trimmed first and measured then. */
export const trimmedText = sharedByBounds(0, measured(anyText.check(z.trim())));

/** Whether a text has already been refused for its length, and so needs no closer look. */
export const isTooLong = (issues: readonly z.core.$ZodRawIssue[]) =>
  issues.length > 0 && issues.some(({ code }) => code === 'too_big');

function matches(pattern: RegExp, value: string): boolean {
  try {
    return pattern.test(value);
  } catch {
    // A pattern with a repeated group runs out of stack on a text of megabytes.
    return false;
  }
}

/** The check of a form that JSON Schema and zod's messages know by the name `format`. */
function hasForm(pattern: RegExp, format: string, message?: string) {
  const told = message ? { message } : format === 'regex' && { pattern: String(pattern) };
  return described<string>(
    ({ value, issues }) => {
      if (isTooLong(issues) || matches(pattern, value)) return;
      issues.push({ code: 'invalid_format', origin: 'string', format, ...told, input: value, continue: true });
    },
    // JSON Schema has no flags: it would refuse the other letter case.
    { ...(format !== 'regex' && { format }), ...(!pattern.ignoreCase && { pattern }) },
  );
}

/** Text that holds a match of the pattern, which has neither the flag g nor y. A text that is too long isn't tried. */
export const matching = (pattern: RegExp, base = text(), message?: string) =>
  base.check(hasForm(pattern, 'regex', message));

/** Text of a form that has a name, which its issue gives in place of the pattern. */
export const formatted = (format: 'date' | 'datetime' | 'email' | 'guid', pattern: RegExp, base = text()) =>
  base.check(hasForm(pattern, format));

/** Text with something other than white space in it. It stays as it was sent. */
export const nonBlank = (base = text(), message?: string) =>
  base.check(
    described<string>(
      ({ value, issues }) => {
        if (isBlank(value)) issues.push({ code: 'custom', message, input: value, continue: true });
      },
      { pattern: /\S/ },
    ),
  );

/** A `nonBlank` text that a person or a language model has written. Its blanks count towards the bound. */
export const writtenText = (max: number) => nonBlank(text(0, max), 'Text cannot be blank');

/** An e-mail address in ASCII. None is longer than 320 characters. */
export const emailAddress = (base = text(0, 320)) => formatted('email', z.regexes.email, base);

/** A fingerprint or token of so many lower-case hexadecimal digits. */
export const hex = (digits: number) => matching(new RegExp(`^[0-9a-f]{${digits}}$`));

/** The digest of a content, request or token. */
export const digest = hex(64);

/** A secret or a digest of 32 bytes, in URL-safe Base64 without padding. */
export const urlSafeToken = matching(/^[A-Za-z0-9_-]{43}$/);

/** A language model as its provider names it. */
export const modelId = text(3, 200);

/** A colour as "#rrggbb", in either letter case. */
export const hexColour = matching(/^#[0-9a-fA-F]{6}$/);

/** Two capitals. */
export const countryCode = matching(/^[A-Z]{2}$/);

/** Three capitals. Lower case is refused, where `zCurrency` would raise it. */
export const currencyCode = matching(/^[A-Z]{3}$/);

/** Year, month and day in digits, whether or not the calendar has that day. */
export const dayByForm = matching(dayFormPattern);

/** A day that stands in the calendar. */
export const realDay = formatted('date', realDayPattern);

/** Hours and minutes from 00:00 to 23:59. */
export const timeOfDay = matching(timeOfDayPattern);

// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what a name must not hold
const pathOrControl = /[/\\\u0000-\u001f]|^\.\.?$/;

/** The name of a file that is no path: no slash of either kind, nothing below U+0020, and neither "." nor "..". */
export const fileName = (base: Text) => base.refine((name) => !pathOrControl.test(name));
