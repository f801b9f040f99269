/*
 * Checks which capability keys a set of held keys grants, and that the shared implication table
 * can't be changed. Each row puts its held keys in a set and asks `capabilityGranted` about every
 * key listed beside them. Implications reach one step only.
 */
import { expect, test } from 'vitest';
import { capabilityGranted, capabilityImplications } from './capability-grants.ts';

// With nothing held, even "constructor" and "__proto__" are refused, so names that plain objects
// inherit must not pass for implications. With "*" held, even the empty key is granted.
test.each([
  { held: ['*'], granted: ['finance.payroll.manage', 'surveys.contacts.view', ''], refused: [] },
  { held: [], granted: [], refused: ['crm.view', '*', '', 'constructor', '__proto__'] },
  { held: ['surveys.contacts.view'], granted: ['surveys.contacts.view'], refused: ['surveys.view'] },
  { held: ['crm.view'], granted: ['crm.view', 'crm.brief.view'], refused: ['CRM.view', 'crm.view ', 'crm.manage'] },
  // What is refused in the next two rows would follow if implications chained.
  { held: ['crm.research'], granted: ['crm.brief.refresh'], refused: ['crm.brief.view'] },
  { held: ['crm.companies.merge'], granted: ['crm.view', 'crm.manage'], refused: ['crm.suppliers.create'] },
  {
    held: ['finance.view'],
    granted: ['finance.periods.view', 'finance.ledger.view', 'finance.bills.export'],
    refused: ['finance.bills.pay', 'finance.periods.manage'],
  },
  {
    held: ['finance.view', 'finance.manage', 'finance.directive'],
    granted: ['finance.bills.pay', 'finance.settings.manage'],
    refused: ['finance.payroll.view', 'finance.bills.archive', 'finance.merovan.view'],
  },
  { held: ['finance.payroll.view'], granted: ['finance.periods.view'], refused: [] },
  {
    held: ['finance.ledger.view', 'finance.merovan.manage', 'hr.view'],
    granted: [],
    refused: ['finance.periods.view'],
  },
])('a holder of $held is granted $granted and refused $refused', ({ held, granted, refused }) => {
  // One comparison covers both lists: a granted key that fails shortens the result, and a refused
  // key that passes lengthens it.
  expect([...granted, ...refused].filter((key) => capabilityGranted(new Set(held), key))).toEqual(granted);
});

// `Object.isFrozen` looks at one level only, so the table and a list inside it are asked
// separately.
test('no caller can add an implication', () => {
  expect(Object.isFrozen(capabilityImplications)).toBe(true);
  expect(Object.isFrozen(capabilityImplications['crm.manage'])).toBe(true);
});
