import * as z from 'zod';
import { list, text } from '../../validation/vocabulary.ts';
import { MAX_RECIPIENTS, recipients, zMailAddress } from './mail-address.ts';
import { mailAccountId, zMailMessageId, zPersonalMail } from './personal-mail.ts';

/** A reply that is being prepared: it leaves from the account that got the message, and stays in its thread. */
export const zMailReplyPreparation = z
  .object({
    account_id: mailAccountId,
    to: recipients,
    cc: recipients,
    /** Always empty: a reply has no blind copies. */
    bcc: list(zMailAddress, 0, 0),
    /** Taken from a stranger's message, so it may hold line breaks: not yet fit for a header. */
    subject: text(0, 2500),
    in_reply_to: zMailMessageId,
    references: list(zMailMessageId, 0, 30),
    original: zPersonalMail,
  })
  .refine((reply) => reply.to.length + reply.cc.length <= MAX_RECIPIENTS)
  .refine((reply) => reply.account_id === reply.original.ref.account_id)
  .refine((reply) => reply.in_reply_to === reply.original.headers?.message_id)
  .refine((reply) => reply.references.includes(reply.in_reply_to));
export type MailReplyPreparation = z.infer<typeof zMailReplyPreparation>;
