// Companies, deals, screenings and leads.
import * as z from 'zod';
import { zId, zTimestamp } from '../../../base-calls/base-types.ts';
import { zCrmCommunicationChannel } from '../../../crm/correspondence/settings.ts';
import { zScreeningChannel, zScreeningGoalType } from '../../../crm/screenings/choices.ts';
import { zCustomFieldReferenceKind } from '../../../platform/custom-fields/field-rules.ts';
import { flag, integer, list, oneOf, safeInteger, text } from '../../../validation/vocabulary.ts';

/**
 * Stands apart from the table so that it can be imported by itself; `lead.captured` below uses
 * this same object, so a change reaches both. The three `utm_` fields may each be missing, and a
 * lead with only `contact_id` and `source` passes. None of its keys makes a graph node, and
 * `contact_id` is expressly denied, so the contact doesn't show there.
 */
export const zLeadCapturedPayload = z.object({
  contact_id: zId,
  /** Where the lead came from. */
  source: text(),
  utm_source: text().optional(),
  utm_medium: text().optional(),
  utm_campaign: text().optional(),
});
/**
 * Derived from the record, so a field added there appears here without a second edit. The `utm_`
 * fields come out as possibly undefined.
 */
export type LeadCapturedPayload = z.infer<typeof zLeadCapturedPayload>;

/**
 * An absent link is null, not a missing key: `crm.deal_lost` without a reason must still send
 * `reason_id: null`, and `crm.deal_opened` without a company `company_id: null`. `crm.deal_won` is
 * the sample of the event tests, which pin its exact type, so a field added to it breaks them. The
 * graph reads `deal_id`, `company_id`, `task_id` and `run_id` by name, but not
 * `source_company_id`, `company_a` or `company_b`, so a merge offers it only one of its two
 * companies. `crm.entity_archive_changed` has a bare `id`, which means nothing without its `kind`.
 */
export const crmPayloads = {
  'crm.mail_shared': z.object({ shared_mail_id: zId, contact_id: zId }),
  'crm.research_completed': z.object({ report_id: zId, deal_id: zId, mode: oneOf(['test', 'live']) }),
  'crm.company_brief_collected': z.object({
    company_id: zId,
    run_id: zId,
    outcome: oneOf(['found', 'not_found', 'skipped', 'facts']),
    facts_proposed: integer(0),
  }),
  'crm.communication_session_summarized': z.object({
    company_id: zId,
    activity_id: zId,
    channel: zCrmCommunicationChannel,
    started_at: zTimestamp,
    ended_at: zTimestamp,
    partner_replied: flag,
  }),
  'crm.communication_session_removed': z.object({ company_id: zId, activity_id: zId }),
  'crm.followup_due': z.object({ deal_id: zId, revision: integer(), notify_user_id: zId }),
  'crm.negotiation_changed': z.object({ entity_id: zId, action: oneOf(['market', 'create', 'update', 'member']) }),
  'crm.contact_link_changed': z.object({
    company_id: zId,
    contact_id: zId,
    action: oneOf(['linked', 'updated', 'archived', 'restored']),
  }),
  'crm.company_created': z.object({ company_id: zId }),
  'crm.entity_archive_changed': z.object({ kind: oneOf(['company', 'person']), id: zId, archived: flag }),
  'crm.company_updated': z.object({ company_id: zId }),
  'crm.field_definition_changed': z.object({ field_id: zId }),
  'crm.field_values_changed': z.object({
    entity_kind: zCustomFieldReferenceKind,
    entity_id: zId,
    field_ids: list(zId),
  }),
  'crm.company_merged': z.object({ company_id: zId, source_company_id: zId }),
  'crm.legal_entity_changed': z.object({ company_id: zId, legal_entity_id: zId }),
  'crm.bank_account_changed': z.object({ company_id: zId, account_id: zId }),
  'crm.person_updated': z.object({ contact_id: zId }),
  'crm.person_created': z.object({ contact_id: zId }),
  'crm.deal_opened': z.object({ deal_id: zId, pipeline_id: zId, company_id: zId.nullable() }),
  'crm.deal_renamed': z.object({ deal_id: zId, revision: integer(1) }),
  'crm.deal_archived': z.object({ deal_id: zId, revision: integer(1) }),
  'crm.deal_restored': z.object({ deal_id: zId, revision: integer(1) }),
  'crm.deal_deleted': z.object({ deal_id: zId, revision: integer(1) }),
  'crm.samples_requested': z.object({ deal_id: zId, company_id: zId, task_id: zId }),
  'crm.supplier_named': z.object({ deal_id: zId, company_id: zId, task_id: zId }),
  'crm.deal_stage_changed': z.object({ deal_id: zId, from_stage_id: zId, to_stage_id: zId }),
  'crm.deal_won': z.object({ deal_id: zId, pipeline_id: zId }),
  'crm.deal_lost': z.object({ deal_id: zId, pipeline_id: zId, reason_id: zId.nullable() }),
  'crm.activity_logged': z.object({
    activity_id: zId,
    deal_id: zId.nullable(),
    company_id: zId.nullable(),
    kind: oneOf(['call', 'meeting', 'email', 'note', 'task']),
  }),
  'crm.activity_participants_updated': z.object({ activity_id: zId, company_id: zId, revision: safeInteger(1) }),
  'crm.mail_sources_consolidated': z.object({ activity_id: zId, source_activity_id: zId, company_id: zId }),
  'crm.deal_rotten': z.object({ deal_id: zId, stage_id: zId }),
  'crm.next_step_rescheduled': z.object({ deal_id: zId, activity_id: zId, revision: safeInteger(0) }),
  'crm.deal_assigned': z.object({ deal_id: zId, position_id: zId }),
  'crm.deal_reopened': z.object({ deal_id: zId, stage_id: zId }),
  'crm.registry_searched': z.object({ tab: oneOf(['deals', 'companies', 'contacts']), empty: flag }),
  'crm.duplicate_dismissed': z.object({ company_a: zId, company_b: zId }),

  'screening.registered': z.object({ viewer_id: zId, screening_id: zId, session_id: zId, channel: zScreeningChannel }),
  'screening.entered': z.object({ viewer_id: zId, session_id: zId }),
  'screening.watch_completed': z.object({ viewer_id: zId, session_id: zId, max_timecode_sec: integer(0) }),
  'screening.goal_reached': z.object({ viewer_id: zId, screening_id: zId, kind: zScreeningGoalType }),
  'screening.survey_completed': z.object({ viewer_id: zId, survey_id: zId }),
  'screening.premiere_started': z.object({ screening_id: zId, session_id: zId }),
  'screening.session_finalized': z.object({ session_id: zId, bucket: oneOf(['no_show', 'partial', 'completed']) }),

  'lead.captured': zLeadCapturedPayload,
  'lead.video_transcribed': z.object({ lead_id: zId, material_id: zId }),
  'lead.material_digested': z.object({ lead_id: zId, material_id: zId }),
};
