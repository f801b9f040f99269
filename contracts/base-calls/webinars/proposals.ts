/*
 * Describes an order for a script or a design: its kind, its brief, its status and the history of
 * its rounds. The author's brief is strict and sits inside the proposal, while the performer's
 * work sits in `payload`. `isWebinarProposalOpen` tells from the status alone whether the order is
 * still undecided.
 */
import * as z from 'zod';
import { integer, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';

/** What the author of a webinar can order from somebody else. */
export const webinarProposalKinds = ['script', 'design'] as const;
/**
 * A new kind also needs an entry in `webinarProposalPositionKeys`, whose `satisfies Record` fails
 * the type check until it has one.
 */
export const zWebinarProposalKind = oneOf(webinarProposalKinds);
export type WebinarProposalKind = z.infer<typeof zWebinarProposalKind>;

export const webinarProposalOpenStatuses = ['requested', 'in_progress', 'ready', 'changes_requested'] as const;
/**
 * The open statuses are spread in, so a new open status is added once, above, and both the schema
 * and `isWebinarProposalOpen` pick it up. A closing status belongs only here.
 */
export const webinarProposalStatuses = [...webinarProposalOpenStatuses, 'accepted', 'rejected', 'cancelled'] as const;
export const zWebinarProposalStatus = oneOf(webinarProposalStatuses);
export type WebinarProposalStatus = z.infer<typeof zWebinarProposalStatus>;

/**
 * Takes any string, and an unknown or empty status counts as not open. `some` is used because
 * `includes` on this literal tuple would not accept a plain string.
 */
export const isWebinarProposalOpen = (status: string): boolean =>
  webinarProposalOpenStatuses.some((open) => open === status);

export const WEBINAR_SCRIPT_POSITION_KEY = 'webinar_script_position_id';
export const WEBINAR_DESIGN_POSITION_KEY = 'webinar_design_position_id';

/** Under which key the position that takes orders of a kind is stored. */
export const webinarProposalPositionKeys = {
  script: WEBINAR_SCRIPT_POSITION_KEY,
  design: WEBINAR_DESIGN_POSITION_KEY,
} as const satisfies Record<WebinarProposalKind, string>;

/** What the author asks for. */
export const zWebinarProposalBrief = z.strictObject({
  topic: trimmedText(1, 300),
  audience: trimmedText(0, 600).optional(),
  goal: trimmedText(0, 600).optional(),
  duration_min: integer(5, 720).optional(),
  lang: zWebinarLang,
  materials: trimmedText(0, 8000).optional(),
  wishes: trimmedText(0, 2000).optional(),
});
export type WebinarProposalBrief = z.infer<typeof zWebinarProposalBrief>;

/**
 * Only submissions and requests for changes are valid actions here; acceptance, rejection and
 * cancellation show in the proposal's status. `by` may be null but must be present.
 */
export const zWebinarProposalHistoryItem = z.object({
  round: integer(1),
  at: zTimestamp,
  by: zId.nullable(),
  action: oneOf(['submitted', 'changes_requested']),
  note: text().nullish(),
});
export type WebinarProposalHistoryItem = z.infer<typeof zWebinarProposalHistoryItem>;

/** An order for a script or a design, from its brief through its rounds to the author's decision. */
export const zWebinarProposal = z.object({
  id: zId,
  webinar_id: zId,
  kind: zWebinarProposalKind,
  status: zWebinarProposalStatus,
  round: integer(1),
  brief: zWebinarProposalBrief,
  payload: z.unknown().optional(),
  performer_note: text().nullable(),
  author_note: text().nullable(),
  history: list(zWebinarProposalHistoryItem),
  requested_by: zId.nullable(),
  assignee_position_id: zId.nullable(),
  assignee_user_id: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
  taken_at: zTimestamp.nullable(),
  ready_at: zTimestamp.nullable(),
  decided_at: zTimestamp.nullable(),
});
/**
 * `payload` passes unchecked and is typed `unknown`, so parse it with the schema for the
 * proposal's `kind` before use. The nullable fields must be present, with null for what has not
 * happened.
 */
export type WebinarProposal = z.infer<typeof zWebinarProposal>;
