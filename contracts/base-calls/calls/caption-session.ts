/*
 * Describes the stored record of a captions job. Two word lists each give a schema and a type, and
 * the record uses both schemas. It compares no field with another, so code that needs a worker or
 * lease for a 'running' job has to check for it.
 */
import * as z from 'zod';
import { list, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

/**
 * `as const` keeps the exact words for code that lists them.
 */
export const captionTranslationModes = ['on_demand', 'forced_channels'] as const;
export const zCaptionTranslationMode = oneOf(captionTranslationModes);
export type CaptionTranslationMode = z.infer<typeof zCaptionTranslationMode>;

export const captionSessionStatuses = ['requested', 'running', 'stopped', 'failed'] as const;
export const zCaptionSessionStatus = oneOf(captionSessionStatuses);
export type CaptionSessionStatus = z.infer<typeof zCaptionSessionStatus>;

/** The work of a captions and translation worker for one room. */
export const zCaptionSession = z.object({
  id: zId,
  tenant_id: zId,
  room: text(1),
  entity_type: text(1),
  entity_id: zId,
  status: zCaptionSessionStatus,
  language: text(1),
  requested_by: zId.nullish(),
  started_at: zTimestamp,
  stopped_at: zTimestamp.nullish(),
  error: text().nullish(),
  worker_id: text().nullish(),
  claimed_at: zTimestamp.nullish(),
  lease_expires_at: zTimestamp.nullish(),
  heartbeat_at: zTimestamp.nullish(),
  translation_mode: zCaptionTranslationMode,
  forced_locales: list(text()),
});
/**
 * Fields marked nullish may be null or absent, so readers must expect undefined too.
 */
export type CaptionSession = z.infer<typeof zCaptionSession>;
