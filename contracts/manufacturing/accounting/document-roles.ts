import type * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';

/** What an accounting document does for the platform. */
export const zAccountingDocumentRole = oneOf([
  'production',
  'material_issue',
  'material_return',
  'transfer',
  'receipt',
  'receipt_order',
  'shipment',
  'shipment_order',
  'customer_return',
  'customer_order',
  'supplier_order',
  'supplier_return',
  'recount',
  'write_off',
  'regrade',
]);
export type AccountingDocumentRole = z.infer<typeof zAccountingDocumentRole>;

export const accountingPurchasingRoles = [
  'receipt',
  'receipt_order',
  'supplier_order',
  'supplier_return',
] as const satisfies readonly AccountingDocumentRole[];

/** The read scope that the documents of a role are stored with. */
export const accountingDocumentReadScope = (role: AccountingDocumentRole) =>
  accountingPurchasingRoles.some((purchasingRole) => purchasingRole === role) ? 'purchasing' : 'workflow';
