// Which e-mail domains may be a company's own: an address at a free-mail provider says nothing about its sender's.
import { frozen } from '../validation/constants.ts';

/** Whether a lower-case text has the form of a domain name. */
export const isDomainName = (text: string) => /^[a-z0-9.-]+\.[a-z]{2,}$/.test(text);

/** The e-mail domains on which a company brief doesn't look for the company. */
export const CRM_BRIEF_FREE_MAIL_DOMAINS: readonly string[] = frozen([
  'gmail.com',
  'googlemail.com',
  'outlook.com',
  'hotmail.com',
  'live.com',
  'msn.com',
  'yahoo.com',
  'icloud.com',
  'aol.com',
  'proton.me',
  'protonmail.com',
  'gmx.com',
  'gmx.de',
  'gmx.net',
  'web.de',
  'mail.ru',
  'yandex.ru',
  'ya.ru',
  'rambler.ru',
]);

/** The e-mail domains that don't name the company of a site lead. */
export const FREE_MAIL_DOMAINS: ReadonlySet<string> = new Set([
  ...CRM_BRIEF_FREE_MAIL_DOMAINS,
  'me.com',
  'ymail.com',
  'mail.com',
  'yandex.com',
  'bk.ru',
  'inbox.ru',
  'list.ru',
  'ukr.net',
  'abv.bg',
  'seznam.cz',
  'wp.pl',
  'freemail.hu',
  'libero.it',
  't-online.de',
]);
