/*
 * Describes series at three points: one as read from the accounting system, a batch of them in
 * transit, and the stored copy. The stored copy extends the observation, so a field added there
 * appears in all three.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, realDay, text } from '../../validation/vocabulary.ts';
import { accountingSystem, dataVersion, externalId, haveDistinctExternalIds } from './fields.ts';

/** A series, the accounting system's word for a batch of goods, as it was read. */
export const zAccountingSeriesObservation = z.strictObject({
  external_id: externalId,
  label: text(1, 64).nullable(),
  expires_on: realDay.nullable(),
  data_version: dataVersion,
  deletion_mark: flag,
});
export type AccountingSeriesObservation = z.infer<typeof zAccountingSeriesObservation>;

/**
 * Two entries with the same external id fail even if their labels differ. An empty batch is within
 * the bounds.
 */
export const zAccountingSeriesBatch = z
  .strictObject({
    system: accountingSystem,
    series: list(zAccountingSeriesObservation, 0, 500),
  })
  .refine(({ series }) => haveDistinctExternalIds(series), 'A series appears once per batch');
export type AccountingSeriesBatch = z.infer<typeof zAccountingSeriesBatch>;

/** The stored copy of a series. */
export const zAccountingSeries = zAccountingSeriesObservation.extend({
  tenant_id: zId,
  system: accountingSystem,
  first_seen_at: zTimestamp,
  seen_at: zTimestamp,
  run_id: zId.nullable(),
  updated_at: zTimestamp,
});
export type AccountingSeries = z.infer<typeof zAccountingSeries>;
