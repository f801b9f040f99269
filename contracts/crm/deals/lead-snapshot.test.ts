import { expect, test } from 'vitest';
import { zCrmLeadSnapshot } from './lead-snapshot.ts';

test.each([['newsletter'], [null], [{ utm: [] }]])('the source %j reads as absent, and the rest is kept', (source) =>
  expect(zCrmLeadSnapshot.parse({ kind: 'screening', source })).toEqual({ kind: 'screening' }),
);

test('a lead who gave no name is read', () =>
  expect(zCrmLeadSnapshot.parse({ contact: { name: null } })).toStrictEqual({ contact: { name: null } }));
