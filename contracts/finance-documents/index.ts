export * from './advances/commands.ts';
export * from './advances/company-card.ts';
export * from './advances/receipt-scan.ts';
export * from './advances/records.ts';
export * from './document-provider/access-grants.ts';
export * from './document-provider/authorization.ts';
export * from './document-provider/connection.ts';
export {
  DOCUMENT_PROVIDER_KEY,
  type DocumentProviderCommandId,
  type DocumentProviderNativeIntegerId,
  type DocumentProviderOperationDispatchProof,
  zDocumentProviderCommandId,
  zDocumentProviderNativeIntegerId,
  zDocumentProviderOperationDispatchProof,
} from './document-provider/fields.ts';
export * from './document-provider/file-webhooks.ts';
export {
  type DocumentProviderWriteIntent,
  type DocumentProviderWriteName,
  zDocumentProviderWriteIntent,
  zDocumentProviderWriteName,
} from './document-provider/write-intent.ts';
export * from './document-provider/write-journal.ts';
export * from './history-archive.ts';
export * from './investment-pipeline/communications.ts';
export * from './investment-pipeline/content.ts';
export * from './investment-pipeline/deals.ts';
export * from './investment-pipeline/due-diligence.ts';
export * from './investment-pipeline/intake-answers.ts';
export * from './investment-pipeline/intake-form.ts';
export * from './investment-pipeline/pitch.ts';
export * from './investment-sales/accounting-start.ts';
export * from './investment-sales/mirrored-rows.ts';
export * from './ledger/catalogue.ts';
export * from './ledger/currencies.ts';
export * from './ledger/journal.ts';
export * from './ledger/movements.ts';
export * from './ledger/planning.ts';
export * from './legal/drafts.ts';
export * from './legal/entities.ts';
export * from './legal/matters.ts';
export * from './money-documents/archive.ts';
export * from './money-documents/bills-and-invoices.ts';
export * from './money-documents/card.ts';
export * from './money-documents/company-page.ts';
export * from './money-documents/counterparty.ts';
export * from './money-documents/document-kind.ts';
export * from './money-documents/links.ts';
export * from './money-documents/purchase-orders.ts';
export * from './money-documents/reserves.ts';
export * from './money-documents/statement-splits.ts';
export type { PayrollLookup } from './payroll/by-id.ts';
export { round4 } from './payroll/numbers.ts';
export * from './payroll/payout.ts';
export * from './payroll/qualification.ts';
export * from './payroll/records.ts';
export * from './payroll/scheme-lookup.ts';
export * from './reporting-periods.ts';
export * from './statement-intake/mail-source.ts';
export * from './statement-intake/statements.ts';
export {
  type TranslationApiError,
  type TranslationApiErrorCode,
  translationApiErrorCode,
  translationApiErrorCodes,
  zTranslationApiError,
  zTranslationApiErrorCode,
} from './translation/api-errors.ts';
export * from './translation/consumer-models.ts';
export * from './translation/document-api.ts';
export {
  type TranslationBrandRule,
  type TranslationDntTerm,
  type TranslationDocument,
  type TranslationDocumentJob,
  type TranslationDocumentJobStatus,
  type TranslationDocumentSource,
  type TranslationDocumentStatus,
  type TranslationGlossaryEntry,
  translationDocumentJobStatuses,
  translationDocumentSources,
  translationDocumentStatuses,
  zTranslationBrandRule,
  zTranslationDntTerm,
  zTranslationDocument,
  zTranslationDocumentJob,
  zTranslationDocumentJobStatus,
  zTranslationDocumentSource,
  zTranslationDocumentStatus,
  zTranslationGlossaryEntry,
} from './translation/documents.ts';
export * from './translation/locale.ts';
export * from './translation/survey-items.ts';
export * from './translation/text-api.ts';
export * from './workspace-documents/company-private-state.ts';
export * from './workspace-documents/crm-links.ts';
export * from './workspace-documents/documents.ts';
export * from './workspace-documents/erasure.ts';
export { WORKSPACE_DOCUMENT_MAX_BYTES } from './workspace-documents/file-limits.ts';
export * from './workspace-documents/opening.ts';
