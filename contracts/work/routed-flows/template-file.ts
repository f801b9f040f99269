// A whole template as a portable file, in which keys stand for the identifiers of steps and fields.
import * as z from 'zod';
import { textByLocale } from '../../base-calls/base-types.ts';
import { flag, hasFilledText, integer, list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';
import { conditionOperator, maxFiles, zRfFieldKind, zRfStepKind, zRfTransitionOutcome } from './choices.ts';

export const RF_TEMPLATE_JSON_VERSION = 1;

const key = text(1, 64);

/** A text in at least one content locale, which needn't be "en". */
export const zRfJsonText = textByLocale.refine(hasFilledText, 'нужен текст хотя бы на одном языке');
export type RfJsonText = z.infer<typeof zRfJsonText>;

export const zRfConditionJson = z.object({
  field: key,
  op: conditionOperator,
  value: text(),
});
export type RfConditionJson = z.infer<typeof zRfConditionJson>;

export const zRfFieldConfigJson = z.strictObject({
  max_files: maxFiles,
  unit: text(1).optional(),
});
export type RfFieldConfigJson = z.infer<typeof zRfFieldConfigJson>;

export const zRfFieldJson = z.object({
  key,
  kind: zRfFieldKind,
  label: zRfJsonText,
  required: flag.default(false),
  /** What a choice field offers. */
  options: list(text()).nullish(),
  hint: text().nullish(),
  show_in_list: flag.default(false),
  config: zRfFieldConfigJson.nullish(),
});
export type RfFieldJson = z.infer<typeof zRfFieldJson>;

export const zRfAssigneeJson = z.discriminatedUnion('source', [
  z.object({ source: z.literal('position'), position: text(1) }),
  z.object({ source: z.literal('unit'), unit: text(1) }),
  z.object({ source: z.literal('initiator') }),
  z.object({ source: z.literal('field'), field: key }),
  z.object({ source: z.literal('prev_step') }),
]);
export type RfAssigneeJson = z.infer<typeof zRfAssigneeJson>;

export const zRfChecklistItemJson = z.union([text(), z.object({ t: text(), d: text().nullish() })]);
export type RfChecklistItemJson = z.infer<typeof zRfChecklistItemJson>;

export const zRfStepJson = z.object({
  key,
  kind: zRfStepKind.default('task'),
  name: zRfJsonText,
  description: text().nullish(),
  assignee: zRfAssigneeJson,
  due_days: integer(1, 90).default(1),
  /** How `due_days` are counted. */
  due_mode: oneOf(['calendar', 'workdays']).default('workdays'),
  due_field: key.nullish(),
  /** Where the step sends a request back to. */
  send_back: key.nullish(),
  quorum: integer(1, 20).default(1),
  labels: mapOf(text(), zRfJsonText).nullish(),
  checklist: list(zRfChecklistItemJson).default([]),
  condition: zRfConditionJson.nullish(),
  fields: list(zRfFieldJson).default([]),
});
export type RfStepJson = z.infer<typeof zRfStepJson>;

export const zRfTransitionJson = z.object({
  from: key,
  /** Null ends the route. */
  to: key.nullable(),
  outcome: zRfTransitionOutcome,
  label: zRfJsonText.nullish(),
  condition: zRfConditionJson.nullish(),
  is_fallback: flag.default(false),
});
export type RfTransitionJson = z.infer<typeof zRfTransitionJson>;

/** Keys may repeat, and a reference may name a key that nothing has: the importer has to look. */
export const zRfTemplateJson = z.object({
  version: z.literal(RF_TEMPLATE_JSON_VERSION),
  name: zRfJsonText,
  goal: text().nullish(),
  description: text().nullish(),
  overdue_notify: list(text()).default([]),
  steps: list(zRfStepJson, 1),
  transitions: list(zRfTransitionJson).default([]),
});
export type RfTemplateJson = z.infer<typeof zRfTemplateJson>;
