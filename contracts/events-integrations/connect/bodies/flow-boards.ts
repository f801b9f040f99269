/*
 * Checks the bodies with which a client creates or moves a card, places a task or comments on a
 * board; a key that a body doesn't name makes it fail.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../../base-calls/base-types.ts';
import { list, trimmedText } from '../../../validation/vocabulary.ts';

export const zConnectFlowCardCreate = z.strictObject({
  list_id: zId,
  title: trimmedText(1, 300),
  owner_position_id: zId.nullish(),
  due_at: zTimestamp.nullish(),
});
export type ConnectFlowCardCreate = z.infer<typeof zConnectFlowCardCreate>;

/**
 * The target list is required even when the card stays in its list.
 */
export const zConnectFlowMove = z.strictObject({
  list_id: zId,
  /** The card in front of which the moved one lands. */
  before_id: zId.nullish(),
});
export type ConnectFlowMove = z.infer<typeof zConnectFlowMove>;

/** Puts a task that exists on a board. */
export const zConnectFlowPlaceTask = z.strictObject({
  task_id: zId,
  list_id: zId.nullish(),
});
export type ConnectFlowPlaceTask = z.infer<typeof zConnectFlowPlaceTask>;

/**
 * `reply_to_id` may be null or missing, while `mentions` may be missing but not null.
 */
export const zConnectFlowComment = z.strictObject({
  body: trimmedText(1, 4000),
  reply_to_id: zId.nullish(),
  mentions: list(zId, 0, 20).optional(),
});
export type ConnectFlowComment = z.infer<typeof zConnectFlowComment>;
