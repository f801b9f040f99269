/*
 * Describes the rules of a brand guide and the outcome of checking a publication against them. A
 * check holds a list of findings, and each finding may name its rule. Parsing does not compare a
 * check's status with its findings or its error, so the code that builds a check must keep them in
 * step.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';

export const BRAND_GUIDE_SETTING_KEY = 'media_brand_guide';

/**
 * Rules and findings share this scale.
 */
export const brandRuleSeverities = ['blocker', 'warning'] as const;
export const zBrandRuleSeverity = oneOf(brandRuleSeverities);
export type BrandRuleSeverity = z.infer<typeof zBrandRuleSeverity>;

export const zBrandGuideRule = z.object({
  id: zId,
  rule: text(1),
  severity: zBrandRuleSeverity,
  applies_to_type_ids: list(zId).nullable(),
  sort: integer(),
  active: flag,
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type BrandGuideRule = z.infer<typeof zBrandGuideRule>;

/**
 * Carries its own severity, because `rule_id` may be null and then there is no rule to take it
 * from.
 */
export const zBrandFinding = z.object({
  rule_id: zId.nullable(),
  severity: zBrandRuleSeverity,
  comment: text(),
  quote: text().nullable(),
});
export type BrandFinding = z.infer<typeof zBrandFinding>;

/** One check of a publication against the brand guide. */
export const zPublicationCheck = z.object({
  id: zId,
  publication_id: zId,
  status: oneOf(['clean', 'findings', 'error']),
  findings: list(zBrandFinding),
  /** Not always in the form of an identifier. */
  agent_run_id: text().nullable(),
  error: text().nullable(),
  checked_at: zTimestamp,
});
export type PublicationCheck = z.infer<typeof zPublicationCheck>;
