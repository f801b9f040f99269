import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { fields, flag, list, oneOf } from '../../validation/vocabulary.ts';
import { zCrmCompany } from './company.ts';

/** What two companies may share: the name, the registration number or a channel. */
export const crmDuplicateCriteria = ['name', 'registration', 'channel'] as const;
export const zCrmDuplicateCriterion = oneOf(crmDuplicateCriteria);
export type CrmDuplicateCriterion = z.infer<typeof zCrmDuplicateCriterion>;

export const CRM_DUPLICATE_RULES_KEY = 'crm_duplicate_rules';

/** Which criteria a tenant's search for duplicates uses. */
export const zCrmDuplicateRules = z.strictObject(fields(crmDuplicateCriteria, flag));
export type CrmDuplicateRules = z.infer<typeof zCrmDuplicateRules>;

export const DEFAULT_CRM_DUPLICATE_RULES = frozen<CrmDuplicateRules>({ name: true, registration: true, channel: true });

/** What the search compares. */
export const zCrmDuplicateProfile = zCrmCompany.pick({
  id: true,
  name: true,
  kind: true,
  merged_into_id: true,
  reg_no: true,
  communication_channels: true,
});
export type CrmDuplicateProfile = z.infer<typeof zCrmDuplicateProfile>;

/** A candidate for a merge, with the criteria by which it matches. */
export const zCrmCompanyMergeOption = zCrmCompany
  .pick({ id: true, name: true })
  .extend({ matches: list(zCrmDuplicateCriterion) });
export type CrmCompanyMergeOption = z.infer<typeof zCrmCompanyMergeOption>;
