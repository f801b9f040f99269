import * as z from 'zod';
import { DEFAULT_LOCALE, type Localized, type TextByLocale, textByLocale, zId } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';

function withDefaultLocale(texts: TextByLocale): TextByLocale {
  const [first] = Object.values(texts);
  return first === undefined ? texts : { ...texts, [DEFAULT_LOCALE]: texts[DEFAULT_LOCALE] ?? first };
}

/** A task's text on its way to a screen. Unlike `zLocalized` it needs no "en": the first text then stands in for it. */
export const zTaskDisplayText = textByLocale
  .overwrite(withDefaultLocale)
  .refine((texts): texts is Localized => texts[DEFAULT_LOCALE] !== undefined, 'Task text is missing')
  .meta({ minProperties: 1 });
export type TaskDisplayText = z.infer<typeof zTaskDisplayText>;

/** A position that can be chosen as a task's executor. */
export const zTaskAssignmentOption = z.object({
  id: zId,
  name: zTaskDisplayText,
  code: text(),
  /** Who holds the position. */
  holder: text().nullable(),
});
export type TaskAssignmentOption = z.infer<typeof zTaskAssignmentOption>;
