/*
 * Covers the rules that the matching schemas add to their field types: distinct references within
 * a batch, and distinct weekdays in the setting. Documents and counterparties are compared within
 * their own lists, so both may use the reference "a".
 */
import { testChanges } from '../../testing/issues.ts';
import { zAccountingDocumentFacts, zAccountingMatchSettings } from './matching.ts';

const document = { external_id: 'a', platform_key: null, counterparty_external_id: 'a' };
const counterparty = { external_id: 'a', name: null };
const repeated = ['A reference appears once per batch'];

// One refinement covers both lists, so repeats in both still give a single issue.
testChanges(
  'a batch of facts',
  zAccountingDocumentFacts,
  { system: 'onec', documents: [document], counterparties: [counterparty] },
  [
    [{ documents: [document, document] }, repeated],
    [{ counterparties: [counterparty, counterparty] }, repeated],
    [{ documents: [document, document], counterparties: [counterparty, counterparty] }, repeated],
  ],
);

// The weekday check belongs to its own field, so it reports even when `window_days` has the wrong
// type.
testChanges('the setting of the matching', zAccountingMatchSettings, {}, [
  [{ weekend_isodow: [6, 7] }, []],
  [
    { window_days: 'one', weekend_isodow: [6, 6] },
    ['window_days: invalid_type', 'weekend_isodow: A weekday appears once'],
  ],
]);
