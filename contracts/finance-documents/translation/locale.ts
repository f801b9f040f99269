import type * as z from 'zod';
import { matching } from '../../validation/vocabulary.ts';

/** A language tag such as "en" or "sr-Latn-RS". The primary language is in lower case. */
export const zTranslationLocale = matching(/^[a-z]{2,3}(?:-[A-Za-z0-9]{2,8})*$/);
export type TranslationLocale = z.infer<typeof zTranslationLocale>;
