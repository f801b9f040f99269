// A message that a member writes and sends themselves.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { MAX_RECIPIENTS, zMailAddress } from '../../crm/mailboxes/mail-address.ts';
import { mailAccountId } from '../../crm/mailboxes/personal-mail.ts';
import { integer, list, nonBlank, oneOf, text } from '../../validation/vocabulary.ts';
import { zMailWorkspaceFileChoices } from './attachments.ts';
import { phasesAfterQueue, zMailDelivery } from './delivery.ts';
import { fitsProviderLimit, isOneLine, MAX_BODY_LENGTH, MAX_SUBJECT_LENGTH } from './draft.ts';
import { sameDraft, zMailSubmissionPreview, zMailSubmissionReceipt } from './submission.ts';

/**
 * A body must pass two limits, one in characters and one in UTF-8 bytes, both 40,000: 20,000
 * two-byte letters just fit, one more doesn't. Unlike a draft, the message can't have an empty
 * subject, body or `to`.
 */
export const zDirectMailCompose = z.strictObject({
  id: zId,
  account_id: mailAccountId,
  to: list(zMailAddress, 1, MAX_RECIPIENTS),
  subject: nonBlank(text(1, MAX_SUBJECT_LENGTH)).refine(isOneLine),
  body: nonBlank(text(1, MAX_BODY_LENGTH)).refine(fitsProviderLimit),
  /** The delivery that this mail answers. */
  reply_to_delivery: zId.optional(),
  files: zMailWorkspaceFileChoices.default([]),
});
export type DirectMailCompose = z.infer<typeof zDirectMailCompose>;

/**
 * `queued` is not among the phases, so a preview can be required throughout. The receipt is
 * present exactly when the phase is `recorded`, with null and undefined both counting as absent,
 * and it must name the preview's account, draft and version.
 */
export const zDirectMailReview = z
  .strictObject({
    id: zId,
    revision: integer(0),
    preview: zMailSubmissionPreview,
    /** HTML of any kind: whoever shows it must isolate it. */
    html_preview: text(0, 200_000).optional(),
    phase: oneOf(phasesAfterQueue),
    receipt: zMailSubmissionReceipt.nullish(),
    created_at: zTimestamp.optional(),
    updated_at: zTimestamp.optional(),
  })
  .refine(
    ({ phase, receipt }) => (phase === 'recorded') === (receipt != null),
    'A recorded delivery needs its exact receipt',
  )
  .refine(
    ({ preview, receipt }) => !receipt || sameDraft(receipt, preview),
    'Review receipt identity differs from its preview',
  );
export type DirectMailReview = z.infer<typeof zDirectMailReview>;

/**
 * These rules come on top of those in `validateMailDelivery`, and issues of both are reported
 * together. A cleaned draft is refused here even after full acceptance, which `zMailDelivery`
 * itself allows.
 */
export const zDirectMailDelivery = zMailDelivery
  .refine(({ state }) => state.phase !== 'queued', 'Direct mail starts with a saved provider preview')
  .refine(({ state }) => state.phase !== 'recorded' || !state.draft_cleaned, 'Direct mail retains its provider draft');
export type DirectMailDelivery = z.infer<typeof zDirectMailDelivery>;
