// What a member is shown of a send to CRM contacts: its progress, one recipient at a time, and self-tests.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zMailAddress } from '../../crm/mailboxes/mail-address.ts';
import { mailAccountId } from '../../crm/mailboxes/personal-mail.ts';
import { OUTREACH_CRM_SELECTION_LIMIT } from '../../crm/outreach-audience.ts';
import { digest, fields, findings, flag, integer } from '../../validation/vocabulary.ts';
import { deliveryPhase, skipReason } from '../mail/delivery.ts';
import { submissionStatus, zMailSentCopyStatus, zMailSubmissionContent } from '../mail/submission.ts';
import { confirmationStatus, ordinal, recipientCount, sourceFiles } from './crm-confirmation.ts';
import { goesOnlyTo } from './crm-delivery.ts';

/**
 * Gives both the keys of the progress object and the terms of its total, so a counter added here
 * enters both.
 */
const counters = ['pending', 'awaiting_approval', 'checking', 'accepted', 'partial', 'skipped', 'removed'] as const;

/** Every recipient of a send is counted in exactly one of these. */
export const zOutreachCrmProgress = z.strictObject(fields(counters, integer(0, OUTREACH_CRM_SELECTION_LIMIT)));
export type OutreachCrmProgress = z.infer<typeof zOutreachCrmProgress>;

/**
 * For example, 2 pending, 5 accepted and 1 skipped, with the rest at 0, make 8.
 */
const totalOf = (progress: OutreachCrmProgress) => counters.reduce((total, counter) => total + progress[counter], 0);

/**
 * A submission status is present exactly when the phase is recorded. `can_resume` may be false in
 * any phase, but true needs both the awaiting phase and a confirmed send. The two rules report
 * separately, so one value can break both.
 */
export const zOutreachCrmTestReview = z
  .strictObject({
    id: zId,
    /** The confirmation that the self-test was made from. */
    parent_id: zId,
    /** The recipient whose mail was tested. */
    source_ordinal: ordinal,
    from: zMailAddress,
    status: confirmationStatus,
    phase: deliveryPhase,
    submission_status: submissionStatus.nullable(),
    can_resume: flag,
  })
  .refine(
    ({ phase, submission_status }) => (phase === 'recorded') === (submission_status !== null),
    'Self-test receipt must match its phase',
  )
  .refine(
    ({ can_resume, phase, status }) => !can_resume || (phase === 'awaiting_approval' && status === 'confirmed'),
    'Only an awaiting self-test can resume approval',
  );
export type OutreachCrmTestReview = z.infer<typeof zOutreachCrmTestReview>;

/**
 * The address stands beside the content so that the review can compare them; this shape alone does
 * not.
 */
const reviewedRecipient = z.strictObject({
  ordinal,
  contact_id: zId,
  address: zMailAddress,
  content: zMailSubmissionContent,
  submission_status: submissionStatus.nullable(),
  skip_reason: skipReason.nullable(),
  sent_copy: zMailSentCopyStatus.nullable(),
  phase: deliveryPhase,
});

/**
 * The first two rules work both ways: a skipped mail needs a reason, and a reason needs a skipped
 * mail. The last works one way: a recorded mail may still have a null `sent_copy`, but a prepared
 * one with 'saved' fails.
 */
const fitsItsPhase = ({ phase, submission_status, skip_reason, sent_copy }: z.infer<typeof reviewedRecipient>) =>
  (phase === 'recorded') === (submission_status !== null) &&
  (phase === 'skipped') === (skip_reason !== null) &&
  (phase === 'recorded' || sent_copy === null);

/**
 * `readable` decides which rule applies: a reader must get full progress, while anyone else must
 * get no files, progress or recipient. The sender, status and recipient count stay visible to
 * both.
 */
export const zOutreachCrmReview = z
  .strictObject({
    id: zId,
    campaign_id: zId,
    campaign_version: zTimestamp,
    account_id: mailAccountId,
    from: zMailAddress,
    fingerprint: digest,
    files: sourceFiles,
    recipient_count: recipientCount,
    status: confirmationStatus,
    scheduled_at: zTimestamp,
    expires_at: zTimestamp,
    current: flag,
    /** The viewer may see the private content. */
    readable: flag,
    progress: zOutreachCrmProgress.nullable(),
    recipient: reviewedRecipient.nullable(),
  })
  .check(
    findings(function* ({ readable, current, files, progress, recipient, recipient_count }) {
      if (!readable && (recipient || progress || files.length > 0 || current)) yield 'Private content must be redacted';
      // Null progress fails here just as a wrong total does. Without `readable` the rule is passed
      // over, because the one above demands null.
      if (readable && (!progress || totalOf(progress) !== recipient_count))
        yield 'Progress must cover the frozen audience';

      // Even a reader may get a review with no recipient chosen.
      if (!recipient) return;
      if (!fitsItsPhase(recipient)) yield 'Reviewed outcome does not match its phase';
      // The field itself allows ordinals up to the general limit; this narrows them to the actual
      // audience, so 11 of 10 fails. The address must equal the single `to` entry exactly, with no
      // cc or bcc.
      if (recipient.ordinal > recipient_count || !goesOnlyTo(recipient.address, recipient.content))
        yield 'Invalid reviewed private recipient';
    }),
  );
export type OutreachCrmReview = z.infer<typeof zOutreachCrmReview>;
