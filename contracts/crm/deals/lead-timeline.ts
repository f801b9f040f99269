import * as z from 'zod';
import { textByLocale, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text, valueMap } from '../../validation/vocabulary.ts';

export const leadRecordKinds = [
  'note',
  'call',
  'email',
  'meeting',
  'media_mention',
  'material',
  'ai_evaluation',
  'stage_change',
  'owner_change',
] as const;
export const zLeadRecordKind = oneOf(leadRecordKinds);
export type LeadRecordKind = z.infer<typeof zLeadRecordKind>;

export const leadMaterialKinds = ['file', 'link', 'video'] as const;
export const zLeadMaterialKind = oneOf(leadMaterialKinds);
export type LeadMaterialKind = z.infer<typeof zLeadMaterialKind>;

/** One record on a lead's timeline. */
export const zLeadRecord = z.object({
  id: zId,
  lead_id: zId,
  kind: zLeadRecordKind,
  author_id: zId.nullish(),
  /** Written by the system, not by a person. */
  system: flag,
  body: textByLocale.nullish(),
  payload: valueMap,
  occurred_at: zTimestamp,
  created_at: zTimestamp,
});
export type LeadRecord = z.infer<typeof zLeadRecord>;

export const zLeadMaterial = z.object({
  id: zId,
  lead_id: zId,
  kind: zLeadMaterialKind,
  title: text(1),
  url: text().nullish(),
  storage_path: text().nullish(),
  provider: text().nullish(),
  mime_type: text().nullish(),
  author_id: zId.nullish(),
  created_at: zTimestamp,
});
export type LeadMaterial = z.infer<typeof zLeadMaterial>;
