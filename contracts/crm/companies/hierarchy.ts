import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list } from '../../validation/vocabulary.ts';
import { namedRecord } from '../named-record.ts';

/** Sets a company's parent. Loops, of one company too, are for the service to refuse. */
export const zCrmCompanyParentInput = z.object({
  companyId: zId,
  parentId: zId.nullable(),
  expectedUpdatedAt: zTimestamp,
});
export type CrmCompanyParentInput = z.infer<typeof zCrmCompanyParentInput>;

/** A company's parent and one page of its children. */
export const zCrmCompanyHierarchy = z.object({
  companyId: zId,
  updatedAt: zTimestamp,
  parent: namedRecord.extend({ archived: flag }).nullable(),
  children: list(namedRecord),
  total: integer(0),
  page: integer(1),
});
export type CrmCompanyHierarchy = z.infer<typeof zCrmCompanyHierarchy>;
