// Tasks, plans, boards, routed processes ("rf"), initiatives and councils.
import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../../validation/vocabulary.ts';
import { zInitiativeOutcome } from '../../../work/councils/initiatives.ts';
import { zBoardMemberRole } from '../../../work/flow-boards/boards.ts';
import { zProgramHealthLevel } from '../../../work/programmes/health.ts';
import { zRfRunHealth } from '../../../work/routed-flows/choices.ts';

/**
 * Maps the names of task, plan, board, `rf`, initiative and council events to the schemas of their
 * payloads. Where `notify_position_id` is nullable, the key must still be sent, with null when
 * there is no position to tell; `task.canceled` and `task.rejected` carry a list under the plural
 * name instead. Some `rf` events name the step `step_id` and others `run_step_id`, and one doesn't
 * stand in for the other. Spellings differ too: a step's decision is `reject`, while a run's
 * outcome is `rejected`. `flow.comment_added` lists the mentioned users together, and
 * `flow.comment_mention` names one. `hours_overdue` may be a fraction such as 1.5.
 */
export const workPayloads = {
  'task.created': z.object({ task_id: zId, executor_position_id: zId, notify_position_id: zId }),
  'task.review_requested': z.object({ task_id: zId, notify_position_id: zId }),
  'task.returned': z.object({ task_id: zId, notify_position_id: zId }),
  'task.withdrawn': z.object({ task_id: zId, notify_position_id: zId.nullable() }),
  'task.completed': z.object({ task_id: zId, notify_position_id: zId.nullable() }),
  'task.canceled': z.object({ task_id: zId, notify_position_ids: list(zId) }),
  'task.rejected': z.object({ task_id: zId, notify_position_ids: list(zId) }),
  'task.collaborator_added': z.object({ task_id: zId, collaborator_position_id: zId, notify_position_id: zId }),
  'task.delegation_requested': z.object({ task_id: zId, from_position_id: zId, notify_position_id: zId.nullable() }),
  'task.infeasible_requested': z.object({
    task_id: zId,
    from_position_id: zId.nullable(),
    notify_position_id: zId.nullable(),
  }),
  'task.infeasible_decided': z.object({ task_id: zId, approved: flag, notify_position_id: zId.nullable() }),
  'task.due_change_requested': z.object({
    task_id: zId,
    from_position_id: zId.nullable(),
    notify_position_id: zId.nullable(),
  }),
  'task.due_change_decided': z.object({ task_id: zId, approved: flag, notify_position_id: zId.nullable() }),
  'task.guest_commented': z.object({ task_id: zId, notify_position_id: zId, contractor_id: zId.nullish() }),
  'task.contractor_registered': z.object({ contractor_id: zId, contact_id: zId }),
  'task.contractor_invited': z.object({ task_id: zId, contractor_id: zId, link_id: zId }),
  'task.overdue': z.object({ task_id: zId, notify_position_id: zId }),
  'task.handed_off': z.object({ task_id: zId, message_id: zId }),
  'task.unblocked': z.object({ task_id: zId, notify_position_id: zId.nullable() }),
  'task.escalated': z.object({
    task_id: zId,
    notify_position_id: zId.nullable(),
    level: integer(),
    hours_overdue: z.number(),
  }),

  'battle_plan.submitted': z.object({ plan_id: zId, position_id: zId, notify_position_id: zId.nullable() }),
  'battle_plan.decided': z.object({ plan_id: zId, decision: oneOf(['approved', 'revision']), notify_position_id: zId }),

  'program.logic_changed': z.object({
    program_task_id: zId,
    task_id: zId,
    revision: integer(1),
    operation: oneOf(['saved', 'removed']),
  }),
  'program.health_changed': z.object({
    program_task_id: zId,
    health: zProgramHealthLevel,
    notify_position_id: zId.nullable(),
  }),

  'flow.company_link_changed': z.object({ card_id: zId, company_id: zId, linked: flag }),
  'flow.card_moved': z.object({ card_id: zId, board_id: zId, from_list_id: zId.nullable(), to_list_id: zId }),
  'flow.comment_added': z.object({ comment_id: zId, card_id: zId, board_id: zId, mentioned_user_ids: list(zId) }),
  'flow.comment_mention': z.object({ comment_id: zId, card_id: zId, board_id: zId, mentioned_user_id: zId }),
  'flow.card_assigned': z.object({ card_id: zId, board_id: zId, notify_position_id: zId }),
  'flow.card_watcher_added': z.object({ card_id: zId, board_id: zId, notify_user_id: zId }),
  'flow.board_member_added': z.object({ board_id: zId, member_user_id: zId, role: zBoardMemberRole }),
  'flow.card_overdue': z.object({ card_id: zId, board_id: zId, notify_position_id: zId.nullable() }),

  'rf.run_started': z.object({ run_id: zId, template_id: zId }),
  'rf.step_completed': z.object({
    run_id: zId,
    step_id: zId,
    decision: oneOf(['approve', 'send_back', 'reject']).nullable(),
  }),
  'rf.step_returned': z.object({ run_id: zId, step_id: zId, to_step_id: zId }),
  'rf.run_completed': z.object({ run_id: zId, outcome: oneOf(['done', 'rejected', 'canceled']) }),
  'rf.step_overdue': z.object({ run_id: zId, step_id: zId }),
  'rf.step_voted': z.object({ run_id: zId, step_id: zId, votes: integer(), quorum: integer() }),
  'rf.step_claimed': z.object({ run_id: zId, step_id: zId }),
  'rf.run_deleted': z.object({ run_id: zId, template_id: zId }),
  'rf.step_due_changed': z.object({ run_id: zId, run_step_id: zId, via: oneOf(['approved', 'direct']) }),
  'rf.step_edited': z.object({
    run_id: zId,
    run_step_id: zId,
    /** Any texts, not identifiers. */
    field_ids: list(text()),
  }),
  'rf.run_health_changed': z.object({ run_id: zId, health: zRfRunHealth.nullable() }),
  'rf.observer_added': z.object({ run_id: zId, user_id: zId }),

  'initiative.submitted': z.object({ initiative_id: zId, author_position_id: zId, body_id: zId.nullable() }),
  'initiative.decided': z.object({ initiative_id: zId, outcome: zInitiativeOutcome, program_task_id: zId.nullable() }),

  'council.session_opened': z.object({ session_id: zId, body_id: zId }),
  'council.protocol_closed': z.object({ session_id: zId }),
  'council.non_execution_logged': z.object({ log_id: zId, position_id: zId.nullable() }),
  'council.critical_flagged': z.object({ program_task_id: zId }),
};
