/*
 * Pins the fallback for unknown error codes and the capacity that keeps a machine spare.
 */
import { expect, test } from 'vitest';
import { surveyVoiceCapacityLimit, surveyVoiceErrorCode } from './service-health.ts';

test.each([
  ['busy', 'busy'],
  ['BUSY', 'unavailable'],
  [503, 'unavailable'],
])('the error %j is reported as "%s"', (sent, code) => expect(surveyVoiceErrorCode(sent)).toBe(code));

// Four machines of 50 give 3 × 50 = 150; a single machine still counts as one.
test.each([
  [1, 50, 50],
  [2, 50, 50],
  [4, 50, 150],
  [null, 50, null],
  [4, null, null],
])('%j machines of %j connections take %j', (machines, max_connections, limit) => {
  expect(surveyVoiceCapacityLimit({ status: 'ok', connections: 0, max_connections, machines })).toBe(limit);
});
