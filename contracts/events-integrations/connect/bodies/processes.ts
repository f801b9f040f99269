/*
 * Checks the bodies that start a routed process or decide in a running one, and names the buckets
 * for listing them.
 */
import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { mapOf, oneOf, text, trimmedText } from '../../../validation/vocabulary.ts';

/** What a list of routed processes can be narrowed to. */
export const connectProcessBuckets = ['inbox', 'current', 'overdue', 'finished', 'returns', 'archive', 'all'] as const;

/** A decision in a running process. */
export const zConnectProcessDecide = z.strictObject({
  decision: oneOf(['approve', 'send_back', 'reject']),
  comment: trimmedText(0, 4000).optional(),
  field_values: mapOf(text(), text(0, 8000)).optional(),
  choice_to_step_id: zId.nullish(),
});
export type ConnectProcessDecide = z.infer<typeof zConnectProcessDecide>;

/**
 * A `subject` may be left out, but an empty one fails, whereas a decision's `comment` may be
 * empty.
 */
export const zConnectProcessStart = z.strictObject({
  template_id: zId,
  subject: trimmedText(1, 500).optional(),
});
export type ConnectProcessStart = z.infer<typeof zConnectProcessStart>;
