import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import {
  allOrNone,
  countryCode,
  flag,
  integer,
  list,
  matching,
  oneOf,
  trimmedText,
} from '../../validation/vocabulary.ts';
import { crmCompanyRoleStatuses } from './choices.ts';
import { roleKeyPattern } from './fact-value.ts';

const roleKey = matching(roleKeyPattern);

const roleFields = {
  key: roleKey,
  name: zLocalized,
  /** Other names of the role. */
  aliases: list(trimmedText(1, 120), 0, 60),
};

/** A role that a company plays for us, from the tenant's own list. */
export const zCrmCompanyRole = z.strictObject({
  id: zId,
  ...roleFields,
  sort: integer(),
  archivedAt: zTimestamp.nullable(),
  updatedAt: zTimestamp,
});
export type CrmCompanyRole = z.infer<typeof zCrmCompanyRole>;

export const zCrmCompanyRoleInput = z
  .strictObject({
    /** Null for a new role. */
    id: zId.nullable(),
    expectedUpdatedAt: zTimestamp.nullable(),
    ...roleFields,
    archived: flag,
  })
  .refine((role) => allOrNone(role.id, role.expectedUpdatedAt), 'role_version_required');
export type CrmCompanyRoleInput = z.infer<typeof zCrmCompanyRoleInput>;

/** Edits the country, role and founding year on a company's card. */
export const zCrmCompanyProfileInput = z
  .strictObject({
    companyId: zId,
    expectedUpdatedAt: zTimestamp,
    countryCode: countryCode.nullable(),
    roleKey: roleKey.nullable(),
    roleStatus: oneOf(crmCompanyRoleStatuses).nullable(),
    foundedYear: integer(1000, 2200).nullable(),
  })
  .refine((profile) => allOrNone(profile.roleKey, profile.roleStatus), 'role_status_mismatch');
export type CrmCompanyProfileInput = z.infer<typeof zCrmCompanyProfileInput>;
