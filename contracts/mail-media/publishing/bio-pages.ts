/*
 * Describes a link page and its themes. The slug's pattern takes one character, 1 to 48 more and a
 * last one, so it has 3 to 50, in lower case, with no hyphen at either end.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { absoluteLink, flag, list, matching, oneOf, text } from '../../validation/vocabulary.ts';

export const bioThemes = ['indigo', 'slate', 'emerald', 'rose'] as const;
export const zBioTheme = oneOf(bioThemes);
export type BioTheme = z.infer<typeof zBioTheme>;

/**
 * A link needs a label that is not empty.
 */
export const zBioLink = z.object({ label: text(1), url: absoluteLink() });
export type BioLink = z.infer<typeof zBioLink>;

/** A public link-in-bio page. */
export const zBioPage = z.object({
  id: zId,
  slug: matching(/^[a-z0-9][a-z0-9-]{1,48}[a-z0-9]$/),
  title: text(1),
  headline: text().nullable(),
  theme: zBioTheme,
  links: list(zBioLink),
  active: flag,
  created_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type BioPage = z.infer<typeof zBioPage>;
