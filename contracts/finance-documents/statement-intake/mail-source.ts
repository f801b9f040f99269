// The mailboxes that are watched for bank statements.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { mailAccountId, mailFolderName } from '../../crm/mailboxes/personal-mail.ts';
import { emailAddress, flag, list, realDay, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';

/** What a user enters to have a mailbox watched. */
export const zFpMailSourceInput = z.object({
  account_id: mailAccountId,
  folder: mailFolderName,
  /** Whose mail carries statements. An address can be forged: check a mail's authentication too. */
  senders: list(emailAddress(text(0, 254)), 1, 30),
  /** The first day to scan. */
  since_on: realDay,
  enabled: flag,
});
export type FpMailSourceInput = z.infer<typeof zFpMailSourceInput>;

export const zFpMailSource = zFpMailSourceInput.extend({
  id: zId,
  tenant_id: zId,
  owner_id: zId,
  account_label: text(1, 300).nullish(),
  /** The day that the scan has come to. */
  scan_day: realDay,
  /** The scan's position, in a form that only the scanning service knows. */
  cursor: text().nullable(),
  last_success_at: zTimestamp.nullable(),
  last_error: text().nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type FpMailSource = z.infer<typeof zFpMailSource>;

export const zFpMailIntakeSettings = z.object({
  origin: urlOfAnyScheme(),
  owner_id: zId,
  excluded_accounts: list(text(1, 100), 0, 100).default([]),
});
export type FpMailIntakeSettings = z.infer<typeof zFpMailIntakeSettings>;

/** A hold on a tenant's mail intake, for a limited time. */
export const zFpMailLease = z.object({
  tenant_id: zId,
  /** The holder's. */
  token: zId,
  expires_at: zTimestamp,
});
export type FpMailLease = z.infer<typeof zFpMailLease>;
