// The member confirms the provider's preview of a draft; it is submitted, and a receipt or a demand for approval follows.
import * as z from 'zod';
import {
  MAX_RECIPIENTS,
  recipients,
  strictCommunicationScope,
  zMailAddress,
} from '../../crm/mailboxes/mail-address.ts';
import { mailAccountId, messageIdPattern } from '../../crm/mailboxes/personal-mail.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { areDistinct, flag, integer, matching, oneOf, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';
import { zMailDraftAttachments } from './attachments.ts';
import { submissionStatuses, zMailDraftContent, zMailDraftId } from './draft.ts';

export const submissionStatus = oneOf(submissionStatuses);

/** Of any scheme, "javascript:" included: never draw it as a link. */
export const providerOrigin = urlOfAnyScheme();

export const zMailSubmissionContent = zMailDraftContent.refine(
  ({ to, subject, body }) => to.length > 0 && !isBlank(subject) && !isBlank(body),
  'Complete the message before submission',
);
export type MailSubmissionContent = z.infer<typeof zMailSubmissionContent>;

const draftIdentity = z.strictObject({ account_id: mailAccountId, draft_id: zMailDraftId, version: integer(1) });
type DraftIdentity = z.infer<typeof draftIdentity>;

/** Whether two records speak of one version of one draft. */
export const sameDraft = (one: DraftIdentity, other: DraftIdentity) =>
  one.account_id === other.account_id && one.draft_id === other.draft_id && one.version === other.version;

/** What the provider will send, as the member confirmed it. */
export const zMailSubmissionPreview = draftIdentity.extend({
  scope: strictCommunicationScope,
  provider_origin: providerOrigin,
  from: zMailAddress,
  content: zMailSubmissionContent,
  attachments: zMailDraftAttachments,
});
export type MailSubmissionPreview = z.infer<typeof zMailSubmissionPreview>;

/** The state of a sent message's copy in the mailbox. */
export const zMailSentCopyStatus = oneOf([
  'saved',
  'pending',
  'needs_folder',
  'append_uncertain',
  'provider_pending',
  'expired',
  'not_sent',
]);
export type MailSentCopyStatus = z.infer<typeof zMailSentCopyStatus>;

const receipt = draftIdentity.extend({
  request_id: text(8, 128),
  message_id: matching(messageIdPattern, text(0, 512)),
  status: submissionStatus,
  accepted_recipients: recipients,
  refused_recipients: recipients,
  evidence: oneOf(['provider', 'transport']),
  /** The answer repeats one that was already given for the same request. */
  replayed: flag,
  sent_copy: zMailSentCopyStatus.nullable(),
});
export type MailSubmissionReceipt = z.infer<typeof receipt>;

export const answeredRecipients = ({ accepted_recipients, refused_recipients }: MailSubmissionReceipt) => [
  ...accepted_recipients,
  ...refused_recipients,
];

function isConsistent({ status, evidence, accepted_recipients, refused_recipients }: MailSubmissionReceipt): boolean {
  const anyAccepted = accepted_recipients.length > 0;
  const anyRefused = refused_recipients.length > 0;
  if (status === 'uncertain') return !anyAccepted && !anyRefused;
  return evidence === 'provider' && anyAccepted && anyRefused === (status === 'partial');
}

export const zMailSubmissionReceipt = receipt
  .refine((answer) => areDistinct(answeredRecipients(answer)), 'Recipient outcomes must be disjoint and unique')
  .refine((answer) => answeredRecipients(answer).length <= MAX_RECIPIENTS, 'At most 20 recipient outcomes')
  .refine(isConsistent, 'Inconsistent submission outcome');

/** The provider's demand that the member approve the sending first. */
export const zMailSubmissionApproval = draftIdentity.extend({
  status: z.literal('approval_required'),
  approval_id: matching(/^[A-Za-z0-9_-]{16,128}$/),
  expires_seconds: integer(1, 3600),
});
export type MailSubmissionApproval = z.infer<typeof zMailSubmissionApproval>;

export const zMailSubmissionOutcome = z.discriminatedUnion('status', [zMailSubmissionReceipt, zMailSubmissionApproval]);
export type MailSubmissionOutcome = z.infer<typeof zMailSubmissionOutcome>;

/** The answer to the question whether a submission was recorded. */
export const zMailSubmissionInspection = z.discriminatedUnion('status', [
  zMailSubmissionReceipt,
  draftIdentity.extend({ status: z.literal('not_recorded') }),
]);
export type MailSubmissionInspection = z.infer<typeof zMailSubmissionInspection>;
