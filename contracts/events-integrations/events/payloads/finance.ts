// The ledger, payroll, investment sales and workspace documents.
import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { documentProviderConnectionStates } from '../../../finance-documents/document-provider/connection.ts';
import { zFpBankDocumentKind } from '../../../finance-documents/money-documents/document-kind.ts';
import { flag, integer, list, oneOf, text, textMap } from '../../../validation/vocabulary.ts';

/** An identifier of the partners' cabinet, which is no UUID. */
const cabinetId = text(1, 120);

/**
 * Maps each finance event name to the zod schema its payload has to fit. The map has no type
 * annotation, so TypeScript keeps each name as its own key with its own schema type; typing it as
 * a general record would lose that link. A nullable field must still be sent, with null for no
 * value, while an optional one may be left out but refuses null. So `finance.fund_went_negative`
 * passes with just `fund_id` and `currency_code`, yet fails with `shortfall: null`, whereas
 * `number` of `finance.request_submitted` may be either missing or null. Amounts here are plain
 * numbers whose currency, where given, travels in a separate field.
 */
export const financePayloads = {
  'finance.document_archived': z.object({ document_id: zId, document_kind: zFpBankDocumentKind }),
  'finance.document_restored': z.object({ document_id: zId, document_kind: zFpBankDocumentKind }),
  'finance.document_legal_party_selected': z.object({
    document_id: zId,
    document_kind: zFpBankDocumentKind,
    company_id: zId.nullable(),
    legal_entity_id: zId.nullable(),
  }),
  'finance.document_bank_selected': z.object({
    document_id: zId,
    document_kind: zFpBankDocumentKind,
    company_id: zId.nullable(),
    account_id: zId.nullable(),
  }),
  'finance.fund_went_negative': z.object({
    fund_id: zId,
    currency_code: text(),
    fund_name: textMap.optional(),
    shortfall: z.number().optional(),
    period_id: zId.optional(),
    source: oneOf(['daily', 'outside_payment', 'payout_batch']).optional(),
  }),
  'finance.debt_depth_threshold': z.object({ depth_days: z.number(), level: oneOf(['warn', 'critical']) }),
  'finance.po_stalled': z.object({ purchase_order_id: zId, days_pending: z.number() }),
  'finance.request_submitted': z.object({
    purchase_order_id: zId,
    number: z.number().nullish(),
    notify_position_ids: list(zId),
  }),
  'finance.invoice_overdue': z.object({
    invoice_id: zId,
    days_overdue: integer(),
    remaining_amount: z.number(),
    currency_code: text(),
  }),
  'finance.advance_changed': z.object({
    advance_id: zId,
    action: oneOf([
      'created',
      'approve',
      'reject',
      'issue',
      'return',
      'report',
      'review',
      'post',
      'cancel_report',
      'close',
    ]),
  }),
  'finance.statement_imported': z.object({ statement_id: zId, asset_id: zId, currency_id: zId }),
  'finance.wallet_fact_missing': z.object({ asset_id: zId, period_id: zId, ends_on: text(), wallets: integer(1) }),
  'finance.wallet_lines_imported': z.object({
    statement_id: zId,
    asset_id: zId,
    currency_id: zId,
    lines_new: integer(1),
  }),
  'finance.wallet_moved': z.object({
    move_id: zId,
    wallet_id: zId,
    from_asset_id: zId,
    to_asset_id: zId,
    moved_on: text(),
    operations: integer(0),
    lines_moved: integer(0),
  }),
  'finance.period_closed': z.object({
    period_id: zId,
    period: text().optional(),
    po_to_pay: integer(0).optional(),
    bills_to_pay: integer(0).optional(),
    to_pay: textMap.optional(),
  }),
  'finance.outside_payment_recorded': z.object({
    outside_payment_id: zId,
    amount: z.number(),
    currency_code: text(),
    status: oneOf(['unconfirmed', 'pending']),
  }),
  'finance.outside_payment_decided': z.object({
    outside_payment_id: zId,
    decision: oneOf(['approved', 'reimburse', 'written_off']),
    notify_user_id: zId,
  }),

  'payroll.run_approved': z.object({ run_id: zId, period_id: zId }),
  'payroll.adjust_proposed': z.object({ adjust_id: zId, line_id: zId, notify_position_id: zId.nullable() }),
  'payroll.adjust_decided': z.object({
    adjust_id: zId,
    decision: oneOf(['approved', 'rejected']),
    notify_position_id: zId.nullable(),
  }),

  'cabinet.partner_attached': z.object({ external_id: cabinetId, parent_external_id: cabinetId.optional() }),
  'cabinet.accrual_verified': z.object({
    external_id: cabinetId,
    accrual_id: cabinetId,
    product_code: text(0, 64).optional(),
  }),
  'cabinet.partner_status_changed': z.object({ external_id: cabinetId, status: text(1, 64) }),

  'merovan.sync_completed': z.object({ streams: list(text()), upserted: z.number(), quarantined: z.number() }),
  'merovan.fact_quarantined': z.object({ quarantine_id: zId, source_stream: text(), reason: text() }),
  'merovan.payout_batch_posted': z.object({
    batch_id: zId,
    period_id: zId,
    total_amount: z.number(),
    items_count: z.number(),
  }),
  'merovan.export_ready': z.object({
    export_id: zId,
    kind: oneOf(['leaders_merovan', 'sleeping_networkers']),
    rows_count: integer(),
  }),
  'merovan.reconciliation_diverged': z.object({
    invariant: text(),
    ledger_value: z.number(),
    external_value: z.number(),
  }),

  'documents.provider_configured': z.object({ workspace_id: zId, revision: integer(0), enabled: flag }),
  'documents.provider_connection_changed': z.object({
    connection_id: zId,
    status: oneOf(documentProviderConnectionStates),
  }),
  'documents.document_changed': z.object({
    document_id: zId,
    position_id: zId.nullable(),
    action: oneOf(['created', 'assigned', 'renamed', 'archived', 'restored', 'linked', 'unlinked']),
  }),
};
