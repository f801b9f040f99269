// What a notice asks of the person who gets it, and the tone in which it is shown.
import { frozen } from '../../validation/constants.ts';
import type { EventType } from './labels.ts';

/** Notices that no event of the catalogue stands behind. */
type UncataloguedType =
  | 'rf.step'
  | 'publication.reminder'
  | 'hr.reminder'
  | 'finance.advance_report_due'
  | 'crm.rotten'
  | 'battle_plan.approved'
  | 'battle_plan.returned'
  | 'manufacturing.plan_decided'
  | 'comms.assigned'
  | 'chat.mentioned'
  | 'meeting.soon'
  | 'chat.reminder'
  | 'chat.digest';

/**
 * One record of the list from which the keys, the lookup by type and the tones are derived.
 * `types` decides which notices belong to it; `nature` and `critical` decide their tone.
 */
export interface AttentionCategory {
  /**
   * One record per key: `isCriticalCategory` stops at the first match. 'other' isn't among them,
   * so no record can claim it.
   */
  readonly key: 'assigned' | 'approval' | 'learning' | 'overdue' | 'decision' | 'messages';
  /** Whether the person has to act, or is only told. */
  readonly nature: 'action' | 'fyi';
  /**
   * Either true or absent, never false. It outranks `nature` in `eventTone`.
   */
  readonly critical?: true;
  /**
   * A misspelt type doesn't compile. The compiler does accept a type listed twice, and an event
   * type that no record lists, which then falls under 'other'.
   */
  readonly types: readonly (EventType | UncataloguedType)[];
}

/**
 * The order of the records is also the order of `attentionCategoryKeys`. To change a type's
 * category, move it and leave no copy behind: `categoryByType` keeps the later entry, so
 * 'task.overdue' repeated under 'decision' would turn from urgent to info.
 */
export const attentionCategories: readonly AttentionCategory[] = frozen<AttentionCategory[]>([
  {
    key: 'assigned',
    nature: 'action',
    types: [
      'task.created',
      'task.collaborator_added',
      'task.delegation_requested',
      'task.unblocked',
      'rf.step',
      'publication.reminder',
      'manufacturing.attention_required',
      'manufacturing.work_assigned',
      'academy.question_asked',
      'translation.flagged',
    ],
  },
  {
    key: 'approval',
    nature: 'action',
    types: [
      'task.review_requested',
      'publication.requested',
      'idea.suggested',
      'assignment.submitted',
      'academy.answer_waiting',
      'academy.access_requested',
      'webinar.proposal_ready',
      'qualification.report_submitted',
      'feedback.submitted',
      'finance.outside_payment_recorded',
      'outreach.campaign_submitted',
      'battle_plan.submitted',
      'manufacturing.plan_proposed',
      'survey.consent_review_requested',
    ],
  },
  {
    key: 'learning',
    nature: 'action',
    types: [
      'submission.returned',
      'submission.graded',
      'certificate.issued',
      'course.completed',
      'qualification.granted',
      'qualification.confirmed',
      'qualification.report_decided',
      'academy.course_assigned',
      'academy.access_decided',
      'academy.enrollment_due_soon',
      'academy.enrollment_overdue',
      'academy.enrollment_reminded',
      'qualification.report_reminded',
    ],
  },
  {
    key: 'overdue',
    nature: 'action',
    critical: true,
    // An all-clear is as urgent as the alert that it closes.
    types: [
      'task.overdue',
      'rf.step_overdue',
      'hr.reminder',
      'hr.contract_expiring',
      'hr.probation_ending',
      'hr.document_expiring',
      'finance.invoice_overdue',
      'ops.projection_lagging',
      'ops.schedule_stalled',
      'ops.rf_access_degraded',
      'ops.rf_access_restored',
      'ops.write_canary_failed',
      'ops.write_canary_restored',
      'manufacturing.accounting_import_failed',
      'manufacturing.urgent_attention_required',
      'ops.transcription_unavailable',
      'ops.transcription_restored',
      'ops.perf_budget_exceeded',
      'ops.perf_budget_restored',
      'survey.voice_health_degraded',
      'survey.voice_health_restored',
      'survey.processing_stalled',
      'survey.processing_restored',
      'ops.translation_credits_low',
      'finance.request_submitted',
      'finance.po_stalled',
      'finance.debt_depth_threshold',
      'finance.fund_went_negative',
      'finance.advance_report_due',
      'crm.rotten',
      'crm.deal_rotten',
      'crm.followup_due',
      'qualification.expiring',
      'qualification.expired',
      'academy.review_overdue',
      'task.escalated',
      'flow.card_overdue',
      'legal.matter_expiring',
      'comms.thread_sla_breached',
      'merovan.reconciliation_diverged',
      'merovan.fact_quarantined',
      'ops.usage_egress_high',
      'ops.translation_quality_dropped',
      'ops.translation_dictionary_failed',
      'survey.budget_threshold_reached',
      'survey.spend_unusual',
    ],
  },
  {
    key: 'decision',
    nature: 'fyi',
    types: [
      'task.completed',
      'task.returned',
      'task.canceled',
      'task.rejected',
      'publication.scheduled',
      'publication.published',
      'publication.failed',
      'idea.accepted',
      'idea.rejected',
      'hr.candidate_hired',
      'campaign.designed',
      'qualification.revoked',
      'qualification.requirement_set',
      'qualification.requirement_removed',
      'feedback.resolved',
      'finance.outside_payment_decided',
      'feedback.comment_added',
      'translation.document_ready',
      'translation.document_delayed',
      'survey.results_ready',
      'outreach.campaign_approved',
      'battle_plan.approved',
      'battle_plan.returned',
      'manufacturing.plan_decided',
    ],
  },
  {
    key: 'messages',
    nature: 'fyi',
    types: [
      'task.guest_commented',
      'msg.mgmt_message_sent',
      'msg.csw_decided',
      'comms.assigned',
      'flow.comment_added',
      'flow.comment_mention',
      'flow.board_member_added',
      'flow.card_assigned',
      'flow.card_watcher_added',
      'hr.person_comment_mention',
      'chat.mentioned',
      'meeting.soon',
      'chat.reminder',
      'chat.reply_overdue',
      'chat.digest',
    ],
  },
]);

/** The category of every type that no list names. It has no record. */
export const OTHER_CATEGORY = 'other';

/**
 * Wider than the key of a record: whoever looks up a record by such a key must expect none for
 * 'other'.
 */
export type AttentionCategoryKey = AttentionCategory['key'] | typeof OTHER_CATEGORY;
/**
 * Seven keys: those of the six records in their order, then 'other'. A new record brings its key
 * along without a change here.
 */
export const attentionCategoryKeys: readonly AttentionCategoryKey[] = frozen([
  ...attentionCategories.map(({ key }) => key),
  OTHER_CATEGORY,
]);

/**
 * Turns the lists inside out once, when the module loads, so that a lookup needs no search:
 * 'rf.step' leads straight to the record of 'assigned'. The keys are plain strings because callers
 * may pass any text. A Map finds no inherited names, so 'constructor' yields undefined, as an
 * ordinary object would not.
 */
const categoryByType = new Map<string, AttentionCategory>(
  attentionCategories.flatMap((category) => category.types.map((type) => [type, category] as const)),
);

/** The category whose list names exactly this text, else "other". */
export const eventCategory = (type: string): AttentionCategoryKey => categoryByType.get(type)?.key ?? OTHER_CATEGORY;

/**
 * Expects the key of a category, not the type of a notice: 'overdue' gives true, 'task.overdue'
 * false. The comparison with true turns the undefined of an unknown key, or of a record without
 * the flag, into false.
 */
export const isCriticalCategory = (key: string): boolean =>
  attentionCategories.find((category) => category.key === key)?.critical === true;

export type EventTone = 'urgent' | 'attention' | 'info';

/** How loudly a notice of this type is shown. */
export function eventTone(type: string): EventTone {
  // Undefined for a type that no record lists; both checks below allow for that, and the tone ends
  // as 'info'.
  const category = categoryByType.get(type);
  // Has to come before the check of `nature`: the 'overdue' record is of the nature 'action' too,
  // so 'task.overdue' would otherwise get 'attention'.
  if (category?.critical) return 'urgent';
  // 'task.created' is under an action category and gets 'attention'. 'task.completed' is under an
  // fyi one and 'rf.step_completed' under none, so both get 'info'.
  return category?.nature === 'action' ? 'attention' : 'info';
}
