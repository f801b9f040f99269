import * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zUtmChannel, zUtmMedium } from '../../mail-media/utm.ts';
import { flag, text, textMap } from '../../validation/vocabulary.ts';
import { sourceCode } from '../keys.ts';

const originFields = {
  channel: text(1),
  campaign: text().nullable(),
  utm: textMap,
};

/** One stored touch: where a respondent came from. */
export const zSurveyAttribution = z.object({
  source_id: zId.nullable(),
  ...originFields,
  observed_at: zTimestamp,
});
export type SurveyAttribution = z.infer<typeof zSurveyAttribution>;

/** A recruitment link of a wave. */
export const zSurveySource = baseEntity.extend({
  wave_id: zId,
  code: sourceCode,
  ...originFields,
  enabled: flag,
  closed_at: zTimestamp.nullable().default(null),
  utm_channel_id: zId.nullable().default(null),
});
export type SurveySource = z.infer<typeof zSurveySource>;

/** A UTM channel for which a source can be added. */
export const zSurveyChannelOption = z.object({
  id: zId,
  name: text(1),
  source: zUtmChannel.shape.source,
  medium: zUtmMedium,
});
export type SurveyChannelOption = z.infer<typeof zSurveyChannelOption>;
