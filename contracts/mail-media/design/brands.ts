/*
 * Describes brands and the versioned kits that belong to them. A kit names its brand by `brand_id`
 * and carries its own summary of what it contains and lacks.
 */
import * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { absoluteLink, flag, integer, list, mapOf, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { hyphenatedKey } from './key.ts';

export const brandStatuses = ['active', 'archived'] as const;
export const zBrandStatus = oneOf(brandStatuses);
export type BrandStatus = z.infer<typeof zBrandStatus>;

/**
 * The link may be null or missing, whereas `aliases` may be missing but not null.
 */
export const zBrand = baseEntity.extend({
  name: text(1),
  slug: hyphenatedKey,
  status: zBrandStatus,
  figma_url: absoluteLink().nullish(),
  aliases: list(text()).optional(),
});
export type Brand = z.infer<typeof zBrand>;

/**
 * Being partial, it accepts `{}`, so readers must handle each key being absent. Where `examples`
 * is present, its counts are whole numbers from 0 up.
 */
export const zBrandKitCompleteness = z
  .object({
    logos: list(text()),
    fonts: list(text()),
    examples: mapOf(text(), integer(0)),
    excluded: list(text()),
    gaps: list(text()),
  })
  .partial();
export type BrandKitCompleteness = z.infer<typeof zBrandKitCompleteness>;

/** One version of a brand's kit. */
export const zBrandKit = baseEntity.extend({
  brand_id: zId,
  version: integer(1),
  /** Its design tokens. */
  tokens: valueMap,
  rules_md: text().nullish(),
  /** Where the kit's files are stored. */
  storage_prefix: text(1),
  is_current: flag,
  completeness: zBrandKitCompleteness,
});
export type BrandKit = z.infer<typeof zBrandKit>;
