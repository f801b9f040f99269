/*
 * Describes a board's card and the records around it: steps, watchers, values of custom fields,
 * comments, links and moves. They refer to the card by card_id and are stored beside it, so
 * reading a card doesn't bring them along. The card alone has a rule across fields, which ties a
 * company context to its ID.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCustomFieldValue } from '../../platform/custom-fields/field-values.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { commentFields } from '../comment-fields.ts';

/**
 * The rule at the end concerns companies alone: 'lead' with a null entity_id passes, 'company'
 * with null fails, and the issue is put on entity_id. `sort` may be a fraction, so 1.5 fits
 * between cards at 1 and 2. A card takes at most three reminders, each a whole number from 1.
 */
export const zBoardCard = z
  .object({
    id: zId,
    board_id: zId,
    list_id: zId,
    title: zLocalized,
    description: zLocalized.nullable(),
    owner_position_id: zId.nullable(),
    due_at: zTimestamp.nullable(),
    done_at: zTimestamp.nullable(),
    estimate_hours: z.number().min(0).max(1000).nullish(),
    work_started_at: zTimestamp.nullish(),
    /** The card's place in its list. */
    sort: z.number(),
    tags: list(text()),
    /** The kind of record that the card is about. */
    entity_type: oneOf(['lead', 'project', 'task', 'person', 'company']).nullable(),
    entity_id: zId.nullable(),
    reminders: list(integer(1), 0, 3),
    restricted: flag,
    list_changed_at: zTimestamp,
    created_by: zId.nullable(),
    archived_at: zTimestamp.nullable(),
    created_at: zTimestamp,
    updated_at: zTimestamp,
  })
  .refine((card) => card.entity_type !== 'company' || card.entity_id !== null, {
    error: 'A company context requires its company ID',
    path: ['entity_id'],
  });
export type BoardCard = z.infer<typeof zBoardCard>;

export const zBoardCardStep = z.object({
  id: zId,
  card_id: zId,
  title: zLocalized,
  assignee_position_id: zId.nullable(),
  due_at: zTimestamp.nullable(),
  done_at: zTimestamp.nullable(),
  labels: list(text()),
  sort: z.number(),
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type BoardCardStep = z.infer<typeof zBoardCardStep>;

/**
 * Watchers are users, whereas a card's owner and a step's assignee are positions, so the IDs can't
 * be compared directly.
 */
export const zBoardCardWatcher = z.object({
  card_id: zId,
  user_id: zId,
  created_at: zTimestamp,
});
export type BoardCardWatcher = z.infer<typeof zBoardCardWatcher>;

/**
 * The record doesn't carry the field's type. Whether a value suits its field can be told only with
 * the zBoardField that field_id names.
 */
export const zBoardCardFieldValue = z.object({
  card_id: zId,
  field_id: zId,
  value: zCustomFieldValue,
  updated_at: zTimestamp,
});
export type BoardCardFieldValue = z.infer<typeof zBoardCardFieldValue>;

/**
 * commentFields is a plain object of schemas, spread here so that a change to it alters card
 * comments too. It comes last, so a key added there under the name `id` or `card_id` would replace
 * the one given here.
 */
export const zBoardCardComment = z.object({ id: zId, card_id: zId, ...commentFields });
export type BoardCardComment = z.infer<typeof zBoardCardComment>;

export const zBoardCardLink = z.object({
  card_id: zId,
  linked_card_id: zId,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type BoardCardLink = z.infer<typeof zBoardCardLink>;

/** A card's move from one list to another. */
export const zBoardCardTransition = z.object({
  id: zId,
  card_id: zId,
  from_list_id: zId.nullable(),
  to_list_id: zId.nullable(),
  moved_by: zId.nullable(),
  moved_at: zTimestamp,
});
export type BoardCardTransition = z.infer<typeof zBoardCardTransition>;
