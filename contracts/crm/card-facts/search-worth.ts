// What is worth handing to the research agent.
import { frozen } from '../../validation/constants.ts';
import { comparableText } from '../../validation/plain-text.ts';
import { CRM_BRIEF_FREE_MAIL_DOMAINS, isDomainName } from '../mail-domains.ts';

/** What people type in place of a company's name. */
export const CRM_BRIEF_NAME_STOPWORDS: readonly string[] = frozen([
  'test',
  'тест',
  'n/a',
  'na',
  'none',
  'нет',
  '-',
  'start up',
  'startup',
  'tik tok',
  'tiktok',
  'instagram',
  'facebook',
  'private',
  'individual',
  'self employed',
  'freelance',
]);

/** Whether a company's name is worth a search of the web. */
export function crmBriefNameSearchable(name: string): boolean {
  const text = comparableText(name);
  return text.length >= 3 && /\p{L}/u.test(text) && !CRM_BRIEF_NAME_STOPWORDS.includes(text);
}

/** The domain of an address if it may be a company's own, else null. */
export function crmBriefEmailDomain(address?: string | null): string | null {
  const [, domain = ''] = (address ?? '').trim().toLowerCase().split('@', 2);
  return isDomainName(domain) && !CRM_BRIEF_FREE_MAIL_DOMAINS.includes(domain) ? domain : null;
}
