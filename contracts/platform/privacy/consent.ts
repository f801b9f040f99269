import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { oneOf, text } from '../../validation/vocabulary.ts';
import { privacySubjectTypes, zPrivacySubjectType } from './erasure.ts';

/** The current version of the privacy policy. */
export const PRIVACY_POLICY_VERSION = '2026-07-27';
export const PRIVACY_POLICY_VERSION_KEY = 'privacy_policy_version';

const NO_POLICY_VERSION = 'unversioned';

export const consentSubjectTypes = privacySubjectTypes;

export const consentPurposes = [
  'marketing_email',
  'call_recording',
  'terms',
  'survey_participation',
  'survey_voice_recording',
  'survey_adult',
  'survey_marketing',
  'survey_analytics',
] as const;

export const consentDecisions = ['granted', 'withdrawn', 'narrowed'] as const;

/** A person's decision on one purpose. */
export const zConsentEvent = z.object({
  id: zId,
  subjectType: zPrivacySubjectType,
  subjectId: zId,
  purpose: oneOf(consentPurposes),
  decision: oneOf(consentDecisions),
  /** Where the decision was taken. */
  source: text(),
  /** "unversioned" marks a decision that names no version of the privacy policy. */
  policyVersion: text().nullable(),
  ip: text().nullable(),
  userAgent: text().nullable(),
  /** The user who acted, where one did. */
  actorUserId: zId.nullable(),
  /** The record in whose context the decision was taken. */
  entityId: zId.nullable(),
  occurredAt: text(),
});
export type ConsentEvent = z.infer<typeof zConsentEvent>;

/** Whether a grant can be relied on: it says where it came from and which policy it agreed to. */
export const isDocumentedConsent = ({
  decision,
  ip,
  policyVersion,
}: Pick<ConsentEvent, 'decision' | 'ip' | 'policyVersion'>) =>
  decision === 'granted' && Boolean(ip) && Boolean(policyVersion) && policyVersion !== NO_POLICY_VERSION;
