// One outgoing mail from queue to receipt: what the platform confirmed, beside what the provider says of it.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { strictCommunicationScope, zMailAddress } from '../../crm/mailboxes/mail-address.ts';
import { mailAccountId } from '../../crm/mailboxes/personal-mail.ts';
import { flag, integer, oneOf } from '../../validation/vocabulary.ts';
import { attachmentList, fitInOneMessage, type MailFile, mailFile } from './attachments.ts';
import { type MailDraftContent, zMailDraftId } from './draft.ts';
import {
  answeredRecipients,
  type MailSubmissionPreview,
  type MailSubmissionReceipt,
  providerOrigin,
  sameDraft,
  zMailSubmissionApproval,
  zMailSubmissionContent,
  zMailSubmissionPreview,
  zMailSubmissionReceipt,
} from './submission.ts';

export const phasesAfterQueue = ['prepared', 'submitting', 'awaiting_approval', 'recorded', 'skipped'] as const;
export const deliveryPhase = oneOf(['queued', ...phasesAfterQueue]);
export const skipReason = oneOf(['no_consent', 'recipient_changed', 'access_revoked', 'confirmation_changed']);

/** What is known of a delivery in each phase. Which phase may follow which is the sending service's business. */
export const zMailDeliveryState = z.discriminatedUnion('phase', [
  z.strictObject({ phase: z.literal('queued') }),
  z.strictObject({ phase: z.literal('prepared'), preview: zMailSubmissionPreview }),
  z.strictObject({ phase: z.literal('submitting'), preview: zMailSubmissionPreview }),
  z.strictObject({
    phase: z.literal('awaiting_approval'),
    preview: zMailSubmissionPreview,
    approval: zMailSubmissionApproval,
  }),
  z.strictObject({
    phase: z.literal('recorded'),
    preview: zMailSubmissionPreview,
    receipt: zMailSubmissionReceipt,
    /** The draft was removed at the provider after sending. */
    draft_cleaned: flag,
  }),
  z.strictObject({ phase: z.literal('skipped'), reason: skipReason, preview: zMailSubmissionPreview.optional() }),
]);
export type MailDeliveryState = z.infer<typeof zMailDeliveryState>;

/** The fields of a delivery without its rules: extend it, then add `.superRefine(validateMailDelivery)`. */
export const zMailDeliveryObject = z.strictObject({
  id: zId,
  scope: strictCommunicationScope,
  revision: integer(0),
  account_id: mailAccountId,
  provider_origin: providerOrigin,
  from: zMailAddress,
  draft_id: zMailDraftId,
  /** The request under which the draft was saved. */
  save_request_id: zId,
  content: zMailSubmissionContent,
  files: attachmentList(mailFile),
  state: zMailDeliveryState,
});
export type MailDeliveryObject = z.infer<typeof zMailDeliveryObject>;

const sameTexts = (one: readonly string[], other: readonly string[]) =>
  one.length === other.length && one.every((value, at) => value === other[at]);

const sameContent = (one: MailDraftContent, other: MailDraftContent) =>
  sameTexts(one.to, other.to) &&
  sameTexts(one.cc, other.cc) &&
  sameTexts(one.bcc, other.bcc) &&
  one.subject === other.subject &&
  one.body === other.body &&
  one.html_body === other.html_body &&
  one.in_reply_to === other.in_reply_to &&
  sameTexts(one.references, other.references);

const sameFile = (one: MailFile, other: MailFile | undefined) =>
  one.name === other?.name && one.size === other.size && one.sha256 === other.sha256;

const showsWhatWasConfirmed = (preview: MailSubmissionPreview, delivery: MailDeliveryObject) =>
  preview.scope.tenant_id === delivery.scope.tenant_id &&
  preview.scope.user_id === delivery.scope.user_id &&
  preview.account_id === delivery.account_id &&
  preview.draft_id === delivery.draft_id &&
  preview.from === delivery.from &&
  preview.provider_origin === delivery.provider_origin &&
  sameContent(preview.content, delivery.content) &&
  preview.attachments.length === delivery.files.length &&
  preview.attachments.every((attachment, at) => sameFile(attachment, delivery.files[at]));

function accountsForRecipients(receipt: MailSubmissionReceipt, { to, cc, bcc }: MailDraftContent): boolean {
  const sentTo = new Set([...to, ...cc, ...bcc]);
  const answered = answeredRecipients(receipt);
  const isComplete = receipt.status === 'uncertain' || answered.length === sentTo.size;
  return isComplete && answered.every((address) => sentTo.has(address));
}

function outcomeOf(state: MailDeliveryState) {
  if (state.phase === 'recorded') return state.receipt;
  return state.phase === 'awaiting_approval' ? state.approval : undefined;
}

/**
 * Adds an issue wherever the provider's preview or answer departs from what was confirmed.
 * Addresses are compared with their letter case: map a provider's answer back to the addresses as they were sent,
 * or a mail that has gone out can't be recorded.
 */
export function validateMailDelivery(delivery: MailDeliveryObject, issues: z.core.$RefinementCtx): void {
  const report = (message: string) => issues.addIssue({ code: 'custom', message });
  const { state } = delivery;

  if (!fitInOneMessage(delivery.files)) report('Aggregate attachment limit exceeded');
  if (state.phase === 'queued' || !state.preview) return;

  if (!showsWhatWasConfirmed(state.preview, delivery)) report('Provider preview differs from native confirmation');

  const outcome = outcomeOf(state);
  if (outcome && !sameDraft(outcome, state.preview)) report('Delivery outcome identity mismatch');

  if (state.phase !== 'recorded') return;
  const isCleanedTooEarly = state.draft_cleaned && state.receipt.status !== 'accepted';
  if (!accountsForRecipients(state.receipt, delivery.content) || isCleanedTooEarly)
    report('Delivery outcome recipients or cleanup mismatch');
}

export const zMailDelivery = zMailDeliveryObject.superRefine(validateMailDelivery);
export type MailDelivery = z.infer<typeof zMailDelivery>;
