import type * as z from 'zod';
import { baseEntity, zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';

/** The levels that a transfer file carries as units: the organisation itself has a record of its own there. */
export const TRANSFER_UNIT_LEVELS = ['department', 'division', 'section', 'sector', 'subsector'] as const;

export const unitLevels = ['organization', ...TRANSFER_UNIT_LEVELS] as const;
export const zUnitLevel = oneOf(unitLevels);
export type UnitLevel = z.infer<typeof zUnitLevel>;

export const zOrgUnit = baseEntity.extend({
  /** Null for the root. */
  parent_id: zId.nullable(),
  level: zUnitLevel,
  /** Such as "2.1.4": the parts between the dots tell the depth. */
  number: text().optional(),
  name: zLocalized,
  functional: zLocalized.optional(),
  vfp: zLocalized.optional(),
  aspect: zLocalized.optional(),
  archived_at: zTimestamp.nullish(),
});
export type OrgUnit = z.infer<typeof zOrgUnit>;

/** A post in a unit, whoever holds it. */
export const zPosition = baseEntity.extend({
  unit_id: zId,
  number: text().optional(),
  full_number: text(1),
  name: zLocalized,
  functional: zLocalized.optional(),
  vfp: zLocalized.optional(),
  is_main: flag.default(false),
  is_holder: flag.default(false),
  is_executive: flag.default(false),
  is_senior: flag.default(false),
  is_founder: flag.default(false),
  oversees: list(text()).default([]),
  archived_at: zTimestamp.nullish(),
});
export type Position = z.infer<typeof zPosition>;
