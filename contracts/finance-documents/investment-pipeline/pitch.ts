// How projects apply: events and invitations, leads, their answers and the audit of those.
import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, flag, integer, list, mapOf, oneOf, text, valueMap } from '../../validation/vocabulary.ts';

export const pitchLocales = ['ru', 'en'] as const;
export const zPitchLocale = oneOf(pitchLocales);
export type PitchLocale = z.infer<typeof zPitchLocale>;

export const pitchSourceTypes = ['cold', 'event', 'invite', 'scout'] as const;
export const zPitchSourceType = oneOf(pitchSourceTypes);
export type PitchSourceType = z.infer<typeof zPitchSourceType>;

/** In the order of the pipeline. */
export const pitchLeadStatuses = [
  'lead',
  'first_contact',
  'first_assessment',
  'first_evaluation',
  'second_assessment',
  'second_evaluation',
  'handed_off',
] as const;
export const zPitchLeadStatus = oneOf(pitchLeadStatuses);
export type PitchLeadStatus = z.infer<typeof zPitchLeadStatus>;

/** Whether a lead is being worked, whatever its status. */
export const pitchDispositions = ['active', 'on_hold', 'dropped'] as const;
export const zPitchDisposition = oneOf(pitchDispositions);
export type PitchDisposition = z.infer<typeof zPitchDisposition>;

export const pitchAuditVerdicts = ['pass', 'review', 'fail'] as const;
export const zPitchAuditVerdict = oneOf(pitchAuditVerdicts);
export type PitchAuditVerdict = z.infer<typeof zPitchAuditVerdict>;

export const pitchEmailTypes = ['magic_link', 'audit_result', 'trigger_fallback', 'other'] as const;
export const zPitchEmailType = oneOf(pitchEmailTypes);
export type PitchEmailType = z.infer<typeof zPitchEmailType>;

export const pitchRateLimitActions = ['lead_submit', 'magic_link_resend', 'audit_retry', 'guest_comment'] as const;
export const zPitchRateLimitAction = oneOf(pitchRateLimitActions);
export type PitchRateLimitAction = z.infer<typeof zPitchRateLimitAction>;

/** A public pitch event. The slug is its key. */
export const zPitchHappening = z.object({
  slug: text(1),
  name_ru: text().nullish(),
  name_en: text().nullish(),
  /** For the hero block of the event's page. */
  hero_overrides: valueMap.nullish(),
  active: flag,
  created_at: zTimestamp,
});
export type PitchHappening = z.infer<typeof zPitchHappening>;

/** An invitation, open until it is used or expires. The code is its key. */
export const zPitchInvite = z.object({
  code: text(1),
  prefilled_name: text().nullish(),
  prefilled_email: emailAddress().nullish(),
  sender: text().nullish(),
  expires_at: zTimestamp.nullish(),
  used_at: zTimestamp.nullish(),
  used_by_email: emailAddress().nullish(),
  used_by_lead_id: zId.nullish(),
  created_at: zTimestamp,
});
export type PitchInvite = z.infer<typeof zPitchInvite>;

export const zPitchLead = baseEntity.extend({
  contact_id: zId,
  project_name: text(1).nullish(),
  /** Set once the lead has a project. */
  project_id: zId.nullish(),
  telegram: text().nullish(),
  locale: zPitchLocale,
  source_type: zPitchSourceType,
  source_ref: text().nullish(),
  consent_terms_at: zTimestamp.nullish(),
  consent_marketing_at: zTimestamp.nullish(),
  email_confirmed_at: zTimestamp.nullish(),
  status: zPitchLeadStatus,
  disposition: zPitchDisposition,
  /** When `status` last changed. */
  stage_changed_at: zTimestamp,
  tags: list(text()),
  /** The responsible manager. */
  owner_id: zId.nullish(),
});
export type PitchLead = z.infer<typeof zPitchLead>;

/** What a lead has answered in the intake form. */
export const zPitchIntake = baseEntity.extend({
  lead_id: zId,
  /** By the field names of `INTAKE_FORM`. They come from the public and may be any JSON. */
  answers: valueMap,
  /** The lead is still filling the form in. */
  draft: flag,
  submitted_at: zTimestamp.nullish(),
});
export type PitchIntake = z.infer<typeof zPitchIntake>;

/** An AI's audit of one intake. */
export const zPitchAudit = z.object({
  id: zId,
  intake_id: zId,
  lead_id: zId,
  verdict: zPitchAuditVerdict.nullish(),
  criteria_scores: mapOf(text(), z.number()).nullish(),
  /** For the applicant. */
  user_summary_md: text().nullish(),
  /** For the pipeline's managers. */
  manager_notes_md: text().nullish(),
  model: text().nullish(),
  agent_run_id: zId.nullish(),
  tokens_in: integer(0).nullish(),
  tokens_out: integer(0).nullish(),
  cost_amount_minor: integer(0).nullish(),
  /** In the letter case in which it was sent. */
  cost_currency: text(3, 3).nullish(),
  generated_at: zTimestamp.nullish(),
  /** When the lead was sent the result. */
  emailed_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type PitchAudit = z.infer<typeof zPitchAudit>;

/** One e-mail sent to a lead. */
export const zPitchEmailEvent = z.object({
  id: zId,
  lead_id: zId.nullish(),
  type: zPitchEmailType,
  /** The message's identifier at the sending service, not that of a repeat. */
  resend_id: text().nullish(),
  to_email: text().nullish(),
  subject: text().nullish(),
  sent_at: zTimestamp,
  opened_at: zTimestamp.nullish(),
  clicked_at: zTimestamp.nullish(),
  error: text().nullish(),
});
export type PitchEmailEvent = z.infer<typeof zPitchEmailEvent>;

/** One public action that counts towards a rate limit. */
export const zPitchRateLimitLog = z.object({
  id: zId,
  action: zPitchRateLimitAction,
  ip_hash: text().nullish(),
  email: text().nullish(),
  created_at: zTimestamp,
});
export type PitchRateLimitLog = z.infer<typeof zPitchRateLimitLog>;
