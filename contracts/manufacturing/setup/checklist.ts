import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinct, flag, integer, list, matching, oneOf } from '../../validation/vocabulary.ts';
import { nonBlankNote } from '../fields.ts';

export const manufacturingSetupStepIds = [
  'accounting_source',
  'classification',
  'catalog',
  'stages',
  'calendar',
  'markets',
  'minimums',
  'access',
  'opening_stock',
  'terminals',
] as const;
export const zManufacturingSetupStepId = oneOf(manufacturingSetupStepIds);
export type ManufacturingSetupStepId = z.infer<typeof zManufacturingSetupStepId>;

const STEP_COUNT = manufacturingSetupStepIds.length;

export const zManufacturingSetupPreferences = z.strictObject({
  /** Where the catalogue comes from; unknown until the tenant has chosen. */
  source_mode: oneOf(['unknown', 'platform', 'onec']),
  /** The tenant does without shop-floor terminals. */
  terminal_skip: flag,
  revision: integer(0),
});
export type ManufacturingSetupPreferences = z.infer<typeof zManufacturingSetupPreferences>;

const setupStep = z.strictObject({
  id: zManufacturingSetupStepId,
  state: oneOf(['done', 'todo', 'blocked', 'unknown', 'skipped']),
  /** A code that explains the state. */
  reason: matching(/^[a-z0-9_]+$/).nullable(),
  /** The steps that it waits for. */
  dependencies: list(zManufacturingSetupStepId, 0, STEP_COUNT),
});

/** The checklist with which a tenant starts the module. */
export const zManufacturingSetup = z.strictObject({
  preferences: zManufacturingSetupPreferences,
  steps: list(setupStep, STEP_COUNT, STEP_COUNT).refine(
    (steps) => steps.length === STEP_COUNT && areDistinct(steps.map(({ id }) => id)),
    'Every setup step must occur exactly once',
  ),
  completed_at: zTimestamp.nullable(),
  complete: flag,
  /** The service can take an opening stock count. */
  opening_count_supported: flag.default(false),
  /** The user hid the checklist. */
  explicit_hide: flag,
  visible: flag,
});
export type ManufacturingSetup = z.infer<typeof zManufacturingSetup>;

export const zManufacturingSetupPreferenceChange = z
  .strictObject({
    /** The revision that the change was made against. */
    expected_revision: integer(0),
    source_mode: oneOf(['platform', 'onec']).optional(),
    terminal_skip: flag.optional(),
    note: nonBlankNote(),
  })
  .refine((change) => change.source_mode !== undefined || change.terminal_skip !== undefined);
export type ManufacturingSetupPreferenceChange = z.infer<typeof zManufacturingSetupPreferenceChange>;

/** Whether one user has hidden the checklist. */
export const zManufacturingSetupUserState = z.object({
  tenant_id: zId,
  user_id: zId,
  hidden: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type ManufacturingSetupUserState = z.infer<typeof zManufacturingSetupUserState>;
