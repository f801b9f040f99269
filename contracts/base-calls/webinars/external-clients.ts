import { z } from 'zod';
import { baseEntity } from '../base-types.ts';

/** An outside client of the webinar service, known by the digest of its key. */
export const zWebinarExternalClient = baseEntity.extend({
  name: z.string(),
  client_key_hash: z.string(),
  allowed_origins: z.array(z.string()).default([]),
  /** Readable, for webhooks are signed with it. Keep it out of logs, error texts and screens. */
  webhook_secret: z.string().nullish(),
  is_active: z.boolean().default(true),
});
export type WebinarExternalClient = z.infer<typeof zWebinarExternalClient>;
