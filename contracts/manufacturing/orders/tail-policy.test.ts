/*
 * Checks that a tail default can't name both a market and a customer, and which default an order
 * gets.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { entity, id, otherId } from '../../testing/samples.ts';
import { manufacturingOrderTailDefault, zManufacturingOrderTailDefault } from './tail-policy.ts';

const ofMarket = { country: 'RS', company_id: null, policy: 'close' } as const;
const ofCustomer = { country: null, company_id: id, policy: 'backorder' } as const;

testChanges('a tail default', zManufacturingOrderTailDefault, { ...entity, tenant_id: id, ...ofMarket }, [
  [{ company_id: id }, ['A tail default belongs to one market or one customer']],
]);

// The market's default is listed first, so the first row shows that the customer's wins by rank
// and not by position. Nothing matches DE without a customer, which leaves the fallback
// "backorder".
test.each([
  [{ companyId: id, country: 'RS' }, 'backorder'],
  [{ companyId: otherId, country: 'RS' }, 'close'],
  [{ companyId: null, country: 'DE' }, 'backorder'],
])('the tail policy for %o is %s', (target, policy) =>
  expect(manufacturingOrderTailDefault([ofMarket, ofCustomer], target)).toBe(policy),
);
