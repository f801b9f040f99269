import { text } from './vocabulary.ts';

const schemeThatRunsCode = /^(?:javascript|data|vbscript):/i;

// Browsers skip control characters and white space around and inside a scheme, so they are skipped here too.
const runsCode = (url: string) => schemeThatRunsCode.test(url.replace(/[\p{Cc}\s]+/gu, ''));

/**
 * A link that one person stores and another opens: any scheme but those that run code in the reader's page.
 * Messengers and mail programs bring schemes of their own, so this is no list of allowed ones.
 */
export const link = (min = 0, max = Number.POSITIVE_INFINITY) =>
  text(min, max).check(({ value, issues }) => {
    if (runsCode(value)) issues.push({ code: 'invalid_format', format: 'url', input: value, continue: true });
  });
