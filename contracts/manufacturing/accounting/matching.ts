// What is compared when documents are paired with the platform's operations.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { areDistinct, flag, integer, isoWeekday, list, oneOf, text } from '../../validation/vocabulary.ts';
import { positiveQuantity, readScope } from '../fields.ts';
import { zManufacturingDate } from '../values.ts';
import { accountingDocumentLives } from './documents.ts';
import { accountingSystem, dataVersion, externalId, haveDistinctExternalIds } from './fields.ts';

/** The result of matching a document. "outside" is one that a person declared to lie outside the platform. */
export const accountingDocumentOutcomes = [
  'linked',
  'proposed',
  'duplicate',
  'unassigned',
  'entered',
  'outside',
] as const;
export type AccountingDocumentOutcome = (typeof accountingDocumentOutcomes)[number];

export const accountingUnassignedReasons = ['lines', 'counterparty', 'candidates', 'quantity', 'key_unknown'] as const;
export type AccountingUnassignedReason = (typeof accountingUnassignedReasons)[number];

/** Where the matching of a stored document stands. */
export const zAccountingDocumentState = z.object({
  document_id: zId,
  tenant_id: zId,
  read_scope: readScope,
  platform_key: zId.nullable(),
  counterparty_external_id: externalId.nullable(),
  /** Null until it has been matched. */
  outcome: oneOf(accountingDocumentOutcomes).nullable(),
  reason: oneOf(accountingUnassignedReasons).nullable(),
  /** The production job that it was assigned to. */
  job_id: zId.nullable(),
  matched_version: dataVersion.nullable(),
  /** The version whose platform key and counterparty were read last. */
  facts_version: dataVersion.nullable(),
  matched_life: oneOf(accountingDocumentLives).nullable(),
  matched_at: zTimestamp.nullable(),
  decided_by: zId.nullable(),
  updated_at: zTimestamp,
});
export type AccountingDocumentState = z.infer<typeof zAccountingDocumentState>;

/** An operation's movement of stock, as matching sees it. */
export const zManufacturingOperationMovement = z.object({
  operation_id: zId,
  tenant_id: zId,
  read_scope: readScope,
  item_id: zId,
  quantity: positiveQuantity,
  /** Out of stock or into it. */
  direction: z.literal([-1, 1]),
  /** The customer or supplier. */
  company_id: zId.nullable(),
});
export type ManufacturingOperationMovement = z.infer<typeof zManufacturingOperationMovement>;

const namedCounterparty = { external_id: externalId, name: text(1, 200).nullable() };

export const zAccountingCounterparty = z.object({
  tenant_id: zId,
  system: accountingSystem,
  ...namedCounterparty,
  customer: flag,
  supplier: flag,
  first_seen_at: zTimestamp,
  seen_at: zTimestamp,
  updated_at: zTimestamp,
});
export type AccountingCounterparty = z.infer<typeof zAccountingCounterparty>;

const factsOfDocument = z.strictObject({
  external_id: externalId,
  platform_key: zId.nullable(),
  counterparty_external_id: externalId.nullable(),
});

/** A batch of the platform keys and counterparties that were read for documents. */
export const zAccountingDocumentFacts = z
  .strictObject({
    system: accountingSystem,
    documents: list(factsOfDocument, 0, 500),
    counterparties: list(z.strictObject(namedCounterparty), 0, 500),
  })
  .refine(
    ({ documents, counterparties }) => haveDistinctExternalIds(documents) && haveDistinctExternalIds(counterparties),
    'A reference appears once per batch',
  );
export type AccountingDocumentFacts = z.infer<typeof zAccountingDocumentFacts>;

export const MANUFACTURING_ACCOUNTING_MATCH_KEY = 'manufacturing.accounting_match';

export const accountingMatchDefaults = frozen({
  version: 1,
  window_days: 1,
  tolerance_permille: 5,
  tolerance_units: 0,
});

export const zAccountingMatchSettings = z.strictObject({
  version: z.literal(1).default(accountingMatchDefaults.version),
  /** How far the day of an operation and that of a document may lie apart. */
  window_days: integer(0, 5).default(accountingMatchDefaults.window_days),
  tolerance_permille: integer(0, 99).default(accountingMatchDefaults.tolerance_permille),
  /** In the item's base unit. */
  tolerance_units: integer(0, 999).default(accountingMatchDefaults.tolerance_units),
  /** The weekdays without work, from Monday 1 to Sunday 7. */
  weekend_isodow: list(isoWeekday, 0, 6).refine(areDistinct, 'A weekday appears once').optional(),
  holidays: list(zManufacturingDate, 0, 400).optional(),
});
export type AccountingMatchSettings = z.infer<typeof zAccountingMatchSettings>;
