/*
 * Checks that a queue entry counts as confirmed only with both an external id and a confirmation
 * time.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, id } from '../../testing/samples.ts';
import { zManufacturingSyncJob } from './write-queue.ts';

// An empty external id fails just as null would, while a failed entry may lack both values.
testChanges(
  'a confirmed entry of the write queue',
  zManufacturingSyncJob,
  {
    ...entity,
    tenant_id: id,
    operation_id: id,
    adapter: 'onec',
    state: 'confirmed',
    attempt: 1,
    external_id: 'a',
    last_error: null,
    confirmed_at: at,
    lease_token: null,
    lease_until: null,
    write_stage: 'post',
  },
  [
    [{ external_id: '' }, ['Confirmation requires an external receipt']],
    [{ confirmed_at: null }, ['Confirmation requires an external receipt']],
    [{ state: 'failed', external_id: null, confirmed_at: null }, []],
  ],
);
