/*
 * Covers who may own a shelf-life requirement, which requirement an order falls under, and how a
 * best-before date is counted.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { entity, id, otherId } from '../../testing/samples.ts';
import {
  manufacturingBestBefore,
  manufacturingRequiredPercent,
  zManufacturingShelfLifeRequirement,
} from './shelf-life.ts';

const ofMarket = { country: 'RS', company_id: null, min_remaining_percent: 75 };
const ofCustomer = { country: null, company_id: id, min_remaining_percent: 0 };

// The failing changes give the requirement both owners, then neither.
testChanges('a requirement', zManufacturingShelfLifeRequirement, { ...entity, tenant_id: id, ...ofMarket }, [
  [ofCustomer, []],
  [{ company_id: id }, ['A requirement belongs to one market or one customer']],
  [{ country: null }, ['A requirement belongs to one market or one customer']],
]);

// The customer's own 0 must win over the market's 75, so a zero may not be treated as missing.
test.each([
  [{ companyId: id, country: 'RS' }, 0],
  [{ companyId: otherId, country: 'RS' }, 75],
  [{ companyId: null, country: 'DE' }, 0],
  [{ companyId: null, country: null }, 0],
])('an order for %o needs %d percent of the shelf life', (target, percent) => {
  // Placed first, so that taking any customer's entry would give 50.
  const ofOtherCustomer = { country: null, company_id: 'another', min_remaining_percent: 50 };
  expect(manufacturingRequiredPercent([ofOtherCustomer, ofMarket, ofCustomer], target)).toBe(percent);
});

test('the best-before date lies a shelf life of at least one day after production', () => {
  // 2024 is a leap year, so 30 days from 30 January end on 29 February.
  expect(manufacturingBestBefore('2024-01-30', 30)).toBe('2024-02-29');
  expect(() => manufacturingBestBefore('2024-01-30', 0)).toThrow(ZodError);
});
