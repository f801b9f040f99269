// A project's way from the pitch to the sale, with its correspondence, legal matters and translations.
import * as z from 'zod';
import { zId, zMoney, zTimestamp } from '../../../base-calls/base-types.ts';
import { zCommitteeDecisionKind } from '../../../finance-documents/investment-pipeline/due-diligence.ts';
import { zPitchAuditVerdict } from '../../../finance-documents/investment-pipeline/pitch.ts';
import { flag, integer, list, mapOf, oneOf, text, textMap } from '../../../validation/vocabulary.ts';

/**
 * One shape serves every kind of translation alert, and nothing ties the kind to the fields beside
 * it: `job_stalled` passes without a `job_id`, and `credits_low` passes without `metrics`. Code
 * that reads an alert must therefore check the optional fields itself and can rely on just `kind`,
 * `state`, `subject`, `link_path` and `summary`. The map in `metrics` may be left out as a whole,
 * but a metric that is named may also hold null, so a reader has two absences to handle. `day` and
 * `since` are plain texts, so they need checking before they are used as dates.
 */
const translationAlert = z.object({
  kind: oneOf([
    'job_blocked',
    'job_stalled',
    'worker_silent',
    'spend_no_progress',
    'model_errors',
    'credits_low',
    'user_report',
    'service_error',
    'test',
    'daily',
    'slo_ready',
    'slo_unblocked',
    'slo_unit_cost',
    'api_budget',
  ]),
  state: oneOf(['open', 'resolved', 'info']),
  day: text().optional(),
  metrics: mapOf(text(), z.number().nullable()).optional(),
  subject: text(),
  document_id: zId.optional(),
  job_id: zId.optional(),
  target_lang: text().optional(),
  reason: text().optional(),
  since: text().optional(),
  /** Any text. Whoever draws it as a link opens only http, https and our own paths. */
  link_path: text(),
  summary: textMap,
  notify_user_id: zId.optional(),
});

/**
 * Maps the names of investment, legal, correspondence and translation events to their payload
 * schemas, which mostly carry identifiers and leave the details to be looked up. Two signing
 * events differ: `contract.signed` demands a `zTimestamp`, while `legal.matter_signed` takes any
 * text or null. That second event may also have null for both `project_id` and `deal_id`, since no
 * rule asks for one of them, but both keys must be present. `sale.made` takes its amount as
 * `zMoney`, so a plain number schema is no drop-in replacement. The committee and pitch verdicts
 * are imported, so a change to those schemas changes what these events accept.
 */
export const investmentPayloads = {
  'pitch.intake_submitted': z.object({ lead_id: zId, intake_id: zId }),
  'pitch.audit_completed': z.object({ lead_id: zId, audit_id: zId, verdict: zPitchAuditVerdict }),
  'pitch.lead_qualified': z.object({ lead_id: zId, project_id: zId.nullable() }),

  'project.data_submitted': z.object({ project_id: zId }),
  'project.scored': z.object({ project_id: zId, scoring_result_id: zId, score: z.number() }),
  'project.feedback_requested': z.object({ project_id: zId, reason: text().optional() }),
  'project.resubmitted': z.object({ project_id: zId }),
  'project.dd_passed': z.object({ project_id: zId }),
  'project.dd_failed': z.object({ project_id: zId, reason: text().optional() }),

  'dd.check_completed': z.object({ project_id: zId, check_id: zId, passed: flag }),

  'committee.decided': z.object({ project_id: zId, decision_id: zId, decision: zCommitteeDecisionKind }),

  'assessment.completed': z.object({ project_id: zId, assessment_id: zId }),

  'contract.drafted': z.object({ project_id: zId, contract_id: zId }),
  'contract.signed': z.object({ project_id: zId, contract_id: zId, signed_at: zTimestamp }),

  'legal.docs_completed': z.object({ project_id: zId }),
  'legal.matter_signed': z.object({
    matter_id: zId,
    project_id: zId.nullable(),
    deal_id: zId.nullable(),
    signed_at: text().nullable(),
  }),
  'legal.matter_expiring': z.object({ matter_id: zId, days_left: integer() }),

  'offer.defined': z.object({ product_id: zId, offer_id: zId }),

  'content.approved': z.object({ project_id: zId, content_asset_id: zId }),

  'material.generated': z.object({ project_id: zId, material_id: zId }),

  'listing.published': z.object({ product_id: zId, external_id: text() }),

  'sale.made': z.object({ product_id: zId, external_id: text(), amount: zMoney }),

  'comms.account_connected': z.object({ account_id: zId, channel: text() }),
  'comms.message_received': z.object({ message_id: zId, thread_id: zId, channel: text() }),
  'comms.mail_delivery_recorded': z.object({ delivery_id: zId }),
  'comms.message_sent': z.object({ message_id: zId, thread_id: zId, channel: text() }),
  'comms.thread_sla_breached': z.object({ thread_id: zId, minutes_late: integer() }),

  'translation.requested': z.object({ job_id: zId, target_lang: text() }),
  'translation.completed': z.object({ job_id: zId }),
  'translation.flagged': z.object({ job_id: zId, reason: text() }),
  'translation.job_blocked': z.object({ job_id: zId, reason: text() }),
  'translation.alert': translationAlert,
  'translation.contract_drift': z.object({ path: text(), issues: list(z.object({ at: text(), code: text() }), 0, 20) }),
  'translation.document_ready': z.object({ document_id: zId, notify_user_id: zId }),
  'translation.document_delayed': z.object({ document_id: zId, notify_user_id: zId }),
};
