/*
 * Guards the wording of the event labels, the fallback for types without one, and the issues that
 * a wrong type raises.
 */
import { expect, test } from 'vitest';
import { issueKind } from '../../validation/issues.ts';
import { eventLabel, eventLabels, eventTypes, zEventType } from './labels.ts';

// One capital, 8 to 58 characters and a last one make 10 to 60 in all. Ё is named apart because it
// lies outside the range А-Я.
test('every label is a short Russian phrase without a closing full stop', () =>
  expect(Object.values(eventLabels).filter((label) => !/^[А-ЯЁ].{8,58}[^.\s]$/.test(label))).toEqual([]));

test('no two types read alike, but for the two decisions on a ЗРС', () => {
  const labels = Object.values(eventLabels);
  // A label is shared when its first and last positions differ.
  const isShared = (label: string) => labels.indexOf(label) !== labels.lastIndexOf(label);
  expect(eventTypes.filter((type) => isShared(eventLabels[type]))).toEqual(['message.csw_decided', 'msg.csw_decided']);
});

// An unknown type is shown as it came. "constructor" guards against finding a member inherited
// from `Object.prototype`.
test.each([
  ['crm.deal_won', 'Сделка выиграна'],
  ['crm.Deal_won', 'crm.Deal_won'],
  ['constructor', 'constructor'],
])('"%s" is shown as "%s"', (type, label) => expect(eventLabel(type)).toBe(label));

// Zod gives both faults the code `invalid_value`; `issueKind` is what tells a wrong string from a
// wrong type of value.
test.each([
  ['crm.deal_wonn', 'Unknown event type', 'invalid_enum_value'],
  [7, 'Invalid input: expected string, received number', 'invalid_type'],
])('the type %j is refused in one short sentence', (type, message, kind) => {
  const issues = zEventType.safeParse(type).error?.issues;
  expect(issues).toMatchObject([{ code: 'invalid_value', message }]);
  expect(issues?.map(issueKind)).toEqual([kind]);
});
