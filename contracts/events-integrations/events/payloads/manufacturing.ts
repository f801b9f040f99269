// Production, its accounting sync and the distributors' reports.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../../base-calls/base-types.ts';
import { connectionMode } from '../../../manufacturing/accounting/fields.ts';
import { accountingLinkStatuses } from '../../../manufacturing/accounting/links.ts';
import { zAccountingImportFailure } from '../../../manufacturing/accounting/runs.ts';
import { zManufacturingSetupPreferenceChange } from '../../../manufacturing/setup/checklist.ts';
import { zManufacturingPeriod } from '../../../manufacturing/values.ts';
import { flag, integer, matching, oneOf, text } from '../../../validation/vocabulary.ts';

/**
 * Shared by the ordinary and the urgent attention events, so a field added here reaches both and
 * the two can differ just by name. `job_id` and `lot_id` may each be missing or null, and neither
 * is tied to `reason` or to `link`. The link pattern is anchored at both ends, so a full address
 * with a host fails. It accepts `/manufacturing?tab=catalog`, or `tab=jobs&job=` and
 * `tab=stock&view=lots&lot=` each followed by exactly 36 lowercase hex digits or hyphens.
 * `tab=jobs` alone fails, as does an identifier in capitals. A new screen needs a new branch in
 * the pattern before events can link to it.
 */
const attention = z.object({
  operation_id: zId,
  reason: oneOf(['quality', 'materials', 'equipment', 'accounting']),
  notify_user_id: zId,
  job_id: zId.nullish(),
  lot_id: zId.nullish(),
  /** Into the manufacturing screen: its catalogue, one job or one lot. */
  link: matching(/^\/manufacturing\?tab=(catalog|(jobs&job|stock&view=lots&lot)=[0-9a-f-]{36})$/).optional(),
  summary: zLocalized.optional(),
});

/**
 * Maps the names of production, accounting and distribution events to the schemas of their
 * payloads. Several choices, such as the connection mode, link statuses and import failures, come
 * from the manufacturing modules, so widening one there also widens the event and its readers must
 * be ready for the new value. `previous_recipe_id` must be sent as null when there is none;
 * leaving it out fails. In `distribution.product_mapping_changed`, `item_id` and `ignored` are
 * checked separately, so a null item doesn't by itself mean that the product is ignored, and a
 * reader should look at both.
 */
export const manufacturingPayloads = {
  'manufacturing.plan_proposed': z.object({ operation_id: zId, job_id: zId }),
  'manufacturing.plan_approved': z.object({ operation_id: zId, job_id: zId }),
  'manufacturing.work_assigned': z.object({ operation_id: zId, job_id: zId, notify_user_id: zId }),
  'manufacturing.job_cancelled': z.object({ operation_id: zId, job_id: zId, notify_user_id: zId }),
  'manufacturing.attention_required': attention,
  'manufacturing.urgent_attention_required': attention,
  'manufacturing.accounting_received': z.object({ snapshot_id: zId, mode: connectionMode }),
  'manufacturing.setup_preferences_changed': z.object({
    revision: integer(1),
    change: zManufacturingSetupPreferenceChange,
  }),
  'manufacturing.setup_completed': z.object({ completed_at: zTimestamp }),
  'manufacturing.access_wizard_completed': z.object({
    request_id: zId,
    role_count: integer(0, 100),
    pending_invitation_count: integer(0, 1000),
  }),
  'manufacturing.recipe_version_created': z.object({ recipe_id: zId, previous_recipe_id: zId.nullable() }),
  'manufacturing.recipe_metadata_corrected': z.object({ recipe_id: zId, metadata_revision: integer(1) }),
  'manufacturing.accounting_change_accepted': z.object({
    change_id: zId,
    entity: oneOf(['item', 'recipe']),
    entity_id: zId,
    result_id: zId,
  }),
  'manufacturing.accounting_document_changed': z.object({ document_id: zId, status: oneOf(accountingLinkStatuses) }),
  'manufacturing.accounting_import_failed': z.object({
    run_id: zId,
    failure: zAccountingImportFailure,
    failing_since: zTimestamp,
  }),
  'manufacturing.accounting_retry_requested': z.object({ job_id: zId, operation_id: zId }),
  'manufacturing.operation_recorded': z.object({ operation_id: zId, action: text(1) }),
  'manufacturing.sales_plan_approved': z.object({
    approval_id: zId,
    period: zManufacturingPeriod,
    version: integer(1),
  }),

  'distribution.product_mapping_changed': z.object({
    link_id: zId,
    country: text(),
    distributor: text(),
    item_id: zId.nullable(),
    ignored: flag,
  }),
  'distribution.access_changed': z.object({ user_id: zId, country: text(), distributor: text(), granted: flag }),
  'distribution.report_imported': z.object({ report_id: zId, row_count: integer(1) }),
};
