import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { lengthBetween, list, matching } from '../../validation/vocabulary.ts';

const addressPattern = /^[A-Za-z0-9.!#$%&'*+/=?^_`{|}~-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,63}$/;

/** An address that mail is sent to, from or about. It is neither trimmed nor lower-cased. */
export const zMailAddress = matching(addressPattern).check(lengthBetween(0, 254));
export type MailAddress = z.infer<typeof zMailAddress>;

/** Of one message, its copies included. */
export const MAX_RECIPIENTS = 20;
export const recipients = list(zMailAddress, 0, MAX_RECIPIENTS);

/** The tenant and the member whose mailbox a mail object belongs to. */
export const zCommunicationScope = z.object({ tenant_id: zId, user_id: zId });
export type CommunicationScope = z.infer<typeof zCommunicationScope>;

export const strictCommunicationScope = zCommunicationScope.strict();
