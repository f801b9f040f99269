import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, text } from '../../validation/vocabulary.ts';

/** A named set of capabilities, through which they reach users. */
export const zAccessRole = z.object({
  id: zId,
  key: text().nullable(),
  name: text(),
  description: text().nullable(),
  /** Built into the platform. */
  is_system: flag,
  /** Grants every capability. */
  grants_all: flag,
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AccessRole = z.infer<typeof zAccessRole>;

export const zRolePermission = z.object({
  role_id: zId,
  /** Not tested against the catalogue: it may be "*", a retired key or any other text. */
  capability: text(),
});
export type RolePermission = z.infer<typeof zRolePermission>;

export const zRoleAssignment = z.object({
  user_id: zId,
  role_id: zId,
  assigned_by: zId.nullable(),
  assigned_at: zTimestamp,
});
export type RoleAssignment = z.infer<typeof zRoleAssignment>;
