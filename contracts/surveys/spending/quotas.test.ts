/*
 * Checks the bounds of a budget policy and the shape of its update.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { zSurveyChannelBudgetPolicy, zSurveyChannelBudgetUpdate } from './quotas.ts';

const quota = { daily_minor: 100, monthly_minor: 100 };
const overriding = (...channels: string[]) => ({ overrides: channels.map((channel) => ({ channel, quota })) });
/**
 * Valid at two edges: the daily quota may equal the monthly one, and "mail" and "Mail" count as
 * different channels.
 */
const policy = { enabled: true, currency: 'USD', default: quota, ...overriding('mail', 'Mail') };

// A daily 101 exceeds the monthly 100, so the quota's own refinement fails.
testChanges('a budget policy', zSurveyChannelBudgetPolicy, policy, [
  [{ default: { ...quota, daily_minor: 101 } }, ['default: custom']],
  [overriding('mail', 'mail'), ['custom']],
]);

test('a change of the policy must say what it read, if only null', () => {
  expect(issuesOf(zSurveyChannelBudgetUpdate, { value: policy, expected: null })).toEqual([]);
  expect(issuesOf(zSurveyChannelBudgetUpdate, { value: policy })).toEqual(['expected: invalid_type']);
});
