/*
 * Checks the rules that decide which payload keys may enter the graph, then holds the table of
 * node keys against the real payloads, so that neither can drift from the other unnoticed.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { eventPayloads } from './events.ts';
import { graphNodeSources, isGraphDeniedKey, isGraphSensitiveValueKey } from './graph.ts';

// The listed keys match in exact case only, the endings in any case, hence `contact_id` against
// `CONTACT_ID`. "phone" and "email" must start the key or follow an underscore, which spares
// `microphone`; "token" needs no such boundary, so `accessToken` is caught.
test.each([
  ['contact_id', true, false],
  ['CONTACT_ID', false, false],
  ['email', true, true],
  ['EMAIL', true, true],
  ['contact_phone', true, true],
  ['microphone', false, false],
  ['email_id', false, false],
  ['accessToken', true, true],
  ['WEBHOOK_SECRET', true, true],
  ['password', true, true],
  ['token_hash', false, false],
])('the key %s is denied: %s, and sensitive: %s', (key, isDenied, isSensitive) =>
  expect([isGraphDeniedKey(key), isGraphSensitiveValueKey(key)]).toEqual([isDenied, isSensitive]),
);

test('every key that makes a node stands in some payload and is not denied', () => {
  // Only plain object records have a `shape`. A key carried by a union alone, or nested deeper,
  // doesn't count as present.
  const records = Object.values<z.ZodType>(eventPayloads).filter((payload) => payload instanceof z.ZodObject);
  const carried = new Set(records.flatMap(({ shape }) => Object.keys(shape)));
  // Keeps the offending keys rather than a yes or no, so a failure names them.
  expect(Object.keys(graphNodeSources).filter((key) => !carried.has(key) || isGraphDeniedKey(key))).toEqual([]);
});
