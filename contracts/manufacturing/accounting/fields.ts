// The forms in which the accounting system names its things.
import { distinctBy, matching, oneOf, text } from '../../validation/vocabulary.ts';

/** The live connection and the test connection. */
export const accountingDocumentSystems = ['onec', 'onec-test'] as const;
export const accountingSystem = oneOf(accountingDocumentSystems);

/** The one configuration of the accounting system that is supported: 1C:ERP 2.5. */
export const ERP_PROFILE = 'erp25';

/** The accounting system's identifier of a document, item, place, series or counterparty. */
export const externalId = text(1, 128);

export const haveDistinctExternalIds = distinctBy(({ external_id }: { external_id: string }) => external_id);

/** Writes and the catalogue import allow longer identifiers than the document reader does. */
export const longExternalId = text(1, 200);

/** The accounting system's version stamp of an object, which changes whenever the object does. */
export const dataVersion = text(1, 100);

/** A month of the years 2000 to 2099. */
export const accountingMonth = matching(/^20\d{2}-(0[1-9]|1[0-2])$/);

/** Whether an exchange went through the test connection or the live one. */
export const connectionMode = oneOf(['test', 'live']);
