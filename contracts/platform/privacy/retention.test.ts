/*
 * Checks that a retention policy, stored or being changed, names exactly one period.
 */
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zRetentionPolicy, zUpdateRetentionPolicy } from './retention.ts';

/**
 * Lacks both periods, so it is not a valid policy until the test below adds them.
 */
const policy = { id, table_name: 'leads', basis_column: 'created_at', purpose: null, active: true };

// Zero days is a period, so the starting policy is valid. Setting ttl_months to 0 as well makes
// two periods, and setting ttl_days to null leaves none. 'custom' is the code Zod gives to a
// failed refine.
testChanges('a policy', zRetentionPolicy, { ...policy, ttl_days: 0, ttl_months: null }, [
  [{ ttl_months: 0 }, ['custom']],
  [{ ttl_days: null }, ['custom']],
]);

// The same rule with the roles swapped: 6 months stand alone, 0 days beside them make two periods,
// and null months leave none.
testChanges('a change of policy', zUpdateRetentionPolicy, { id, ttlDays: null, ttlMonths: 6, active: true }, [
  [{ ttlDays: 0 }, ['custom']],
  [{ ttlMonths: null }, ['custom']],
]);
