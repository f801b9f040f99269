// A screening and what its makers prepare for it.
import * as z from 'zod';
import { baseEntity, zId, zLang, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, matching, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import {
  screeningLineSources,
  screeningSurveyQuestionTypes,
  zScreeningAiMode,
  zScreeningGoalType,
  zScreeningSessionKind,
  zScreeningStatus,
} from './choices.ts';

/** How a screening offers its sessions. */
export const zScreeningModes = z.object({
  premiere_at: zTimestamp.nullable(),
  /** Clock times by their form only: "99:99" is read. */
  slots: list(matching(/^\d{2}:\d{2}$/)),
  /** Whether there are just-in-time sessions. */
  jit: flag,
});
export type ScreeningModes = z.infer<typeof zScreeningModes>;

/** A recorded video that registered viewers watch in scheduled sessions. */
export const zScreening = baseEntity.extend({
  /** The public key. */
  slug: matching(/^[a-z0-9-]{2,60}$/),
  status: zScreeningStatus,
  title: text(),
  /** The language of the recording. */
  master_lang: zLang,
  /** The languages that it is shown in. */
  langs: list(zLang, 1),
  modes: zScreeningModes,
  peak_viewers: integer(0),
  mix_langs: flag,
  /** The hall is a simulated room. */
  fake_room: flag,
  ai_mode: zScreeningAiMode,
  config: valueMap,
});
export type Screening = z.infer<typeof zScreening>;

/** One showing. */
export const zScreeningSession = baseEntity.extend({
  screening_id: zId,
  kind: zScreeningSessionKind,
  starts_at_utc: zTimestamp,
  lang: zLang.nullable(),
  /** Its outcome has been settled. */
  finalized: flag,
});
export type ScreeningSession = z.infer<typeof zScreeningSession>;

export const zScreeningScriptLine = baseEntity.extend({
  screening_id: zId,
  lang: zLang,
  timecode_sec: integer(0),
  author_name: text(),
  text: text(),
  manager_reply: text().nullable(),
  source: oneOf(screeningLineSources),
});
export type ScreeningScriptLine = z.infer<typeof zScreeningScriptLine>;

/** An action that is offered to the viewers while the recording plays. */
export const zScreeningGoal = baseEntity.extend({
  screening_id: zId,
  type: zScreeningGoalType,
  show_at_sec: integer(0),
  config: valueMap,
});
export type ScreeningGoal = z.infer<typeof zScreeningGoal>;

export const zScreeningSurveyQuestion = z.object({
  id: text(),
  type: oneOf(screeningSurveyQuestionTypes),
  text: text(),
  options: list(text()).optional(),
});
export type ScreeningSurveyQuestion = z.infer<typeof zScreeningSurveyQuestion>;

export const zScreeningSurvey = baseEntity.extend({
  screening_id: zId,
  questions: list(zScreeningSurveyQuestion, 0, 5),
});
export type ScreeningSurvey = z.infer<typeof zScreeningSurvey>;

/** A Telegram bot that screenings use. */
export const zScreeningBot = baseEntity.extend({
  tg_bot_id: integer(),
  username: text(),
  status: oneOf(['active', 'disabled']),
});
export type ScreeningBot = z.infer<typeof zScreeningBot>;
