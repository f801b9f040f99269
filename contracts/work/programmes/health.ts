// A programme is a task of the scale "program", with the tree of its sub-tasks.
import * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { integer, oneOf, trimmedText } from '../../validation/vocabulary.ts';

export const programHealthLevels = ['on_track', 'recovery', 'critical'] as const;
export const zProgramHealthLevel = oneOf(programHealthLevels);
export type ProgramHealthLevel = z.infer<typeof zProgramHealthLevel>;

/** A health update is late; the programme is overdue and has no update; its statistic fell. */
export const programSignalKinds = ['update_missing', 'overdue_silent', 'stat_down'] as const;
export const zProgramSignalKind = oneOf(programSignalKinds);
export type ProgramSignalKind = z.infer<typeof zProgramSignalKind>;

/** One posted update of a programme's health. */
export const zProgramHealth = baseEntity.extend({
  program_task_id: zId,
  health: zProgramHealthLevel,
  note: trimmedText(1),
  author_position_id: zId.nullish(),
});
export type ProgramHealth = z.infer<typeof zProgramHealth>;

export const zProgramSettings = z.object({
  program_task_id: zId,
  /** How often a health update is expected. */
  update_cadence_days: integer(1),
  /** The statistic that the programme follows. */
  statistic_id: zId.nullish(),
});
export type ProgramSettings = z.infer<typeof zProgramSettings>;
