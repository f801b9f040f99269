/*
 * Checks the commands on cash advances and on company cards, two unions that share the shape of
 * command, id and data. Issues inside the data carry the path `data.`, while a command that the
 * union lacks is an issue of `command` itself. One table looks at what is refused, another at what
 * is left of the data after parsing.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zFpAdvanceCommand } from './commands.ts';
import { zFpAdvanceCardCommand } from './company-card.ts';

/**
 * Sits on two limits at once: 1e12 is the largest amount taken, and 2028 is a leap year, so its 29
 * February exists. In 2026 the same day is refused.
 */
const request = { purpose: 'Trade fair', currency_id: id, amount: 1e12, due_on: '2028-02-29' };
const movement = { movement_id: id, amount: 50, asset_id: id, occurred_on: '2026-03-02' };

// Lengths count after trimming: "  ab  " leaves 2 characters where 3 are needed, while a blank
// note passes because its minimum is 0. An optional id may be absent but not null. For "post",
// `document_type` picks the variant first, so "fund" asks for a category and ignores the document
// id.
test.each([
  ['create', request, []],
  ['create', { ...request, purpose: '  ab  ' }, ['data.purpose: too_small']],
  ['update', { ...request, amount: 1e12 + 1 }, ['data.amount: too_big']],
  [
    'update',
    { ...request, amount: 0, due_on: '2026-02-29' },
    ['data.amount: too_small', 'data.due_on: invalid_format'],
  ],
  ['approve', { amount: 50, note: ' ' }, []],
  ['approve', { amount: 50, fund_id: null }, ['data.fund_id: invalid_type']],
  ['reject', { note: ' no ' }, ['data.note: too_small']],
  ['post', { expense_id: id, document_type: 'po', document_id: id }, []],
  ['post', { expense_id: id, document_type: 'bill', expense_category_id: id }, ['data.document_id: invalid_type']],
  ['post', { expense_id: id, document_type: 'fund', document_id: id }, ['data.expense_category_id: invalid_type']],
  ['post', { expense_id: id, document_type: 'invoice', document_id: id }, ['data.document_type: invalid_union']],
  ['close_month', { month: '2026-03-01' }, ['command: invalid_union']],
])('the command %s with %o gives %o', (command, data, issues) =>
  expect(issuesOf(zFpAdvanceCommand, { command, id, data })).toEqual(issues),
);

// Unknown keys are dropped without an issue. The note sent with each command survives, trimmed,
// only in "approve_issue", and "return" loses the fund as well.
test.each([
  ['withdraw', {}, {}],
  ['approve_issue', { ...movement, fund_id: id }, { ...movement, fund_id: id, note: 'Agreed' }],
  ['issue', { ...movement, fund_id: id }, { ...movement, fund_id: id }],
  ['return', { ...movement, fund_id: id }, movement],
])('the command %s keeps only the data that is its own', (command, sent, kept) =>
  expect(zFpAdvanceCommand.parse({ command, id, data: { ...sent, note: ' Agreed ' } }).data).toEqual(kept),
);

const card = { recipient_id: id, purpose: 'Fuel', asset_id: id, currency_id: id, monthly_limit: 300, fund_id: id };

// "2026-01-15" is a real day but not the first of its month, so the refinement reports `custom`.
// "2026-13-01" does end in "-01" and fails only as a date. The card's digits are text, which keeps
// the leading zeros of "0042".
test.each([
  ['close_month', { month: '2026-03-01' }, []],
  ['close_month', { month: '2026-01-15' }, ['data.month: custom']],
  ['reopen_month', { month: '2026-13-01' }, ['data.month: invalid_format']],
  ['create', { ...card, card_from: '2026-03-01', card_last4: '0042' }, []],
  [
    'create',
    { ...card, card_from: '2026-03-02', card_last4: '00421' },
    ['data.card_from: custom', 'data.card_last4: invalid_format'],
  ],
])('the card command %s with %o gives %o', (command, data, issues) =>
  expect(issuesOf(zFpAdvanceCardCommand, { command, id, data })).toEqual(issues),
);
