import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { oneOf, text } from '../../validation/vocabulary.ts';

/** When a backup is taken: before an operation, after it, or by the schedule. */
export const snapshotKinds = ['before', 'after', 'scheduled'] as const;
export const zSnapshotKind = oneOf(snapshotKinds);
export type SnapshotKind = z.infer<typeof zSnapshotKind>;

export const snapshotStatuses = ['requested', 'ok', 'failed'] as const;
export const zSnapshotStatus = oneOf(snapshotStatuses);
export type SnapshotStatus = z.infer<typeof zSnapshotStatus>;

/** One backup of the platform's data. */
export const zSnapshotRun = z.object({
  id: zId,
  kind: zSnapshotKind,
  reason: text(),
  status: zSnapshotStatus,
  /** Any text, or null until there is one. Whoever draws it as a link opens only http, https and our own paths. */
  run_url: text().nullable(),
  requested_at: zTimestamp,
  /** Null while the run is open. */
  finished_at: zTimestamp.nullable(),
});
export type SnapshotRun = z.infer<typeof zSnapshotRun>;

/** The age up to which the latest snapshot counts as fresh. */
export const SNAPSHOT_FRESH_HOURS = 6.5;

/** Within this time a further request for a snapshot counts as a duplicate of the one before. */
export const SNAPSHOT_DEDUP_MINUTES = 30;
