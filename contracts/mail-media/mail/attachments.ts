import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, distinctBy, integer, list, text } from '../../validation/vocabulary.ts';

/** Of one file, and of all files of one message together. */
export const MAIL_ATTACHMENT_MAX_BYTES = 20 * 1024 * 1024;
export const MAIL_ATTACHMENT_MAX_COUNT = 10;
/** For whoever names a file. The records here take longer names. */
export const MAIL_ATTACHMENT_NAME_LENGTH = 180;

export const attachmentId = text(1, 100);

/** One entry for each file of a message. */
export const attachmentList = <Entry extends z.ZodType>(entry: Entry) => list(entry, 0, MAIL_ATTACHMENT_MAX_COUNT);

export const fitInOneMessage = (files: readonly { size: number }[]) =>
  files.reduce((bytes, { size }) => bytes + size, 0) <= MAIL_ATTACHMENT_MAX_BYTES;

/** A file, wherever it is stored. */
export const mailFile = z.object({
  name: text(0, 500),
  size: integer(0, MAIL_ATTACHMENT_MAX_BYTES),
  sha256: digest,
});
export type MailFile = z.infer<typeof mailFile>;

/** One attachment as it is stored with a draft. */
export const zMailFileDescriptor = z.object({ id: attachmentId, ...mailFile.shape });
export type MailFileDescriptor = z.infer<typeof zMailFileDescriptor>;

export const zMailDraftAttachments = attachmentList(zMailFileDescriptor)
  .refine(distinctBy(({ id }: MailFileDescriptor) => id))
  .refine(fitInOneMessage);
export type MailDraftAttachments = z.infer<typeof zMailDraftAttachments>;

/** One version of a workspace document, chosen as an attachment. */
export const zMailWorkspaceFileChoice = z.strictObject({ document_id: zId, updated_at: zTimestamp });
export type MailWorkspaceFileChoice = z.infer<typeof zMailWorkspaceFileChoice>;

export const zMailWorkspaceFileChoices = attachmentList(zMailWorkspaceFileChoice).refine(
  distinctBy((choice: MailWorkspaceFileChoice) => choice.document_id),
);
export type MailWorkspaceFileChoices = z.infer<typeof zMailWorkspaceFileChoices>;

/** A chosen document, frozen as a file. */
export const zMailWorkspaceSourceFile = zMailWorkspaceFileChoice.extend({ descriptor: mailFile });
export type MailWorkspaceSourceFile = z.infer<typeof zMailWorkspaceSourceFile>;
