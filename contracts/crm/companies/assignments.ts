// Teams and categories, changed for several companies at once.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinctIds, list, oneOf } from '../../validation/vocabulary.ts';

/** A position on a company's team. */
export const zCrmCompanyTeamMember = z.object({
  tenant_id: zId,
  company_id: zId,
  position_id: zId,
  created_at: zTimestamp,
});
export type CrmCompanyTeamMember = z.infer<typeof zCrmCompanyTeamMember>;

const someIds = list(zId, 0, 100);

export const zCrmTeamAssignment = z
  .object({
    /** Each with the version that was read. */
    companies: list(z.object({ id: zId, updatedAt: zTimestamp }), 1, 100),
    /** Whether each company keeps its responsible position. */
    ownerAction: oneOf(['keep', 'set']),
    /** With "set", null leaves nobody responsible. */
    responsiblePositionId: zId.nullable(),
    /** Positions that join each company's team. */
    add: someIds,
    remove: someIds,
  })
  .refine(({ companies, ownerAction, responsiblePositionId, add, remove }) => {
    const positions = [...add, ...remove];
    return (
      areDistinctIds(companies.map(({ id }) => id)) &&
      areDistinctIds(positions) &&
      (ownerAction === 'set' || (responsiblePositionId === null && positions.length > 0))
    );
  }, 'Invalid responsibility change');
export type CrmTeamAssignment = z.infer<typeof zCrmTeamAssignment>;

export const zCrmCategoryAssignment = z
  .object({
    companyIds: list(zId, 1, 100),
    add: someIds,
    remove: someIds,
  })
  .refine(({ companyIds, add, remove }) => {
    const categories = [...add, ...remove];
    return areDistinctIds(companyIds) && areDistinctIds(categories) && categories.length > 0;
  }, 'Invalid category assignment');
export type CrmCategoryAssignment = z.infer<typeof zCrmCategoryAssignment>;
