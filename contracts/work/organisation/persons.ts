import type * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';

export const zPerson = baseEntity.extend({
  full_name: text(1),
  /** The platform's user who is this person. */
  user_id: zId.nullish(),
  gender: oneOf(['male', 'female']).nullish(),
  birth_date: text().nullish(),
  work_started_on: text().nullish(),
  work_ended_on: text().nullish(),
  phone: text().nullish(),
  telegram: text().nullish(),
  restricted: flag.optional(),
  archived_at: zTimestamp.nullish(),
});
export type Person = z.infer<typeof zPerson>;

/** A person's time in a position. */
export const zAssignment = baseEntity.extend({
  position_id: zId,
  person_id: zId,
  started_at: zTimestamp,
  /** Absent or null while the assignment lasts. */
  ended_at: zTimestamp.nullish(),
});
export type Assignment = z.infer<typeof zAssignment>;
