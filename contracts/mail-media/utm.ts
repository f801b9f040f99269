// The campaign parameters of web analytics on outgoing links.
import type * as z from 'zod';
import { baseEntity, zId } from '../base-calls/base-types.ts';
import { absoluteLink, flag, integer, matching, oneOf, text } from '../validation/vocabulary.ts';

export const GA4_UTM_MEDIUMS = [
  'email',
  'cpc',
  'social',
  'paid-social',
  'messenger',
  'sms',
  'push',
  'affiliate',
  'display',
  'referral',
] as const;
export const zUtmMedium = oneOf(GA4_UTM_MEDIUMS);
export type UtmMedium = z.infer<typeof zUtmMedium>;

/** A named source of traffic. */
export const zUtmChannel = baseEntity.extend({
  name: text(1),
  source: matching(/^[a-z0-9]+(?:[_-][a-z0-9]+)*$/, text(1)),
  medium: zUtmMedium,
  sort: integer(),
  is_active: flag,
});
export type UtmChannel = z.infer<typeof zUtmChannel>;

export const zUtmLink = baseEntity.extend({
  /** The link before tagging. */
  url: absoluteLink(),
  /** Any text, unlike the source of a channel. */
  source: text(1),
  medium: zUtmMedium,
  campaign: text(1),
  content: text().nullish(),
  term: text().nullish(),
  /** The link with its tags. */
  final_url: absoluteLink(),
  channel_id: zId.nullish(),
  created_by: zId,
});
export type UtmLink = z.infer<typeof zUtmLink>;
