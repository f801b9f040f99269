import * as z from 'zod';
import { zId, zLang, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, integer, list, text, valueMap } from '../../validation/vocabulary.ts';

const textOrNull = text().nullable();
const instantOrNull = zTimestamp.nullable();

/** What a sales manager reads about one lead. */
export const zScreeningLeadCard = z.object({
  lead_id: zId,
  created_at: zTimestamp,
  status: text(),
  lang: zLang,
  assigned_to: textOrNull,
  contact: z.object({
    name: textOrNull,
    email: emailAddress().nullable(),
    phone: textOrNull,
    telegram_id: integer().nullable(),
    timezone: textOrNull,
  }),
  screening: z.object({
    id: zId,
    title: text(),
    slug: text(),
    session_started_at: instantOrNull,
    session_kind: textOrNull,
  }),
  watching: z.object({
    joined_at: instantOrNull,
    watched_sec: integer(0),
    max_timecode_sec: integer(0),
    depth_percent: z.number().nullable(),
    saw_offer: z.boolean(),
    reentries: integer(0),
  }),
  /** `t` is in seconds into the recording. */
  questions: list(z.object({ t: integer(), text: text(), answered: z.boolean() })),
  survey: list(z.object({ question: text(), answer: text() })),
  offer: z.object({ title: textOrNull, type: textOrNull, shown_at_sec: integer().nullable(), url: textOrNull }),
  source: z.object({ utm: valueMap, partner_code: textOrNull, first_touch_at: instantOrNull }),
  form_payload: valueMap,
});
export type ScreeningLeadCard = z.infer<typeof zScreeningLeadCard>;
