import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { dayByForm, exactlyOne, flag, text, trimmedText } from '../../../validation/vocabulary.ts';
import { patch } from './patch.ts';

/** Where an item sits in a person's planner. */
export const zConnectPlannerTarget = z.discriminatedUnion('kind', [
  z.strictObject({ kind: z.literal('day'), day: dayByForm }),
  z.strictObject({ kind: z.literal('week'), week_start: dayByForm }),
  z.strictObject({ kind: z.literal('someday') }),
]);
export type ConnectPlannerTarget = z.infer<typeof zConnectPlannerTarget>;

/** An item either has a title of its own or stands for a task. */
export const zConnectPlannerItemCreate = z
  .strictObject({
    title: trimmedText(1, 300).optional(),
    task_id: zId.optional(),
    target: zConnectPlannerTarget.optional(),
  })
  .refine(({ title, task_id }) => exactlyOne(title, task_id), 'title or task_id, not both');
export type ConnectPlannerItemCreate = z.infer<typeof zConnectPlannerItemCreate>;

export const zConnectPlannerMove = z.strictObject({
  target: zConnectPlannerTarget,
  /** The item in front of which the moved one lands. */
  before_id: zId.nullish(),
});
export type ConnectPlannerMove = z.infer<typeof zConnectPlannerMove>;

export const zConnectPlannerPatch = patch(
  z.strictObject({
    done: flag.optional(),
    notes: text(0, 4000).optional(),
  }),
);
export type ConnectPlannerPatch = z.infer<typeof zConnectPlannerPatch>;
