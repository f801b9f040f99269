// A bill or invoice keeps its counterparty's bank account and legal entity as snapshots of the CRM's records.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmBankAccountSnapshot } from '../../crm/companies/bank-accounts.ts';
import { zCrmLegalEntitySnapshot } from '../../crm/companies/legal-entities.ts';
import { allOrNone, flag, safeInteger } from '../../validation/vocabulary.ts';
import { zFpBankDocumentKind } from './document-kind.ts';

const revision = safeInteger(1);

const documentState = { kind: zFpBankDocumentKind, documentId: zId, revision, locked: flag };

/** Chooses the bank account of a document. */
export const zFpDocumentBankSelection = z
  .strictObject({
    /** Null clears the choice. */
    accountId: zId.nullable(),
    /** The version of the account that the caller saw. */
    accountUpdatedAt: zTimestamp.nullable(),
    /** The document's revision that the caller read. */
    expectedRevision: revision.nullable(),
  })
  .refine(({ accountId, accountUpdatedAt }) => allOrNone(accountId, accountUpdatedAt), 'Account version required');
export type FpDocumentBankSelection = z.infer<typeof zFpDocumentBankSelection>;

export const zFpDocumentBankDetails = z.strictObject({
  ...documentState,
  /** Null while no account is chosen. */
  snapshot: zCrmBankAccountSnapshot.nullable(),
});
export type FpDocumentBankDetails = z.infer<typeof zFpDocumentBankDetails>;

/** Chooses the legal entity of a document. */
export const zFpDocumentLegalSelection = z
  .strictObject({
    legalEntityId: zId.nullable(),
    /** The version of the entity that the caller saw. */
    legalEntityUpdatedAt: zTimestamp.nullable(),
    /** The document's revision that the caller read. */
    expectedRevision: revision.nullable(),
  })
  .refine(
    ({ legalEntityId, legalEntityUpdatedAt }) => allOrNone(legalEntityId, legalEntityUpdatedAt),
    'Legal entity version required',
  );
export type FpDocumentLegalSelection = z.infer<typeof zFpDocumentLegalSelection>;

/** Both snapshots of a document, as far as one reader may see them. */
export const zFpDocumentCounterpartyDetails = z
  .strictObject({
    ...documentState,
    legalSnapshot: zCrmLegalEntitySnapshot.nullable(),
    /** An account is chosen, whether or not the reader may see it. */
    hasBank: flag,
    canViewBank: flag,
    bankSnapshot: zCrmBankAccountSnapshot.nullable(),
  })
  .refine(
    ({ bankSnapshot, hasBank, canViewBank }) => bankSnapshot === null || (hasBank && canViewBank),
    'Invalid bank visibility',
  );
export type FpDocumentCounterpartyDetails = z.infer<typeof zFpDocumentCounterpartyDetails>;
