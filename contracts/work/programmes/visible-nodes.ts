import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { hex, list, safeInteger } from '../../validation/vocabulary.ts';

/** A task in a programme's tree that the caller may see. */
export const zProgramVisibleNode = z.strictObject({
  id: zId,
  program_task_id: zId,
});
export type ProgramVisibleNode = z.infer<typeof zProgramVisibleNode>;

export const zProgramVisibleNodePage = z.discriminatedUnion('status', [
  z.strictObject({
    status: z.literal('ready'),
    nodes: list(zProgramVisibleNode, 0, 500),
    /** On all pages together. */
    visible_total: safeInteger(0),
    fingerprint: hex(32),
    /** The node after which the next page begins; null on the last page. */
    next_after: zId.nullable(),
  }),
  z.strictObject({ status: z.literal('unavailable') }),
  z.strictObject({ status: z.literal('stale') }),
]);
export type ProgramVisibleNodePage = z.infer<typeof zProgramVisibleNodePage>;
