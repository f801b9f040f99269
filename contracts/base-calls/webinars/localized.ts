import type * as z from 'zod';
import { textMap } from '../../validation/vocabulary.ts';
import { SUPPORTED_LOCALES } from '../base-types.ts';

/** A text by language. Any language may stand beside the content locales, of which one is enough. */
export const zWebinarLocalized = textMap.refine(
  (texts) => SUPPORTED_LOCALES.some((locale) => texts[locale] !== undefined),
  'At least one base locale ("en", "ru", or "sr-Latn") is required',
);
export type WebinarLocalized = z.infer<typeof zWebinarLocalized>;
