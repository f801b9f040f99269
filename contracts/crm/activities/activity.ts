/*
 * Defines an activity as it is stored and the input that logs an interaction with a company. The
 * two are separate shapes: the stored record uses snake case and drops unknown fields, while the
 * input uses camel case and refuses them.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { list, oneOf, safeInteger, text, trimmedText } from '../../validation/vocabulary.ts';

/**
 * The input below accepts only four of these, so a `task` or `summary` cannot be logged as an
 * interaction.
 */
export const crmActivityKinds = ['call', 'meeting', 'email', 'note', 'task', 'summary'] as const;
export const zCrmActivityKind = oneOf(crmActivityKinds);
export type CrmActivityKind = z.infer<typeof zCrmActivityKind>;

export const zCrmActivity = z.object({
  id: zId,
  deal_id: zId.nullable(),
  company_id: zId.nullable(),
  kind: zCrmActivityKind,
  title: text(1),
  body: text().nullable(),
  due_at: zTimestamp.nullable(),
  done_at: zTimestamp.nullable(),
  author_id: zId.nullable(),
  /** When the interaction took place. */
  occurred_at: zTimestamp.nullish(),
  revision: safeInteger(1).optional(),
  created_at: zTimestamp,
});
export type CrmActivity = z.infer<typeof zCrmActivity>;

/** Logs an interaction with a company. */
export const zCrmCompanyInteractionInput = z.strictObject({
  /** Of the activity to create, chosen by the caller. */
  activityId: zId,
  companyId: zId,
  kind: oneOf(['note', 'call', 'meeting', 'email']),
  title: trimmedText(1, 500),
  body: trimmedText(0, 8000).nullable(),
  occurredAt: zTimestamp.nullable(),
  /** The people who took part. */
  contactIds: list(zId, 0, 100).optional(),
});
/**
 * `body` and `occurredAt` may be null but must be present; only `contactIds` can be left out.
 */
export type CrmCompanyInteractionInput = z.infer<typeof zCrmCompanyInteractionInput>;
