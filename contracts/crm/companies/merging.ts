import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinct, fields, flag, integer, list, sameId } from '../../validation/vocabulary.ts';
import { zCrmCompany } from './company.ts';

export const zCrmCompanyDirectoryMember = zCrmCompany.pick({
  id: true,
  name: true,
  is_client: true,
  is_supplier: true,
  archived_at: true,
  merged_into_id: true,
});
export type CrmCompanyDirectoryMember = z.infer<typeof zCrmCompanyDirectoryMember>;

/** A main company with all that were merged into it, each directly and within one contour. */
export const zCrmCompanyIdentity = z
  .object({
    company_id: zId,
    members: list(zCrmCompany, 1),
  })
  .refine(({ company_id, members }) => {
    const main = members.find(({ id }) => id === company_id);
    return (
      main?.merged_into_id === null &&
      areDistinct(members.map(({ id }) => id)) &&
      members.every(
        (member) => member === main || (member.contour === main.contour && member.merged_into_id === main.id),
      )
    );
  }, 'A flat company identity is required');
export type CrmCompanyIdentity = z.infer<typeof zCrmCompanyIdentity>;

const pairFields = {
  mainId: zId,
  /** The company that is merged into the main one. */
  sourceId: zId,
};

/** Both companies with the versions that were read. They go with `distinctCompaniesRule`. */
export const mergeFields = {
  ...pairFields,
  mainVersion: zTimestamp,
  sourceVersion: zTimestamp,
};

/** For the `.check()` of a record that names the two companies of a merge. */
export const distinctCompaniesRule = z.refine<{ mainId: string; sourceId: string }>(
  ({ mainId, sourceId }) => !sameId(mainId, sourceId),
  'Distinct companies required',
);

export const zCrmCompanyMergePair = z.strictObject(pairFields).check(distinctCompaniesRule);
export type CrmCompanyMergePair = z.infer<typeof zCrmCompanyMergePair>;

export const zCrmCompanyMergeInput = z
  .strictObject({
    ...mergeFields,
    /** A repeated request carries the same one. */
    requestId: zId,
  })
  .check(distinctCompaniesRule);
export type CrmCompanyMergeInput = z.infer<typeof zCrmCompanyMergeInput>;

/** What a merge would do. */
export const zCrmCompanyMergePreview = z.object({
  main: zCrmCompanyIdentity,
  duplicate: zCrmCompanyIdentity,
  /** The related records that the caller can see; null for a count that isn't shown to them. */
  visible_counts: z.object({
    ...fields(
      ['contacts', 'deals', 'activities', 'addresses', 'documents', 'tasks', 'flow', 'legal_entities'],
      integer(0),
    ),
    ...fields(['bills', 'invoices', 'bank_accounts'], integer(0).nullable()),
  }),
  hierarchy_conflict: flag,
  parent_conflict: flag,
});
export type CrmCompanyMergePreview = z.infer<typeof zCrmCompanyMergePreview>;
