// Before a campaign goes out from a member's own mailbox, the member prepares the send and confirms it, which freezes it.
import * as z from 'zod';
import { DEFAULT_LOCALE, zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { strictCommunicationScope, zMailAddress } from '../../crm/mailboxes/mail-address.ts';
import { mailAccountId } from '../../crm/mailboxes/personal-mail.ts';
import { OUTREACH_CRM_SELECTION_LIMIT } from '../../crm/outreach-audience.ts';
import { digest, integer, oneOf } from '../../validation/vocabulary.ts';
import {
  attachmentList,
  zMailWorkspaceFileChoice,
  zMailWorkspaceFileChoices,
  zMailWorkspaceSourceFile,
} from '../mail/attachments.ts';
import { providerOrigin } from '../mail/submission.ts';

/** The placeholders with which a mail is made personal. */
export const OUTREACH_CRM_PLACEHOLDERS = ['contact_name', 'contact_email'] as const;

export const zOutreachCrmFileChoice = zMailWorkspaceFileChoice;
export type OutreachCrmFileChoice = z.infer<typeof zOutreachCrmFileChoice>;

export const zOutreachCrmSourceFile = zMailWorkspaceSourceFile;
export type OutreachCrmSourceFile = z.infer<typeof zOutreachCrmSourceFile>;

export const confirmationStatus = oneOf(['prepared', 'confirmed', 'canceled']);
export const sourceFiles = attachmentList(zOutreachCrmSourceFile);
export const recipientCount = integer(1, OUTREACH_CRM_SELECTION_LIMIT);
/** A recipient's place in the frozen audience. */
export const ordinal = integer(1, OUTREACH_CRM_SELECTION_LIMIT);

export const zOutreachCrmPrepare = z.strictObject({
  id: zId,
  campaign_id: zId,
  /** The campaign's, as the client read it. */
  expected_updated_at: zTimestamp,
  account_id: mailAccountId,
  scheduled_at: zTimestamp,
  locale: zLocale.default(DEFAULT_LOCALE),
  files: zMailWorkspaceFileChoices,
});
export type OutreachCrmPrepare = z.infer<typeof zOutreachCrmPrepare>;

/** The frozen send. The sizes of its files are added up only by its deliveries. */
export const zOutreachCrmConfirmation = z.strictObject({
  id: zId,
  campaign_id: zId,
  campaign_version: zTimestamp,
  scope: strictCommunicationScope,
  connection_id: zId,
  session_id: zId,
  account_id: mailAccountId,
  provider_origin: providerOrigin,
  from: zMailAddress,
  fingerprint: digest,
  source_files: sourceFiles,
  recipient_count: recipientCount,
  status: confirmationStatus,
  scheduled_at: zTimestamp,
  expires_at: zTimestamp,
  confirmed_at: zTimestamp.nullable(),
});
export type OutreachCrmConfirmation = z.infer<typeof zOutreachCrmConfirmation>;

/** Asks to resume the delivery of one recipient that waits for approval. */
export const zOutreachCrmResume = z.strictObject({ campaign_id: zId, confirmation_id: zId, ordinal });
export type OutreachCrmResume = z.infer<typeof zOutreachCrmResume>;

/** Asks for a self-test of one recipient's mail. */
export const zOutreachCrmTestRequest = zOutreachCrmResume;
export type OutreachCrmTestRequest = z.infer<typeof zOutreachCrmTestRequest>;
