/*
 * Checks which session statuses count in the results.
 */
import { expect, test } from 'vitest';
import { surveySessionStatuses } from '../fieldwork/sessions.ts';
import { surveySessionCounted } from './sessions.ts';

// "constructor", a name every plain object inherits, must not count either.
test('only completed, paused and stopped sessions count in the results', () =>
  expect([...surveySessionStatuses, 'constructor'].filter(surveySessionCounted).sort()).toEqual([
    'completed',
    'paused',
    'stopped',
  ]));
