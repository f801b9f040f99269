import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { allOrNone, exactlyOne, flag, list, oneOf } from '../../validation/vocabulary.ts';
import { zCrmRetainedMailSource } from '../activities/mail-sources.ts';
import { zPersonalMail } from './personal-mail.ts';

export const zCrmMailOriginKind = oneOf(['shared', 'activity']);
export type CrmMailOriginKind = z.infer<typeof zCrmMailOriginKind>;

/** A personal message that its owner has shared into the CRM, against one deal, activity or contact. */
export const zCrmSharedMail = z
  .object({
    id: zId,
    tenant_id: zId,
    deal_id: zId.nullable(),
    activity_id: zId.nullish(),
    contact_id: zId.nullish(),
    /** Derived: the deal itself, or the deal of the activity. */
    context_deal_id: zId.optional(),
    owner_id: zId,
    mail: zPersonalMail,
    created_at: zTimestamp,
  })
  .refine(
    ({ deal_id, activity_id, contact_id }) => exactlyOne(deal_id, activity_id, contact_id),
    'Shared mail requires exactly one deal, activity or contact context',
  )
  .refine(({ deal_id, activity_id, contact_id, context_deal_id }) => {
    if (context_deal_id === undefined) return true;
    return contact_id == null && (deal_id === null ? activity_id != null : deal_id === context_deal_id);
  }, 'Derived deal context requires a matching deal or its activity');
export type CrmSharedMail = z.infer<typeof zCrmSharedMail>;

/** The mail behind an activity. Only a shared message comes with its content. */
export const zCrmSharedActivityMail = z
  .object({
    id: zId.nullable(),
    /** Null when there is no mail. */
    originKind: zCrmMailOriginKind.nullable(),
    mail: zPersonalMail.nullable(),
    retainedSources: list(zCrmRetainedMailSource),
  })
  .refine(({ id, originKind, mail }) => allOrNone(id, originKind) && (mail !== null) === (originKind === 'shared'));
export type CrmSharedActivityMail = z.infer<typeof zCrmSharedActivityMail>;

export const zCrmPersonMailPage = z.object({ items: list(zCrmSharedMail, 0, 20), has_more: flag });
export type CrmPersonMailPage = z.infer<typeof zCrmPersonMailPage>;

export const zCrmNegotiationMailPage = z.object({ items: list(zCrmSharedMail, 0, 50), has_more: flag });
export type CrmNegotiationMailPage = z.infer<typeof zCrmNegotiationMailPage>;
