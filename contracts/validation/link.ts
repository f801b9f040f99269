import * as z from 'zod';
import { described } from './checks.ts';
import { parseUrl, withoutLineBreaks } from './parse-url.ts';
import { isTooLong, text } from './texts.ts';

const schemeThatRunsCode = /^(?:javascript|data|vbscript):/i;
const LONGEST_SCHEME = 'javascript:'.length;

function runsCode(url: string): boolean {
  let start = '';
  // Browsers skip control characters and white space around and inside a scheme, so they are skipped here too.
  for (const [character] of url.matchAll(/[^\p{Cc}\s]/gu)) {
    start += character;
    if (start.length >= LONGEST_SCHEME) break;
  }
  return schemeThatRunsCode.test(start);
}

function refuse({ value, issues }: z.core.ParsePayload<string>) {
  issues.push({ code: 'invalid_format', format: 'url', input: value, continue: true });
}

const runsNoCode = z.check<string>((reading) => {
  if (!isTooLong(reading.issues) && runsCode(reading.value)) refuse(reading);
});

const isUrl = (isAllowed: (url: string) => boolean) =>
  described<string>(
    (reading) => {
      if (isTooLong(reading.issues)) return;
      const url = withoutLineBreaks(reading.value.trim());
      if (parseUrl(url) && isAllowed(url)) reading.value = url;
      else refuse(reading);
    },
    { format: 'url' },
  );

const isUrlThatRunsNoCode = isUrl((url) => !runsCode(url));
const isUrlOfAnyScheme = isUrl(() => true);

/**
 * A link that one person stores and another opens: any text, paths too, but none that runs code in the reader's page.
 * Messengers and mail programs bring schemes of their own, so this is no list of allowed ones.
 */
export const link = (base = text()) => base.check(runsNoCode);

/** A `link` that is an absolute URL. It comes out without outer blanks, tabs and line breaks. */
export const absoluteLink = (base = text()) => base.check(isUrlThatRunsNoCode);

/** An absolute URL, "javascript:" included: only for addresses that nobody clicks, or under a rule on the scheme. */
export const urlOfAnyScheme = (base = text()) => base.check(isUrlOfAnyScheme);
