/*
 * Defines the rating of a company and the settings that weigh brands and roles. A rating carries
 * its level, a score and the reasons behind it, and these reuse the weight range and role sources
 * that are declared once here.
 */
import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';

export const crmRatingLevels = ['strong', 'medium', 'weak', 'undetermined', 'not_rated'] as const;

/** Where a company's role comes from. */
export const crmRoleSources = ['confirmed', 'proposed', 'declared'] as const;
export const roleSource = oneOf(crmRoleSources).nullable();

/**
 * Shared by settings and reasons, so a weight that a setting accepts also fits the reason that
 * repeats it.
 */
const weight = integer(-5, 5);

/**
 * `kind` selects the shape. An excluded role and missing reference brands carry no weight.
 */
export const zCrmRatingReason = z.discriminatedUnion('kind', [
  z.object({ kind: z.literal('brand_group'), group: zLocalized, weight, brands: list(text()), proposed: flag }),
  z.object({ kind: z.literal('role'), role: zLocalized, weight, source: roleSource }),
  z.object({ kind: z.literal('role_excluded'), role: zLocalized, source: roleSource }),
  z.object({ kind: z.literal('no_reference_brands'), brands: integer(1) }),
  z.object({ kind: z.literal('engagement'), weight, events: integer(0) }),
]);
export type CrmRatingReason = z.infer<typeof zCrmRatingReason>;

/**
 * The schema doesn't tie `score` to `level`: a null score passes with any level.
 */
export const zCrmCompanyRating = z.object({
  level: oneOf(crmRatingLevels),
  score: integer().nullable(),
  reasons: list(zCrmRatingReason),
});
export type CrmCompanyRating = z.infer<typeof zCrmCompanyRating>;

/**
 * Unknown keys are refused here, not dropped. Forty groups of 500 brands would make 20,000, hence
 * the separate limit on the sum.
 */
const brandGroup = z.strictObject({
  id: zId.nullable(),
  name: zLocalized,
  weight,
  archived: flag,
  brands: list(trimmedText(1, 200), 0, 500),
});

/** How much brands and roles weigh in a tenant's ratings. */
export const zCrmRatingSettings = z.strictObject({
  /** With at most 1,000 brands in all, those of archived groups too. */
  groups: list(brandGroup, 0, 40).refine(
    (groups) => groups.reduce((sum, { brands }) => sum + brands.length, 0) <= 1000,
    'too_many_brands',
  ),
  roles: list(z.object({ key: text(1, 60), weight, excluded: flag }), 0, 200),
});
export type CrmRatingSettings = z.infer<typeof zCrmRatingSettings>;
