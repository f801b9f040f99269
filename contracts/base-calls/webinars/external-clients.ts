import type * as z from 'zod';
import { flag, list, text } from '../../validation/vocabulary.ts';
import { baseEntity } from '../base-types.ts';

/** An outside client of the webinar service, known by the digest of its key. */
export const zWebinarExternalClient = baseEntity.extend({
  name: text(),
  client_key_hash: text(),
  allowed_origins: list(text()).default([]),
  /** Readable, for webhooks are signed with it. Keep it out of logs, error texts and screens. */
  webhook_secret: text().nullish(),
  is_active: flag.default(true),
});
export type WebinarExternalClient = z.infer<typeof zWebinarExternalClient>;
