import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, link, oneOf, text } from '../../validation/vocabulary.ts';

export const appReleasePlatforms = ['android', 'ios'] as const;
export const zAppReleasePlatform = oneOf(appReleasePlatforms);
export type AppReleasePlatform = z.infer<typeof zAppReleasePlatform>;

/** A published release of the mobile app. */
export const zAppRelease = z.object({
  id: zId,
  platform: zAppReleasePlatform,
  version: text(1),
  build: integer(),
  /** Where it is downloaded. */
  url: link(text(1)),
  notes: text().nullish(),
  /** Everybody has to install it. */
  mandatory: flag,
  published_at: zTimestamp,
  published_by: zId.nullish(),
  created_at: zTimestamp,
});
export type AppRelease = z.infer<typeof zAppRelease>;
