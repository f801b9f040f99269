import type * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';

/** The two money documents that have a company of the CRM as their counterparty. */
export const zFpBankDocumentKind = oneOf(['bill', 'invoice']);
export type FpBankDocumentKind = z.infer<typeof zFpBankDocumentKind>;
