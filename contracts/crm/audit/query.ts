import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import { fields, integer, oneOf, realDay, text } from '../../validation/vocabulary.ts';
import { isDayRange } from '../day-range.ts';

export const auditAction = oneOf(['insert', 'update', 'delete']);
export const auditPageNumber = integer(1, 100_000);

/** The keys by which a query's scope finds an entry: of the row before and after its change, and of a link row. */
export const zCrmAuditScopeProjection = z.strictObject(
  fields(
    [
      'crm_old_company_key',
      'crm_old_contact_key',
      'crm_old_activity_key',
      'crm_old_deal_key',
      'crm_new_company_key',
      'crm_new_contact_key',
      'crm_new_activity_key',
      'crm_new_deal_key',
      'crm_relation_first_key',
      'crm_relation_second_key',
    ],
    text(0, 36).nullable(),
  ),
);
export type CrmAuditScopeProjection = z.infer<typeof zCrmAuditScopeProjection>;

const queryOfAnyPeriod = z
  .strictObject({
    scope: oneOf(['all', 'company', 'person', 'deal']),
    /** Whose history is asked for; null with the scope "all". */
    targetId: zId.nullable(),
    actorId: zId.nullable(),
    action: auditAction.nullable(),
    page: auditPageNumber,
  })
  .refine(({ scope, targetId }) => (scope === 'all') === (targetId === null), {
    error: 'Invalid history target',
    path: ['targetId'],
  });

/** A query with the first and the last day of its period. */
export const zCrmAuditQuery = queryOfAnyPeriod
  .extend({ fromDate: realDay.nullable(), toDate: realDay.nullable() })
  .refine(isDayRange, { error: 'Invalid date range', path: ['toDate'] });
export type CrmAuditQuery = z.infer<typeof zCrmAuditQuery>;

/** A query as the store's procedure takes it, with an exclusive range of instants. */
export const zCrmAuditRpcQuery = queryOfAnyPeriod
  .extend({ from: zTimestamp.nullable(), to: zTimestamp.nullable() })
  .refine(({ from, to }) => !from || !to || instantOf(from) < instantOf(to), {
    error: 'Invalid exclusive date range',
    path: ['to'],
  });
export type CrmAuditRpcQuery = z.infer<typeof zCrmAuditRpcQuery>;
