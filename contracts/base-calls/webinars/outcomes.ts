import * as z from 'zod';
import { list, text, textMap } from '../../validation/vocabulary.ts';
import { baseEntity, zId, zTimestamp } from '../base-types.ts';
import { zWebinarLocalized } from './localized.ts';

export const zWebinarOutcomeWinner = z.object({
  registration_id: zId.optional(),
  display_name: text(1, 120),
  country_code: text(0, 10).nullish(),
  note: text(0, 400).nullish(),
});
export type WebinarOutcomeWinner = z.infer<typeof zWebinarOutcomeWinner>;

/** What a session leaves behind: its summary, the step to take next and the winners. */
export const zWebinarSessionOutcome = baseEntity.extend({
  tenant_id: zId.optional(),
  webinar_id: zId,
  summary: zWebinarLocalized,
  action_step: zWebinarLocalized,
  winners: list(zWebinarOutcomeWinner).default([]),
  published_at: zTimestamp.nullish(),
  published_by: zId.nullish(),
});
export type WebinarSessionOutcome = z.infer<typeof zWebinarSessionOutcome>;

/** A participant's word that they took the session's action step. */
export const zWebinarStepCheckin = z.object({
  id: zId,
  tenant_id: zId.optional(),
  webinar_id: zId,
  registration_id: zId,
  series_registration_id: zId.nullish(),
  note: text(0, 2000).nullish(),
  translations: textMap.default({}),
  created_at: zTimestamp,
});
export type WebinarStepCheckin = z.infer<typeof zWebinarStepCheckin>;
