import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, list, oneOf } from '../../validation/vocabulary.ts';
import { zManufacturingClassificationObservation } from '../classification/records.ts';

/** Why a run failed. */
export const accountingImportFailures = [
  'not_configured',
  'reader_busy',
  'source_unavailable',
  'source_denied',
  'source_busy',
  'invalid_response',
  'budget_exceeded',
  'source_changed',
  'coverage_incomplete',
  'mapping_required',
  'warehouse_unmapped',
  'unsupported_source',
  'invalid_source_data',
  'observation_expired',
  'rejected',
] as const;
export const zAccountingImportFailure = oneOf(accountingImportFailures);
export type AccountingImportFailure = z.infer<typeof zAccountingImportFailure>;

/** The failures that concern the connection itself. */
export const accountingLinkFailures = [
  'source_unavailable',
  'source_denied',
  'source_busy',
  'invalid_response',
] as const satisfies readonly AccountingImportFailure[];

/** The setting of how many minutes the link may fail before people are alerted. */
export const MANUFACTURING_ACCOUNTING_ALERT_MINUTES_KEY = 'manufacturing.accounting_alert_minutes';

export const zAccountingRunKind = oneOf(['catalog', 'discovery', 'documents']);
export type AccountingRunKind = z.infer<typeof zAccountingRunKind>;

export const zAccountingRunTrigger = oneOf(['manual', 'cron']);
export type AccountingRunTrigger = z.infer<typeof zAccountingRunTrigger>;

/** What a run left undone, even if it succeeded. */
export const zAccountingRunWarning = oneOf([
  'groups_not_synced',
  'reservations_skipped',
  'stock_slice_skipped',
  'documents_partial',
  'removals_unchecked',
  'closing_date_invalid',
  'documents_invalid',
  'documents_pair_skipped',
]);
export type AccountingRunWarning = z.infer<typeof zAccountingRunWarning>;

/** One exchange with the accounting system. */
export const zAccountingRun = z.strictObject({
  id: zId,
  tenant_id: zId,
  kind: zAccountingRunKind,
  trigger: zAccountingRunTrigger,
  outcome: oneOf(['succeeded', 'failed']),
  failure: zAccountingImportFailure.nullable(),
  started_at: zTimestamp,
  finished_at: zTimestamp,
  duration_ms: integer(0),
  items: integer(0).nullable(),
  recipes: integer(0).nullable(),
  /** Who started a manual run. */
  actor_id: zId.nullable(),
  created_at: zTimestamp,
  warnings: list(zAccountingRunWarning),
  /** The tree of item groups that the run read. */
  classification_observation: zManufacturingClassificationObservation.nullable().default(null),
});
export type AccountingRun = z.infer<typeof zAccountingRun>;

/** The health of a tenant's link to the accounting system. */
export const zAccountingLinkState = z.strictObject({
  tenant_id: zId,
  last_succeeded_at: zTimestamp.nullable(),
  /** Null while the link is healthy. */
  failing_since: zTimestamp.nullable(),
  failing_kind: zAccountingRunKind.exclude(['discovery']).nullable(),
  last_failure: zAccountingImportFailure.exclude(['not_configured', 'reader_busy']).nullable(),
  alerted_at: zTimestamp.nullable(),
  updated_at: zTimestamp,
});
export type AccountingLinkState = z.infer<typeof zAccountingLinkState>;
