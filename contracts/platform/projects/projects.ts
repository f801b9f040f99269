/*
 * Describes a project as the shared base entity plus its name, owner and status. The statuses,
 * their schema and their type all come from one list.
 */
import type * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { oneOf, text } from '../../validation/vocabulary.ts';

/**
 * The schema checks membership in this list and nothing about order, so it accepts a project in
 * any of these states whatever state it was in before.
 */
export const projectStatuses = [
  'draft',
  'submitted',
  'scoring',
  'scored',
  'feedback_requested',
  'dd_in_progress',
  'dd_passed',
  'dd_failed',
  'committee',
  'approved',
  'rejected',
  'packaging',
  'ready',
  'handed_off',
  'listed',
] as const;
export const zProjectStatus = oneOf(projectStatuses);
export type ProjectStatus = z.infer<typeof zProjectStatus>;

/**
 * An owner is required, while the primary contact may be absent or null. A slug may be left out
 * but not be empty or null.
 */
export const zProject = baseEntity.extend({
  name: text(1),
  slug: text(1).optional(),
  status: zProjectStatus,
  owner_id: zId,
  primary_contact_id: zId.nullish(),
  summary: text().optional(),
});
export type Project = z.infer<typeof zProject>;
