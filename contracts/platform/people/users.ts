import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, oneOf, text } from '../../validation/vocabulary.ts';

/** How often a client tells the platform that its user is still there. */
export const PRESENCE_PULSE_MS = 90_000;

export const workStatuses = ['available', 'dnd', 'vacation'] as const;
export const zWorkStatus = oneOf(workStatuses);
export type WorkStatus = z.infer<typeof zWorkStatus>;

export const zUser = z.object({
  id: zId,
  /** The sign-in address. */
  email: emailAddress(),
  full_name: text().optional(),
  /** The last sign of presence. */
  last_seen_at: zTimestamp.nullish(),
  work_status: zWorkStatus.optional(),
  work_status_note: text().nullish(),
  work_status_until: zTimestamp.nullish(),
  time_zone: text(1, 64).nullish(),
  /** When the user was last seen at the desk. */
  desk_seen_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type User = z.infer<typeof zUser>;
