// Positions, their statistics and qualifications, and the people who hold them.
import * as z from 'zod';
import { zId, zLocalized } from '../../../base-calls/base-types.ts';
import { dayByForm, flag, integer, list, oneOf, text, textMap } from '../../../validation/vocabulary.ts';
import { zPersonQualificationSource } from '../../../work/people/qualifications.ts';

/**
 * Maps the names of qualification, position, statistics and personnel events to the schemas of
 * their payloads. Similar events ask for different things: `qualification.granted` requires
 * `level_id` while `qualification.confirmed` may omit it, and `qualification.report_reminded`
 * refuses the null learner that its sister events accept. The names and texts in the requirement
 * events are optional, so a reader must manage with identifiers alone. `effective_from` has to be
 * a `dayByForm`, but `removed_at` is any text. `hr.person_offboarded` can describe a partial
 * result, for example `google_revoked: 3`, `google_failed: 1` and one entry in `failed_steps`, so
 * its arrival doesn't prove that each step succeeded.
 */
export const organisationPayloads = {
  'qualification.granted': z.object({
    person_qualification_id: zId,
    qualification_id: zId,
    level_id: zId,
    learner_user_id: zId.nullable(),
    source: zPersonQualificationSource.optional(),
  }),
  'qualification.confirmed': z.object({
    person_qualification_id: zId,
    qualification_id: zId,
    learner_user_id: zId.nullable(),
    level_id: zId.optional(),
    source: zPersonQualificationSource.optional(),
  }),
  'qualification.expiring': z.object({
    person_qualification_id: zId,
    learner_user_id: zId.nullable(),
    days_left: integer(),
  }),
  'qualification.expired': z.object({ person_qualification_id: zId, learner_user_id: zId.nullable() }),
  'qualification.revoked': z.object({ person_qualification_id: zId, learner_user_id: zId.nullable() }),
  'qualification.report_submitted': z.object({
    report_id: zId,
    person_qualification_id: zId,
    learner_user_id: zId.nullable(),
  }),
  'qualification.report_decided': z.object({ report_id: zId, accepted: flag, learner_user_id: zId.nullable() }),
  'qualification.report_reminded': z.object({
    person_qualification_id: zId,
    qualification_id: zId,
    learner_user_id: zId,
    qualification: zLocalized.optional(),
  }),
  'qualification.requirement_set': z.object({
    position_qualification_id: zId,
    position_id: zId,
    qualification_id: zId,
    level_id: zId,
    effective_from: dayByForm,
    grace_days: integer(),
    position: textMap.optional(),
    qualification: zLocalized.optional(),
    effective: textMap.optional(),
    notify_position_ids: list(zId).optional(),
  }),
  'qualification.requirement_removed': z.object({
    position_qualification_id: zId,
    position_id: zId,
    qualification_id: zId,
    removed_at: text(),
    position: textMap.optional(),
    qualification: zLocalized.optional(),
    notify_position_ids: list(zId).optional(),
  }),

  'hat.document_updated': z.object({ document_id: zId, folder_id: zId }),

  'orgstructure.position_changed': z.object({ position_id: zId }),
  'orgstructure.assignment_started': z.object({ assignment_id: zId, position_id: zId, person_id: zId }),
  'orgstructure.assignment_ended': z.object({ assignment_id: zId, position_id: zId, person_id: zId }),

  'stat.value_entered': z.object({ stat_id: zId, period_start: text() }),
  'stat.condition_assigned': z.object({ stat_id: zId, condition: text(), notify_position_id: zId }),

  'hr.contract_created': z.object({ contract_id: zId, person_id: zId }),
  'hr.contract_ended': z.object({ contract_id: zId, person_id: zId }),
  'hr.contract_accepted': z.object({ contract_id: zId, person_id: zId }),
  'hr.probation_decided': z.object({
    contract_id: zId,
    person_id: zId,
    decision: oneOf(['passed', 'extended', 'failed']),
  }),
  'hr.contract_expiring': z.object({ contract_id: zId, person_id: zId, days_left: integer() }),
  'hr.probation_ending': z.object({ contract_id: zId, person_id: zId, days_left: integer() }),
  'hr.document_expiring': z.object({ document_id: zId, person_id: zId, days_left: integer() }),
  'hr.act_accepted': z.object({ act_id: zId, person_id: zId, contract_id: zId.nullable() }),
  'hr.person_comment_mention': z.object({ comment_id: zId, person_id: zId, mentioned_user_id: zId }),
  'hr.candidate_hired': z.object({ person_id: zId, card_id: zId }),
  'hr.person_offboarded': z.object({
    person_id: zId,
    user_id: zId.nullable(),
    assignments_ended: integer(),
    contracts_ended: integer(),
    reminders_archived: integer(),
    google_revoked: integer(),
    google_failed: integer(),
    google_skipped: integer(),
    login_banned: flag,
    failed_steps: list(text()),
  }),
};
