/*
 * Describes how councils are recorded: bodies with positions as members, their sessions, the
 * agenda and resolutions of a session, and two logs of work in trouble. Records point to each
 * other by ID alone, so a schema checks the shape of an ID and not that its record exists. Each
 * list of choices is one constant array from which both the schema and the type are derived.
 * Dependencies run one way: initiatives take zCouncilLevel from here, while a resolution names its
 * initiative by ID, which avoids a circular import.
 */
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';

/**
 * Initiatives use these levels too, so removing one makes stored initiatives at that level fail as
 * well as stored bodies.
 */
export const councilLevels = ['committee', 'recommendation', 'executive', 'founders'] as const;
export const zCouncilLevel = oneOf(councilLevels);
export type CouncilLevel = z.infer<typeof zCouncilLevel>;

export const councilMemberRoles = ['member', 'chair', 'secretary', 'observer'] as const;
export const zCouncilMemberRole = oneOf(councilMemberRoles);
export type CouncilMemberRole = z.infer<typeof zCouncilMemberRole>;

export const councilSessionStatuses = ['open', 'closed'] as const;
export const zCouncilSessionStatus = oneOf(councilSessionStatuses);
export type CouncilSessionStatus = z.infer<typeof zCouncilSessionStatus>;

/**
 * A kind says what sort of item it is, not where it stands: the sequence of a session's agenda
 * comes from the item's own `order`.
 */
export const agendaItemKinds = [
  'critical_registry',
  'plan_report',
  'stats_demo',
  'conditions',
  'next_plan',
  'programs_report',
  'initiatives',
  'battleplan',
  'finance',
] as const;
export const zAgendaItemKind = oneOf(agendaItemKinds);
export type AgendaItemKind = z.infer<typeof zAgendaItemKind>;

export const nonExecutionKinds = ['plan_step', 'unmarked_stat'] as const;
export const zNonExecutionKind = oneOf(nonExecutionKinds);
export type NonExecutionKind = z.infer<typeof zNonExecutionKind>;

/** The health levels of a programme that isn't on track. */
export const criticalProgramStatuses = ['recovery', 'critical'] as const;
/**
 * A programme that is back on track has no value here, so an entry in the registry can't express
 * recovery by changing its status.
 */
export const zCriticalProgramStatus = oneOf(criticalProgramStatuses);
export type CriticalProgramStatus = z.infer<typeof zCriticalProgramStatus>;

/** A governing body, whose members are positions. */
export const zCouncilBody = baseEntity.extend({
  level: zCouncilLevel,
  unit_id: zId.nullish(),
  name: text(1),
});
export type CouncilBody = z.infer<typeof zCouncilBody>;

/**
 * Built with z.object and not from baseEntity, as a membership is named by its body and its
 * position together. The schema sees one membership at a time, so it can't notice a position
 * listed twice in a body.
 */
export const zCouncilMember = z.object({
  body_id: zId,
  position_id: zId,
  role: zCouncilMemberRole,
});
export type CouncilMember = z.infer<typeof zCouncilMember>;

/**
 * Fields are checked one by one: a session that is 'closed' without closed_at passes, and so does
 * a period_end before its period_start. Code that relies on either has to compare them itself.
 */
export const zCouncilSession = baseEntity.extend({
  body_id: zId,
  period_start: zTimestamp,
  period_end: zTimestamp,
  status: zCouncilSessionStatus,
  chair_position_id: zId.nullish(),
  opened_at: zTimestamp.nullish(),
  closed_at: zTimestamp.nullish(),
});
export type CouncilSession = z.infer<typeof zCouncilSession>;

/**
 * `order` is a whole number from 0. Two items of one session may carry the same number as far as
 * this schema can tell, since it sees a single item.
 */
export const zAgendaItem = baseEntity.extend({
  session_id: zId,
  order: integer(0),
  kind: zAgendaItemKind,
  fixed: flag,
  /** The record that the item is about. */
  ref_id: zId.nullish(),
});
export type AgendaItem = z.infer<typeof zAgendaItem>;

/** What a council has decided in a session. */
export const zResolution = baseEntity.extend({
  session_id: zId,
  agenda_item_id: zId.nullish(),
  subject: text(1),
  decision: text(1),
  rationale: trimmedText(1),
  holder_position_id: zId.nullish(),
  vote_result: text().nullish(),
  initiative_id: zId.nullish(),
  /** The earlier resolution that this one corrects. */
  corrects_id: zId.nullish(),
});
export type Resolution = z.infer<typeof zResolution>;

/** One entry in the log of what was left undone. */
export const zNonExecutionLog = baseEntity.extend({
  session_id: zId.nullish(),
  unit_id: zId.nullish(),
  position_id: zId.nullish(),
  kind: zNonExecutionKind,
  subject: text(1),
  reason: text().nullish(),
  week: text(),
});
export type NonExecutionLog = z.infer<typeof zNonExecutionLog>;

/** One entry in the registry of programmes in trouble. */
export const zCriticalProgram = baseEntity.extend({
  session_id: zId.nullish(),
  program_task_id: zId.nullish(),
  stat_id: zId.nullish(),
  status: zCriticalProgramStatus,
  reason: text().nullish(),
  owner_position_id: zId.nullish(),
  since_week: text(),
});
export type CriticalProgram = z.infer<typeof zCriticalProgram>;
