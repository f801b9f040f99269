import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCustomFieldType } from '../../platform/custom-fields/field-rules.ts';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zWorkState } from './work-states.ts';

export const boardVisibilities = ['team', 'private'] as const;
export const zBoardVisibility = oneOf(boardVisibilities);
export type BoardVisibility = z.infer<typeof zBoardVisibility>;

/** From the fewest rights to the most. */
const memberRoles = ['viewer', 'commenter', 'editor', 'admin'] as const;
export const zBoardMemberRole = oneOf(memberRoles);
export type BoardMemberRole = z.infer<typeof zBoardMemberRole>;

/** From 1 for a viewer to 4 for an admin, and 0 for what is no role. A role includes those of a lower rank. */
export const boardRoleRank = (role: string | null | undefined) => (memberRoles as readonly unknown[]).indexOf(role) + 1;

export const zBoard = z.object({
  id: zId,
  name: zLocalized,
  visibility: zBoardVisibility,
  created_by: zId.nullable(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type Board = z.infer<typeof zBoard>;

export const zBoardMember = z.object({
  board_id: zId,
  user_id: zId,
  role: zBoardMemberRole,
  added_by: zId.nullable(),
  created_at: zTimestamp,
});
export type BoardMember = z.infer<typeof zBoardMember>;

export const zBoardList = z.object({
  id: zId,
  board_id: zId,
  name: zLocalized,
  color: text().nullable(),
  sort: z.number(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  /** The state that the list stands for. */
  work_state: zWorkState.nullish(),
});
export type BoardList = z.infer<typeof zBoardList>;

export const zBoardFieldType = zCustomFieldType;
export type BoardFieldType = z.infer<typeof zBoardFieldType>;

/** A custom field of a board's cards. */
export const zBoardField = z.object({
  id: zId,
  board_id: zId,
  name: zLocalized,
  type: zBoardFieldType,
  options: list(text()),
  show_on_card: flag,
  sort: z.number(),
  archived_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type BoardField = z.infer<typeof zBoardField>;
