// The public API for texts: a task translates one text into several languages, a quick translation answers at once.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { dayByForm, flag, integer, list, matching, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { failsWith } from './api-errors.ts';
import { translationProgress } from './documents.ts';
import { zTranslationLocale } from './locale.ts';

export const translationApiKeyScopes = ['translation:use', 'translation:read'] as const;
export const zTranslationApiKeyScope = oneOf(translationApiKeyScopes);
export type TranslationApiKeyScope = z.infer<typeof zTranslationApiKeyScope>;

/** The longest text of a task, after trimming. */
export const TRANSLATION_API_TEXT_MAX = 50_000;
/**
 * Counted after trimming too, as both limits go through apiText.
 */
export const TRANSLATION_API_QUICK_TEXT_MAX = 2000;

/** Every text is translated from this language, so it can't be a target. */
export const TRANSLATION_API_SOURCE_LANG = 'ru';

/**
 * The states of a task as a whole. "queued" and "delayed" exist only for its single languages.
 */
export const translationApiTaskStatuses = ['in_progress', 'done', 'canceled', 'expired'] as const;
export const zTranslationApiTaskStatus = oneOf(translationApiTaskStatuses);
export type TranslationApiTaskStatus = z.infer<typeof zTranslationApiTaskStatus>;

export const translationApiLanguageStatuses = [
  'queued',
  'in_progress',
  'done',
  'delayed',
  'canceled',
  'expired',
] as const;
export const zTranslationApiLanguageStatus = oneOf(translationApiLanguageStatuses);
export type TranslationApiLanguageStatus = z.infer<typeof zTranslationApiLanguageStatus>;

/**
 * Required with a "delayed" language, and refused with any other status.
 */
export const translationApiDelayReasons = ['quality', 'daily_budget', 'provider', 'service'] as const;
export const zTranslationApiDelayReason = oneOf(translationApiDelayReasons);
export type TranslationApiDelayReason = z.infer<typeof zTranslationApiDelayReason>;

// biome-ignore lint/suspicious/noControlCharactersInRegex: all of ASCII's but tab and line feed are refused
const controlCharacter = /[\u0000-\u0008\u000b-\u001f\u007f]/;

// Rules, not bounds: a broken bound has no code of its own, and the client would hear "invalid_request".
const apiText = (maxLength: number) =>
  trimmedText()
    .refine((value) => value !== '', failsWith('invalid_text'))
    .refine((value) => !controlCharacter.test(value), failsWith('invalid_text'))
    .refine((value) => value.length <= maxLength, failsWith('text_too_long'));

/**
 * The source language is refused by its exact tag, so "ru" fails while "ru-RU" passes. Repeats are
 * dropped after that, not refused, and the first place is kept: "de", "en", "de" becomes "de",
 * "en". At least one tag always remains, since the list can't start empty.
 */
const targetLanguages = list(zTranslationLocale, 1)
  .refine((tags) => !tags.includes(TRANSLATION_API_SOURCE_LANG), failsWith('unsupported_language'))
  .overwrite((tags) => [...new Set(tags)]);

/**
 * Strict, so a misspelt field is refused rather than ignored. The parsed value differs from the
 * body sent: its text is trimmed and its languages are distinct, so work with the parsed one.
 */
export const zTranslationApiCreateTask = z.strictObject({
  text: apiText(TRANSLATION_API_TEXT_MAX),
  target_languages: targetLanguages,
  legal: flag.optional(),
  /** The client's own. */
  reference: matching(/^[A-Za-z0-9._:-]{1,128}$/).optional(),
});
export type TranslationApiCreateTask = z.infer<typeof zTranslationApiCreateTask>;

/**
 * Takes no reference; a client that sends one is refused. Otherwise it differs from a task only in
 * the length of its text.
 */
export const zTranslationApiQuickRequest = z.strictObject({
  text: apiText(TRANSLATION_API_QUICK_TEXT_MAX),
  target_languages: targetLanguages,
  legal: flag.optional(),
});
export type TranslationApiQuickRequest = z.infer<typeof zTranslationApiQuickRequest>;

/**
 * Builds one member of a union by status. The const type parameter keeps the literal, such as
 * "done", so that checking the status narrows the type. Members stay strict when extended: a
 * "queued" entry with a text is refused.
 */
const languageIn = <const Status extends string>(status: Status) =>
  z.strictObject({ lang: zTranslationLocale, status: z.literal(status) });

/** The state of one target language of a task. */
export const zTranslationApiLanguage = z.discriminatedUnion('status', [
  languageIn('queued'),
  languageIn('in_progress').extend({ progress: translationProgress.optional() }),
  languageIn('done').extend({ finished_at: zTimestamp.nullish(), text: text().optional() }),
  languageIn('delayed').extend({ reason: zTranslationApiDelayReason }),
  languageIn('canceled'),
  languageIn('expired'),
]);
/**
 * Test the status before reading further: the reason exists only on "delayed", the progress only
 * on "in_progress", and the text only on "done", where it may still be missing.
 */
export type TranslationApiLanguage = z.infer<typeof zTranslationApiLanguage>;

/**
 * Here expires_at may be left out but not be null, while finished_at and reference may be either.
 */
export const zTranslationApiTask = z.strictObject({
  id: zId,
  status: zTranslationApiTaskStatus,
  created_at: zTimestamp,
  finished_at: zTimestamp.nullish(),
  expires_at: zTimestamp.optional(),
  reference: text().nullish(),
  legal: flag,
  languages: list(zTranslationApiLanguage),
});
export type TranslationApiTask = z.infer<typeof zTranslationApiTask>;

/**
 * The task sits under a key of its own, so the body isn't the task itself.
 */
export const zTranslationApiTaskResponse = z.strictObject({ task: zTranslationApiTask });
export type TranslationApiTaskResponse = z.infer<typeof zTranslationApiTaskResponse>;

/**
 * Leaves out the languages and the legal flag. Unlike in the full task, finished_at, expires_at
 * and reference must be present, and only the first and the last of them may be null.
 */
export const zTranslationApiTaskListItem = z.strictObject({
  id: zId,
  status: zTranslationApiTaskStatus,
  created_at: zTimestamp,
  finished_at: zTimestamp.nullable(),
  expires_at: zTimestamp,
  reference: text().nullable(),
});
export type TranslationApiTaskListItem = z.infer<typeof zTranslationApiTaskListItem>;

/**
 * The cursor can't be left out; null is the only way to give none.
 */
export const zTranslationApiTaskList = z.strictObject({
  items: list(zTranslationApiTaskListItem),
  next_cursor: text().nullable(),
});
export type TranslationApiTaskList = z.infer<typeof zTranslationApiTaskList>;

/** An "escalated" language has been handed over to a task. */
export const zTranslationApiQuickLanguage = z.discriminatedUnion('status', [
  languageIn('done').extend({ text: text() }),
  languageIn('escalated'),
  languageIn('not_translated'),
]);
/**
 * A "done" language always has its text here, unlike in a task. The other two states carry nothing
 * but the language.
 */
export type TranslationApiQuickLanguage = z.infer<typeof zTranslationApiQuickLanguage>;

/**
 * The task id must be present even when it is null, while the escalation error is left out, not
 * null, when there is none.
 */
export const zTranslationApiQuickResult = z.strictObject({
  results: list(zTranslationApiQuickLanguage),
  /** The task that took over the escalated languages. */
  task_id: zId.nullable(),
  escalation_error: z
    .strictObject({
      code: oneOf(['too_many_active_tasks', 'daily_budget_exceeded', 'unavailable']),
      retryable: flag,
    })
    .optional(),
});
export type TranslationApiQuickResult = z.infer<typeof zTranslationApiQuickResult>;

/**
 * The amount spent isn't held against the budget, so a day that went over it still passes. No task
 * may be active, but the maximum is at least one.
 */
export const zTranslationApiUsage = z.strictObject({
  day: dayByForm,
  spent_usd: z.number().min(0),
  daily_budget_usd: z.number().min(0),
  resets_at: zTimestamp,
  active_tasks: integer(0),
  max_active_tasks: integer(1),
});
export type TranslationApiUsage = z.infer<typeof zTranslationApiUsage>;
