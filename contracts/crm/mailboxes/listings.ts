import * as z from 'zod';
import { areDistinct, flag, integer, list, text } from '../../validation/vocabulary.ts';
import { mailAccountId, mailFolderName, zPersonalMailHeader } from './personal-mail.ts';

export const zMailAccount = z.object({ id: mailAccountId, label: text(0, 500) });
export type MailAccount = z.infer<typeof zMailAccount>;

export const zMailFolder = z.object({ name: mailFolderName, flags: list(text(0, 100), 0, 100) });
export type MailFolder = z.infer<typeof zMailFolder>;

/** A page of a search in one folder. */
export const zMailSearchPage = z.object({
  messages: list(zPersonalMailHeader),
  has_more: flag,
  /** The UID that bounds the next page; null when there is none. */
  next_before_uid: integer(1).nullable(),
});
export type MailSearchPage = z.infer<typeof zMailSearchPage>;

export const zMailThread = z.object({
  messages: list(zPersonalMailHeader, 0, 50),
  truncated: flag,
  searched_folders: list(mailFolderName, 1, 10).refine(areDistinct),
});
export type MailThread = z.infer<typeof zMailThread>;

/** A page of an advanced search. */
export const zMailAdvancedPage = z
  .object({
    messages: list(zPersonalMailHeader, 0, 30),
    has_more: flag,
    cursor: text(0, 2000),
    incomplete: flag.optional(),
  })
  .refine((page) => !page.has_more || page.cursor !== '');
export type MailAdvancedPage = z.infer<typeof zMailAdvancedPage>;
