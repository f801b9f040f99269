/*
 * Pins down how requested scopes are read: order and repeats don't matter, a scope without its
 * base is dropped, and an unknown text throws.
 */
import { expect, test } from 'vitest';
import { connectScopes, normalizeConnectScopes, parseConnectScopeParam } from './scopes.ts';

test.each([
  ['crm:write crm:read crm:read', ['crm:read', 'crm:write']],
  ['  tasks:create   tasks:read users:manage ', ['users:manage', 'tasks:read', 'tasks:create']],
  ['chat:send', []],
  ['chat:send crm:read', ['crm:read']],
  ['translation:use', ['translation:use']],
  ['', []],
  [undefined, []],
])('the scope parameter %j asks for %j', (parameter, scopes) =>
  expect(parseConnectScopeParam(parameter)).toEqual(scopes),
);

// A tab doesn't separate, so the first row is one unknown item. `constructor` shows that inherited
// object keys are no scopes.
test.each([
  ['tasks:read\ttasks:create', 'tasks:read\ttasks:create'],
  ['crm:read CHAT:READ other', 'CHAT:READ'],
  ['constructor', 'constructor'],
])('the scope parameter %j fails as a whole at %j', (parameter, item) =>
  expect(() => parseConnectScopeParam(parameter)).toThrow(new Error(`unknown scope: ${item}`)),
);

// Reversed, `crm:write` comes before its base `crm:read`, which must not matter.
test('whoever asks for every scope gets every one, in canonical order', () =>
  expect(normalizeConnectScopes([...connectScopes].reverse())).toEqual(connectScopes));
