// The names under which telemetry reports manufacturing's queues, commands and refusals.
import { commandActions } from '../../manufacturing/commands/registry.ts';
import { manufacturingErrorReasons } from '../../manufacturing/commands/rejections.ts';

/** The work queues in the order of their ids, from Q-01 on. */
export const UI_MFG_QUEUES = [
  'draft',
  'unassigned',
  'paused',
  'mine',
  'deviations',
  'closable',
  'to_issue',
  'to_accept',
  'expected',
  'to_ship',
  'below_min',
  'quality',
  'to_produce',
  'order_drafts',
  'unmatched',
  'shortages',
  'purchase_drafts',
  'accounting',
  'sync',
  'expiring',
  'plan_approval',
  'short_orders',
] as const;
export type UiMfgQueue = (typeof UI_MFG_QUEUES)[number];

/** Three actions of the screens that are no commands, then the commands. */
export const UI_MFG_COMMAND_ACTIONS = [
  'save_pallet_policy',
  'refresh_catalog',
  'test_accounting',
  ...commandActions,
] as const;
export type UiMfgCommandAction = (typeof UI_MFG_COMMAND_ACTIONS)[number];

/** The codes of rejections, then those for a failure that brings none. */
export const UI_MFG_COMMAND_REASONS = [
  ...manufacturingErrorReasons,
  'invalid',
  'denied',
  'conflict',
  'rejected',
  'unavailable',
  'unsent',
] as const;
export type UiMfgCommandReason = (typeof UI_MFG_COMMAND_REASONS)[number];

/** A failure's reason as telemetry takes it: whatever it doesn't know is "unavailable". */
export const uiMfgCommandReason = (reason?: string | null): UiMfgCommandReason =>
  UI_MFG_COMMAND_REASONS.find((known) => known === reason) ?? 'unavailable';
