/*
 * Checks the lookup of entity kinds by key and the routes built from them.
 */
import { expect, test } from 'vitest';
import { entityKind, entityRoute, isKnownEntityKind } from './entities.ts';

test('a kind is found by its key', () => {
  expect(entityKind('deal')?.table).toBe('crm_deals');
  expect(isKnownEntityKind('deal')).toBe(true);
});

// The lookup uses a Map, so "constructor" finds nothing inherited.
test.each([undefined, '', 'card', 'constructor'])('%j names no kind', (key) => {
  expect([entityKind(key), isKnownEntityKind(key), entityRoute(key, '7')]).toEqual([null, false, null]);
});

// "$&" must survive literally, which a plain replacement text would break.
test.each([
  ['company', '7', '/crm/companies/7'],
  ['stat', '', '/stats?stat='],
  ['stat', '$& $$', '/stats?stat=$& $$'],
])('the %s with the id "%s" lives at %s', (key, id, route) => expect(entityRoute(key, id)).toBe(route));
