/*
 * Describes what a position proposes to a council, the dialogue in which the proposal takes shape
 * and the questions raised on it. Turns and questions hang on their initiative through
 * initiative_id and are records of their own, not lists inside it. Zod is imported for its types
 * alone, since the schemas grow out of baseEntity and oneOf; calling z.object here would need a
 * real import.
 */
import type * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zCouncilLevel } from './councils.ts';

export const initiativeStatuses = ['draft', 'prepared', 'submitted', 'on_agenda', 'decided', 'withdrawn'] as const;
export const zInitiativeStatus = oneOf(initiativeStatuses);
export type InitiativeStatus = z.infer<typeof zInitiativeStatus>;

/**
 * An outcome is kept apart from the status: 'decided' says that a council has dealt with the
 * initiative, and the outcome says how, for example 'decided' with 'deferred'. No rule in the
 * schema ties the two together.
 */
export const initiativeOutcomes = ['approved', 'deferred', 'rejected', 'escalated'] as const;
export const zInitiativeOutcome = oneOf(initiativeOutcomes);
export type InitiativeOutcome = z.infer<typeof zInitiativeOutcome>;

/**
 * The role names the side that speaks and not a user, so a turn with 'author' leads to a position
 * through its initiative's author_position_id.
 */
export const initiativeTurnRoles = ['agent', 'author'] as const;
export const zInitiativeTurnRole = oneOf(initiativeTurnRoles);
export type InitiativeTurnRole = z.infer<typeof zInitiativeTurnRole>;

/** What a position proposes for a council to decide. */
export const zInitiative = baseEntity.extend({
  author_position_id: zId,
  title: text(1),
  status: zInitiativeStatus,
  needs_resources: flag,
  affects_other_unit: flag,
  external_contour: flag,
  for_whom: text().nullish(),
  what_action: text().nullish(),
  expected_effect: text().nullish(),
  /** The council that takes it. */
  body_id: zId.nullish(),
  level: zCouncilLevel.nullish(),
  transfer_count: integer(0),
  outcome: zInitiativeOutcome.nullish(),
  program_task_id: zId.nullish(),
});
export type Initiative = z.infer<typeof zInitiative>;

/** One turn in the dialogue between an initiative's author and an agent. */
export const zInitiativeDialogTurn = baseEntity.extend({
  initiative_id: zId,
  role: zInitiativeTurnRole,
  text: text(),
});
export type InitiativeDialogTurn = z.infer<typeof zInitiativeDialogTurn>;

/** A question raised on an initiative. */
export const zOpenQuestion = baseEntity.extend({
  initiative_id: zId,
  question: text(1),
  answer: text().nullish(),
  answered: flag,
  conditional_task_id: zId.nullish(),
});
export type OpenQuestion = z.infer<typeof zOpenQuestion>;
