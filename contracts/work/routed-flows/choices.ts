// A routed flow is a process led by forms: a template lays down steps and the routes between them, a run walks them.
import type * as z from 'zod';
import { integer, oneOf } from '../../validation/vocabulary.ts';

/** Where a step of a template takes its assignee from. */
export const zRfAssigneeSource = oneOf(['position', 'unit', 'initiator', 'field', 'prev_step']);
export type RfAssigneeSource = z.infer<typeof zRfAssigneeSource>;

/** Where a step of a run takes its assignee from: "initiator" exists in templates only. */
export const zRfRunAssigneeSource = oneOf(['position', 'unit', 'field', 'prev_step']);
export type RfRunAssigneeSource = z.infer<typeof zRfRunAssigneeSource>;

export const zRfRunHealth = oneOf(['on_track', 'at_risk', 'off_track', 'on_hold']);
export type RfRunHealth = z.infer<typeof zRfRunHealth>;

/** The outcome of a step that selects a transition; "auto" marks an automatic one. */
export const zRfTransitionOutcome = oneOf(['approve', 'send_back', 'reject', 'auto']);
export type RfTransitionOutcome = z.infer<typeof zRfTransitionOutcome>;

export const conditionOperator = oneOf(['eq', 'ne', 'gt', 'lt', 'contains']);

export const zRfRunStepLogAction = oneOf(['approved', 'returned', 'rejected']);
export type RfRunStepLogAction = z.infer<typeof zRfRunStepLogAction>;

export const zRfStepKind = oneOf(['task', 'approval']);
export type RfStepKind = z.infer<typeof zRfStepKind>;

export const RF_FIELD_KINDS = [
  'text',
  'longtext',
  'number',
  'date',
  'time',
  'select',
  'multiselect',
  'position',
  'boolean',
  'file',
  'link',
  'phone',
  'money',
  'checklist',
  'days_between',
  'section',
] as const;
export const zRfFieldKind = oneOf(RF_FIELD_KINDS);
export type RfFieldKind = z.infer<typeof zRfFieldKind>;

/** The most files that one field of a form may hold. */
export const RF_FIELD_MAX_FILES = 5;

export const maxFiles = integer(1, RF_FIELD_MAX_FILES).optional();
