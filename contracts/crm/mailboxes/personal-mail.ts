import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import {
  allOrNone,
  digest,
  findings,
  flag,
  integer,
  list,
  matching,
  oneOf,
  text,
} from '../../validation/vocabulary.ts';

export const mailAccountId = text(1, 200);
export const mailFolderName = text(1, 300);

/** Where a message lies, in the manner of IMAP: a UID holds only as long as its folder's validity value does. */
export const zPersonalMailRef = z.strictObject({
  account_id: mailAccountId,
  folder: mailFolderName,
  uidvalidity: text(1, 100),
  message_uid: integer(1),
});
export type PersonalMailRef = z.infer<typeof zPersonalMailRef>;

/** A MIME part number, such as "2" or "1.2.3". */
export const mailPartId = matching(/^[0-9]+(?:\.[0-9]+)*$/);

export const messageIdPattern = /^<[^<>\s]+>$/;

/** An identifier as the headers Message-ID, In-Reply-To and References write it, with its angle brackets. */
export const zMailMessageId = matching(messageIdPattern, text(0, 2000));

export const zMailAttachment = z.object({
  part_id: mailPartId,
  filename: text(0, 500),
  content_type: text(0, 200),
  /** The size of the part as it is encoded in the message. */
  encoded_size: integer(0),
  /** The stored document that holds the part. */
  document_id: zId.optional(),
  sha256: digest.optional(),
  size_bytes: integer(0).optional(),
});
export type MailAttachment = z.infer<typeof zMailAttachment>;

/** The evidence that the message at its new place is the one that was read. */
export const zMailMoveProof = oneOf([
  'message_id',
  'acknowledged_uid_move',
  'acknowledged_move_and_unique_original_headers',
]);
export type MailMoveProof = z.infer<typeof zMailMoveProof>;

const mailFields = z.object({
  /** Where the message was read. A move doesn't change it. */
  ref: zPersonalMailRef,
  /** Where it is now, after a move. */
  current_ref: zPersonalMailRef.optional(),
  move_proof: zMailMoveProof.optional(),
  subject: text(0, 2000),
  sender: text(0, 2000),
  recipient: text(0, 4000),
  /** As the message writes it. */
  date: text(0, 200),
  body: text(0, 100_000),
  body_type: oneOf(['text/plain', 'text/html']),
  signing_links_removed: z.literal(true).optional(),
  sent_at: zTimestamp.nullish(),
  headers: z
    .object({
      message_id: text(0, 2000),
      in_reply_to: text(0, 4000),
      references: text(0, 10_000),
      reply_to: text(0, 2000),
      cc: text(0, 4000),
    })
    .optional(),
  /** The body was cut short. */
  truncated: flag,
  attachments: list(zMailAttachment, 0, 100),
  mode: oneOf(['test', 'live']),
});

type MailLocation = Pick<z.infer<typeof mailFields>, 'ref' | 'current_ref' | 'move_proof'>;

const checkMailLocation = findings(function* ({ ref, current_ref, move_proof }: MailLocation) {
  if (!allOrNone(current_ref, move_proof)) yield 'Moved mail requires location and proof';
  if (current_ref && current_ref.account_id !== ref.account_id) yield 'Moved mail must retain its account';
});

/** A message as it was read from a member's own mailbox. */
export const zPersonalMail = mailFields.check(checkMailLocation);
export type PersonalMail = z.infer<typeof zPersonalMail>;

/** A message without its content, for lists. */
export const zPersonalMailHeader = mailFields
  .omit({ body: true, body_type: true, signing_links_removed: true, truncated: true, attachments: true })
  .check(checkMailLocation);
export type PersonalMailHeader = z.infer<typeof zPersonalMailHeader>;

const MAX_IMPORTED_SOURCES = 50;

/** The messages that an import into the CRM names as its sources. */
export const zCrmImportedMailSources = z
  .object({
    message_ids: list(zMailMessageId, 0, MAX_IMPORTED_SOURCES),
    refs: list(zPersonalMailRef, 0, MAX_IMPORTED_SOURCES).default([]),
  })
  .refine(({ message_ids, refs }) => message_ids.length + refs.length <= MAX_IMPORTED_SOURCES);
export type CrmImportedMailSources = z.infer<typeof zCrmImportedMailSources>;
