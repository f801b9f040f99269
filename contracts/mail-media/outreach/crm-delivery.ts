// Every contact of a confirmed send gets a mail of their own, which shows them nobody else's address.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zMailAddress } from '../../crm/mailboxes/mail-address.ts';
import { strictUserDocument } from '../../platform/projects/user-documents.ts';
import { integer, list } from '../../validation/vocabulary.ts';
import { attachmentList, zMailWorkspaceSourceFile } from '../mail/attachments.ts';
import { validateMailDelivery, zMailDeliveryObject, zMailDeliveryState } from '../mail/delivery.ts';
import type { MailDraftContent } from '../mail/draft.ts';

export const zOutreachCrmDeliveryState = zMailDeliveryState;
export type OutreachCrmDeliveryState = z.infer<typeof zOutreachCrmDeliveryState>;

export const goesOnlyTo = (address: string, { to, cc, bcc }: MailDraftContent) =>
  to.length === 1 && to[0] === address && cc.length === 0 && bcc.length === 0;

export const zOutreachCrmDelivery = zMailDeliveryObject
  .extend({
    confirmation_id: zId,
    campaign_id: zId,
    contact_id: zId,
    /** The version of the contact that was frozen. */
    contact_version: zTimestamp,
    recipient: zMailAddress,
  })
  .superRefine(validateMailDelivery)
  .refine(
    ({ recipient, content }) => goesOnlyTo(recipient, content),
    'A CRM delivery has exactly one private recipient',
  );
export type OutreachCrmDelivery = z.infer<typeof zOutreachCrmDelivery>;

/** Each frozen file beside the workspace document that it came from. */
export const zOutreachCrmDeliveryFiles = attachmentList(
  z.strictObject({ source: zMailWorkspaceSourceFile, document: strictUserDocument }),
);
export type OutreachCrmDeliveryFiles = z.infer<typeof zOutreachCrmDeliveryFiles>;

/** A delivery that is held for sending. */
export const zOutreachCrmDeliveryLease = z.strictObject({
  job: zOutreachCrmDelivery,
  connection_id: zId,
  lease: zId,
  revision: integer(0),
  session_id: zId,
});
export type OutreachCrmDeliveryLease = z.infer<typeof zOutreachCrmDeliveryLease>;

export const zOutreachCrmDueDeliveries = list(z.strictObject({ id: zId, owner_id: zId }), 0, 20);
export type OutreachCrmDueDeliveries = z.infer<typeof zOutreachCrmDueDeliveries>;
