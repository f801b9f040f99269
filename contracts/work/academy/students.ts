/*
 * Describes the students of the academy and how their access is closed and reopened. The student's
 * record carries the present state, the log keeps one entry for each action, and both point to a
 * reason by its id. None of these schemas compares one record with another, so keeping them in
 * agreement falls to the code that writes them.
 */
import * as z from 'zod';
import { zId, zLocale, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, oneOf, text } from '../../validation/vocabulary.ts';

export const academyStudentSources = ['self', 'invite', 'legacy', 'import'] as const;
export const zAcademyStudentSource = oneOf(academyStudentSources);
export type AcademyStudentSource = z.infer<typeof zAcademyStudentSource>;

export const academyStudentMailKinds = [
  'booked',
  'unbooked',
  'reminder_24h',
  'reminder_15m',
  'review',
  'class_available',
] as const;
export const zAcademyStudentMailKind = oneOf(academyStudentMailKinds);
export type AcademyStudentMailKind = z.infer<typeof zAcademyStudentMailKind>;

export const academyAccessCloseReasonCodes = [
  'completed',
  'unreachable',
  'requested',
  'violation',
  'test',
  'other',
] as const;

export const academyStudentAccessActions = ['closed', 'reopened', 'test_marked', 'test_unmarked'] as const;

/**
 * Shared by the student's record and the log, so a note that fits one fits the other: up to 500
 * characters, empty or null.
 */
const accessNote = text(0, 500).nullable();

export const zAcademyStudent = z.object({
  user_id: zId,
  invited_by: zId.nullable(),
  source: zAcademyStudentSource,
  created_at: zTimestamp,
  deactivated_at: zTimestamp.nullable(),
  locale: zLocale.nullable(),
  reminders_off: flag,
  access_closed_at: zTimestamp.nullable(),
  access_closed_by: zId.nullable(),
  access_closed_reason_id: zId.nullable(),
  access_closed_reason: accessNote,
  test_record: flag,
});
export type AcademyStudent = z.infer<typeof zAcademyStudent>;

/**
 * `needs_note` is only data here: a log entry with such a reason and a null note still passes its
 * schema.
 */
export const zAcademyAccessCloseReason = z.object({
  id: zId,
  /** Not held to `academyAccessCloseReasonCodes`. */
  code: text().nullable(),
  label: zLocalized,
  needs_note: flag,
  is_system: flag,
  sort: integer(),
  archived_at: zTimestamp.nullable(),
});
export type AcademyAccessCloseReason = z.infer<typeof zAcademyAccessCloseReason>;

/** One entry in the history of a student's access. */
export const zAcademyStudentAccessLog = z.object({
  id: zId,
  /** The student. */
  user_id: zId,
  action: oneOf(academyStudentAccessActions),
  reason_id: zId.nullable(),
  note: accessNote,
  actor_user_id: zId.nullable(),
  created_at: zTimestamp,
});
export type AcademyStudentAccessLog = z.infer<typeof zAcademyStudentAccessLog>;
