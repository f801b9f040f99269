// A viewer from registration to lead. Other records name the viewer as `visitor_id`.
import type * as z from 'zod';
import { baseEntity, zId, zLang, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, flag, integer, oneOf, text, textMap, valueMap } from '../../validation/vocabulary.ts';
import { screeningChatAuthors, screeningTouchStatuses, zScreeningChannel, zScreeningPassStatus } from './choices.ts';

export const zScreeningViewer = baseEntity.extend({
  screening_id: zId,
  /** The one through which the viewer registered. */
  channel: zScreeningChannel,
  /** The viewer's user id in Telegram. */
  tg_id: integer().nullable(),
  email: emailAddress().nullable(),
  phone: text().nullable(),
  name_display: text().nullable(),
  lang: zLang,
  /** The viewer's time zone. */
  tz: text(),
  state: text(),
  utm: textMap,
  partner_code: text().nullable(),
  first_touch_at: zTimestamp,
});
export type ScreeningViewer = z.infer<typeof zScreeningViewer>;

/** A viewer's place in one session. */
export const zScreeningPass = baseEntity.extend({
  visitor_id: zId,
  session_id: zId,
  status: zScreeningPassStatus,
  /** In plain text: keep it out of logs. */
  web_token: text(),
});
export type ScreeningPass = z.infer<typeof zScreeningPass>;

export const zScreeningChatMessage = baseEntity.extend({
  session_id: zId,
  visitor_id: zId.nullable(),
  author: oneOf(screeningChatAuthors),
  text: text(),
  lang: zLang,
  timecode_sec: integer(0),
  hot: flag,
});
export type ScreeningChatMessage = z.infer<typeof zScreeningChatMessage>;

/** A message that is planned for a viewer. */
export const zScreeningTouch = baseEntity.extend({
  visitor_id: zId,
  kind: text(),
  channel: zScreeningChannel,
  send_at_utc: zTimestamp,
  status: oneOf(screeningTouchStatuses),
  payload: valueMap,
});
export type ScreeningTouch = z.infer<typeof zScreeningTouch>;

export const zScreeningLead = baseEntity.extend({
  screening_id: zId,
  visitor_id: zId,
  payload: valueMap,
  exported_at: zTimestamp.nullable(),
});
export type ScreeningLead = z.infer<typeof zScreeningLead>;
