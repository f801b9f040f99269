// A conditional task of a programme branches into other tasks by its outcome.
import * as z from 'zod';
import { zId, zLocale, zLocalized } from '../../base-calls/base-types.ts';
import { jsonBytes } from '../../validation/bytes.ts';
import { integer, list, safeInteger, textsAtMost } from '../../validation/vocabulary.ts';

/** The most that the outcomes of one input may take as compact JSON in UTF-8. */
export const PROGRAM_CONDITION_REQUEST_BYTES = 65_536;

const revision = safeInteger(1);

export const zProgramOutcomeInput = z.strictObject({
  /** Absent for a new outcome. */
  id: zId.optional(),
  targetTaskId: zId.nullable(),
  label: zLocalized.refine(textsAtMost(2000)),
});
export type ProgramOutcomeInput = z.infer<typeof zProgramOutcomeInput>;

/** Sets the outcomes of a conditional task. */
export const zProgramConditionInput = z
  .strictObject({
    taskId: zId,
    /** Null when the caller has read none. */
    expectedRevision: revision.nullable(),
    locale: zLocale,
    outcomes: list(zProgramOutcomeInput, 2),
  })
  .refine(({ outcomes }) => jsonBytes(outcomes) <= PROGRAM_CONDITION_REQUEST_BYTES);
export type ProgramConditionInput = z.infer<typeof zProgramConditionInput>;

const outcome = z.strictObject({ id: zId, label: zLocalized, sort: integer(0) });

/** An outcome as one caller sees it: a target that is hidden from them is left out, its label is not. */
export const zProgramOutcome = z.discriminatedUnion('availability', [
  outcome.extend({ availability: z.literal('visible'), targetTaskId: zId }),
  outcome.extend({ availability: z.literal('unavailable'), targetTaskId: z.null() }),
]);
export type ProgramOutcome = z.infer<typeof zProgramOutcome>;

export const zProgramCondition = z.strictObject({
  taskId: zId,
  revision,
  outcomes: list(zProgramOutcome, 2),
});
export type ProgramCondition = z.infer<typeof zProgramCondition>;

export const zProgramConditionPage = z.discriminatedUnion('status', [
  z.strictObject({
    status: z.literal('ready'),
    scope: z.literal('caller_visible'),
    conditions: list(zProgramCondition, 0, 50),
    /** Where the next page begins; null on the last page. */
    nextAfter: zId.nullable(),
  }),
  z.strictObject({ status: z.literal('unavailable') }),
]);
export type ProgramConditionPage = z.infer<typeof zProgramConditionPage>;
