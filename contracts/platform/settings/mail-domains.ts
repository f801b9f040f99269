import { frozen } from '../../validation/constants.ts';
import { storedItems, storedJson } from '../../validation/stored-values.ts';

export const EMAIL_FROM_DOMAIN_KEY = 'email_from_domain';

/** Anybody can get an address at these, so none of them tells who belongs to a company's staff. */
export const PUBLIC_MAIL_DOMAINS: readonly string[] = frozen([
  'gmail.com',
  'googlemail.com',
  'yahoo.com',
  'ymail.com',
  'rocketmail.com',
  'outlook.com',
  'hotmail.com',
  'live.com',
  'msn.com',
  'icloud.com',
  'me.com',
  'mac.com',
  'aol.com',
  'proton.me',
  'protonmail.com',
  'gmx.com',
  'gmx.de',
  'gmx.net',
  'web.de',
  'zoho.com',
  'mail.com',
  'fastmail.com',
  'yandex.ru',
  'yandex.com',
  'ya.ru',
  'mail.ru',
  'inbox.ru',
  'list.ru',
  'bk.ru',
  'rambler.ru',
  'qq.com',
  '163.com',
  '126.com',
  'sina.com',
]);

/** Only the listed domain itself matches, not one below it. */
export const isPublicMailDomain = (domain: string) => PUBLIC_MAIL_DOMAINS.includes(domain.trim().toLowerCase());

const MAX_DOMAIN_LENGTH = 253;
const domainForm = /^(?:[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?\.)+[a-z]{2,63}$/;

/** A typed domain in lower case and without its leading "@", or null if it is none. */
export function normalizeEmailDomain(typed: string): string | null {
  const domain = typed.trim().toLowerCase().replace(/^@/, '');
  return domain.length <= MAX_DOMAIN_LENGTH && domainForm.test(domain) ? domain : null;
}

/** What follows the last "@" of an address, in lower case. It isn't checked for being a domain. */
export function emailDomainOf(address: string | null | undefined): string | null {
  const lowered = (address ?? '').trim().toLowerCase();
  const at = lowered.lastIndexOf('@');
  return at > 0 ? lowered.slice(at + 1) || null : null;
}

export const STAFF_EMAIL_DOMAINS_KEY = 'staff_email_domains';
export const STAFF_EMAIL_DOMAINS_MAX = 10;

/** The company's own domains from a list or its JSON text. Public and malformed ones are passed over. */
export function parseStaffEmailDomains(value: unknown): string[] {
  const domains = new Set<string>();
  for (const item of storedItems(storedJson(value))) {
    const domain = typeof item === 'string' ? normalizeEmailDomain(item) : null;
    if (domain && !isPublicMailDomain(domain)) domains.add(domain);
    if (domains.size === STAFF_EMAIL_DOMAINS_MAX) break;
  }
  return [...domains];
}
