/*
 * Checks how a stored planning policy is read back. Each case is laid over the plain defaults in
 * `usual`, so a row names only the fields that should differ from them.
 */
import { expect, test } from 'vitest';
import { parseManufacturingPlanningPolicy } from './policy.ts';

const usual = { version: 1, stock_target_days: 30, plan_approve_by_day: 25 };
const distributor = { country: 'RS', distributor: ' North ' };

// 400 days is refused and falls back to 30, while 40 percent lies below the minimum of 50 and has
// no default, so its key disappears. `toStrictEqual` also fails on a key that is present but
// undefined.
test.each([
  [null, {}],
  [{ version: 2, stock_target_days: 10 }, {}],
  [{ version: '1', stock_target_days: 10 }, {}],
  [
    { version: 1, stock_target_days: 400, plan_approve_by_day: 10, bottleneck_overload_percent: 40, extra: 5 },
    { plan_approve_by_day: 10 },
  ],
  [
    { version: 1, stock_target_days: 0, stockout_lead_days: null, retail_report_due_day: null },
    { stock_target_days: 0, retail_report_due_day: null },
  ],
  [{ version: 1, stockout_lead_days: undefined }, {}],
  [
    { version: 1, expected_distributors: [distributor] },
    { expected_distributors: [{ country: 'RS', distributor: 'North' }] },
  ],
  [{ version: 1, expected_distributors: [distributor, { country: 'rs', distributor: 'South' }] }, {}],
])('the stored policy %j differs from the default by %j', (stored, difference) =>
  expect(parseManufacturingPlanningPolicy(stored)).toStrictEqual({ ...usual, ...difference }),
);

// Fails if the parser hands out one shared default object.
test('a caller who changes the policy that he got changes nobody else’s', () => {
  parseManufacturingPlanningPolicy(null).stock_target_days = 1;
  expect(parseManufacturingPlanningPolicy(null)).toEqual(usual);
});
