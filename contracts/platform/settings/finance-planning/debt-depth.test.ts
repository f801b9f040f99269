/*
 * Checks that a pair of thresholds must rise, and the level on either side of each default
 * threshold.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../../testing/issues.ts';
import { fpDebtDepthLevel, zFpDebtDepthThresholds } from './debt-depth.ts';

testChanges('a pair of thresholds', zFpDebtDepthThresholds, { warn: 60, critical: 61 }, [
  [{ critical: 60 }, ['critical must exceed warn']],
]);

// NaN fails both comparisons and so ends as "ok".
test.each([
  [30, 'ok'],
  [31, 'warn'],
  [60, 'warn'],
  [61, 'critical'],
  [Number.NaN, 'ok'],
])('a debt of %d days is %s by default', (days, level) => expect(fpDebtDepthLevel(days)).toBe(level));

// An age equal to the threshold already counts.
test("a tenant's own thresholds hold", () => expect(fpDebtDepthLevel(10, { warn: 5, critical: 10 })).toBe('critical'));
