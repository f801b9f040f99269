/*
 * Describes one lead as a single nested record, from contact details and viewing figures to the
 * offer and the traffic source. Fields that may have no value are nullable rather than optional,
 * so their keys must still be there: a lead without a phone carries `phone: null`, and leaving the
 * key out fails the parse. The figures under `watching` can't be null, apart from `joined_at` and
 * `depth_percent`.
 */
import * as z from 'zod';
import { zId, zLang, zTimestamp } from '../../base-calls/base-types.ts';
import { emailAddress, flag, integer, list, text, valueMap } from '../../validation/vocabulary.ts';

/** What a sales manager reads about one lead. */
export const zScreeningLeadCard = z.object({
  lead_id: zId,
  created_at: zTimestamp,
  status: text(),
  lang: zLang,
  assigned_to: text().nullable(),
  contact: z.object({
    name: text().nullable(),
    email: emailAddress().nullable(),
    phone: text().nullable(),
    telegram_id: integer().nullable(),
    timezone: text().nullable(),
  }),
  screening: z.object({
    id: zId,
    title: text(),
    slug: text(),
    session_started_at: zTimestamp.nullable(),
    session_kind: text().nullable(),
  }),
  watching: z.object({
    joined_at: zTimestamp.nullable(),
    watched_sec: integer(0),
    max_timecode_sec: integer(0),
    depth_percent: z.number().nullable(),
    saw_offer: flag,
    reentries: integer(0),
  }),
  /** `t` is in seconds into the recording. */
  questions: list(z.object({ t: integer(), text: text(), answered: flag })),
  survey: list(z.object({ question: text(), answer: text() })),
  offer: z.object({
    title: text().nullable(),
    type: text().nullable(),
    shown_at_sec: integer().nullable(),
    url: text().nullable(),
  }),
  source: z.object({ utm: valueMap, partner_code: text().nullable(), first_touch_at: zTimestamp.nullable() }),
  form_payload: valueMap,
});
/**
 * Follows the schema by inference, so a field is changed there and nowhere else.
 */
export type ScreeningLeadCard = z.infer<typeof zScreeningLeadCard>;
