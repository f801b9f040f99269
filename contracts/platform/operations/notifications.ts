import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { link, text } from '../../validation/vocabulary.ts';

/** What one user is told inside the app. */
export const zNotification = z.object({
  id: zId,
  user_id: zId,
  type: text(),
  title: text(),
  body: text().nullish(),
  link: link().nullish(),
  /** Absent or null while it is unread. */
  read_at: zTimestamp.nullish(),
  created_at: zTimestamp,
});
export type Notification = z.infer<typeof zNotification>;

export const zNotificationInput = z.object({
  id: zId.optional(),
  userId: zId,
  type: text(),
  title: text(),
  body: text().optional(),
  link: link().optional(),
});
export type NotificationInput = z.infer<typeof zNotificationInput>;
