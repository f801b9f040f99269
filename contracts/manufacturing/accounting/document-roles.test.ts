/*
 * Checks one role from accountingPurchasingRoles and one outside it, which falls through to
 * 'workflow'.
 */
import { expect, test } from 'vitest';
import { accountingDocumentReadScope } from './document-roles.ts';

test('the documents of purchasing are kept apart from those of the workflow', () => {
  expect(accountingDocumentReadScope('supplier_return')).toBe('purchasing');
  expect(accountingDocumentReadScope('shipment')).toBe('workflow');
});
