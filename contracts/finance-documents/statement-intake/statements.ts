import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';

/** The ways in which bank statements arrive. */
export const zFpStatementSource = oneOf(['owncloud', 'mail']);
export type FpStatementSource = z.infer<typeof zFpStatementSource>;

/** Ties the statements of a bank account to the asset that books it. */
export const zFpBankImportBinding = z.object({
  id: zId,
  asset_id: zId,
  currency_id: zId,
  account_no: text(1),
  iban: text().nullable(),
  /** Names the layout of its statements. */
  profile: text().nullable(),
  legal_entity_id: zId.nullable(),
  /** Other names of the account's owner. */
  owner_aliases: list(text()),
  automatic_import: flag,
});
export type FpBankImportBinding = z.infer<typeof zFpBankImportBinding>;

/** The facts read from a statement. */
export const zFpStatementProvenance = z.object({
  owner_name: text().nullable(),
  statement_number: text().nullable(),
  content_hash: text().nullable(),
  bank_identity: text().nullable(),
});
export type FpStatementProvenance = z.infer<typeof zFpStatementProvenance>;

/** Where IMAP finds the part of a mail that carried a statement. */
export const zFpMailReference = z.object({
  account_id: text(),
  folder: text(),
  uidvalidity: text(),
  message_uid: integer(1),
  /** The MIME part. */
  part_id: text(),
});
export type FpMailReference = z.infer<typeof zFpMailReference>;

/** Where a statement's file came from. */
export const zFpStatementFileProvenance = z.object({
  source: zFpStatementSource,
  mail_ref: zFpMailReference.nullable(),
  owner_name: text().nullable(),
  statement_number: text().nullable(),
});
export type FpStatementFileProvenance = z.infer<typeof zFpStatementFileProvenance>;

/** The answer to a statement that was taken in. */
export const zFpStatementAccepted = z.object({
  /** The statement. */
  id: zId,
  /** The lines not seen before. */
  linesNew: integer(0),
  linesTotal: integer(0),
});
export type FpStatementAccepted = z.infer<typeof zFpStatementAccepted>;
