import type * as z from 'zod';
import { ownEntry } from '../../validation/constants.ts';
import { oneOf } from '../../validation/vocabulary.ts';

export const screeningStatuses = ['draft', 'published', 'unpublishing', 'archived'] as const;
export const zScreeningStatus = oneOf(screeningStatuses);
export type ScreeningStatus = z.infer<typeof zScreeningStatus>;

/** The languages that a screening can be shown in. */
export const screeningLangs = ['ru', 'en', 'es', 'vi', 'fr', 'de', 'cs', 'sk', 'nl', 'ky', 'hi', 'id', 'uz'] as const;

/** The languages that the recording itself may be in. */
export const screeningMasterLangs = ['ru', 'en', 'es', 'fr', 'de', 'cs', 'nl'] as const;

const localeTags: Record<(typeof screeningLangs)[number], string> = {
  ru: 'ru-RU',
  en: 'en-GB',
  es: 'es-ES',
  vi: 'vi-VN',
  fr: 'fr-FR',
  de: 'de-DE',
  cs: 'cs-CZ',
  sk: 'sk-SK',
  nl: 'nl-NL',
  ky: 'ky-KG',
  hi: 'hi-IN',
  id: 'id-ID',
  uz: 'uz-Latn-UZ',
};

/** The locale of a screening language, matched exactly. Every other text gives British English. */
export const screeningLocaleTag = (lang: string): string => ownEntry(localeTags, lang) ?? localeTags.en;

export const screeningAiModes = ['auto', 'draft', 'off'] as const;
export const zScreeningAiMode = oneOf(screeningAiModes);
export type ScreeningAiMode = z.infer<typeof zScreeningAiMode>;

/** How a viewer is reached: "tg" is Telegram. */
export const screeningChannels = ['tg', 'email'] as const;
export const zScreeningChannel = oneOf(screeningChannels);
export type ScreeningChannel = z.infer<typeof zScreeningChannel>;

/** "jit" is a session that starts just in time for its viewer. */
export const screeningSessionKinds = ['premiere', 'anchor', 'jit'] as const;
export const zScreeningSessionKind = oneOf(screeningSessionKinds);
export type ScreeningSessionKind = z.infer<typeof zScreeningSessionKind>;

/** The last three are the outcomes of a finalized session. */
export const screeningPassStatuses = ['scheduled', 'joined', 'no_show', 'partial', 'completed'] as const;
export const zScreeningPassStatus = oneOf(screeningPassStatuses);
export type ScreeningPassStatus = z.infer<typeof zScreeningPassStatus>;

export const screeningLineSources = ['import', 'ai', 'manual'] as const;

export const screeningChatAuthors = ['viewer', 'ai', 'manager', 'synthetic', 'scripted'] as const;

export const screeningGoalTypes = ['redirect', 'form', 'form_redirect'] as const;
export const zScreeningGoalType = oneOf(screeningGoalTypes);
export type ScreeningGoalType = z.infer<typeof zScreeningGoalType>;

export const screeningSurveyQuestionTypes = ['nps', 'choice', 'text'] as const;

export const screeningTouchStatuses = ['pending', 'sent', 'cancelled', 'failed'] as const;

export const screeningHallPhases = ['gather', 'warmup', 'content', 'preoffer', 'offer', 'postoffer', 'final'] as const;
export const zScreeningHallPhase = oneOf(screeningHallPhases);
export type ScreeningHallPhase = z.infer<typeof zScreeningHallPhase>;
