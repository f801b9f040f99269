// A member's message is held as a draft at the provider of their mailbox, and saved there with a version.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { MAX_RECIPIENTS, recipients } from '../../crm/mailboxes/mail-address.ts';
import { mailAccountId } from '../../crm/mailboxes/personal-mail.ts';
import { utf8Bytes } from '../../validation/bytes.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { areDistinct, hex, integer, list, matching, oneOf, text } from '../../validation/vocabulary.ts';
import { attachmentId, attachmentList, zMailDraftAttachments } from './attachments.ts';

export const MAX_SUBJECT_LENGTH = 500;
export const MAX_BODY_LENGTH = 40_000;
const MAX_PROVIDER_TEXT_BYTES = 40_000;

/** What the provider is sent in place of an empty body. */
const EMPTY_BODY_FILLER = 'Draft';

export const isOneLine = (subject: string) => !/[\r\n]/.test(subject);
export const fitsProviderLimit = (providerText: string) => utf8Bytes(providerText) <= MAX_PROVIDER_TEXT_BYTES;
const isEmptyOrFilled = (value: string) => value === '' || !isBlank(value);

export const zPersonalMailPermission = oneOf(['read', 'reply']);
export type PersonalMailPermission = z.infer<typeof zPersonalMailPermission>;

/** Names a draft at the provider. */
export const zMailDraftId = hex(32);
export type MailDraftId = z.infer<typeof zMailDraftId>;

export const zMailDraftContent = z
  .object({
    to: recipients.default([]),
    cc: recipients.default([]),
    bcc: recipients.default([]),
    subject: text(0, MAX_SUBJECT_LENGTH).refine(isOneLine),
    body: text(0, MAX_BODY_LENGTH),
    html_body: text(0, MAX_BODY_LENGTH).default(''),
    /** Empty for a message that answers none. */
    in_reply_to: matching(/^(?:<[^<>\s]{1,250}>)?$/).default(''),
    references: list(matching(/^<[^<>\s]{1,250}>$/), 0, 30).default([]),
  })
  // An empty `to` takes one place all the same.
  .refine(
    ({ to, cc, bcc }) => Math.max(to.length, 1) + cc.length + bcc.length <= MAX_RECIPIENTS,
    'At most 20 recipients',
  )
  .refine(({ subject }) => isEmptyOrFilled(subject), { error: 'Use a subject or leave it empty', path: ['subject'] })
  .refine(({ body }) => isEmptyOrFilled(body), { error: 'Use text or leave it empty', path: ['body'] })
  .refine(
    ({ body, html_body }) => fitsProviderLimit((body || EMPTY_BODY_FILLER) + html_body),
    'Draft text exceeds the provider byte limit',
  );
export type MailDraftContent = z.infer<typeof zMailDraftContent>;

/** How a submitted draft has fared. */
export const submissionStatuses = ['accepted', 'partial', 'uncertain'] as const;

/** A draft as the provider holds it. */
export const zMailDraft = z.object({
  id: zMailDraftId,
  account_id: mailAccountId,
  version: integer(1),
  status: oneOf(['draft', ...submissionStatuses]),
  content: zMailDraftContent,
  attachments: zMailDraftAttachments,
  created: z.number().min(0),
  updated: z.number().min(0),
});
export type MailDraft = z.infer<typeof zMailDraft>;

export const zMailDraftSummary = zMailDraft
  .omit({ content: true })
  .extend({ subject: text(0, MAX_SUBJECT_LENGTH), to: recipients });
export type MailDraftSummary = z.infer<typeof zMailDraftSummary>;

export const zMailDraftSaveInput = z
  .strictObject({
    id: zMailDraftId,
    expected_version: integer(0),
    request_id: zId,
    content: zMailDraftContent,
    attachment_ids: attachmentList(attachmentId).refine(areDistinct).nullable().default(null),
    /** The descriptors of `attachment_ids`, in their order. */
    expected_attachments: zMailDraftAttachments.optional(),
  })
  .refine(
    ({ attachment_ids: ids, expected_attachments: files }) =>
      !ids?.length || (files?.length === ids.length && files.every(({ id }, at) => id === ids[at])),
    'Expected file descriptors required',
  );
export type MailDraftSaveInput = z.infer<typeof zMailDraftSaveInput>;
