/*
 * Tries the two rules that span several fields: a lot's blocked part against its balance, and the
 * two ends of a link.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, id, otherId } from '../../testing/samples.ts';
import { zManufacturingLot, zManufacturingLotLink } from './lots.ts';

/**
 * Blocking all 10 of 10 is the allowed limit, and 11 is over it. Fields with a default are left
 * out.
 */
const blockedLot = {
  id,
  tenant_id: id,
  item_id: id,
  job_id: null,
  code: 'L-1',
  produced_at: at,
  area: 'warehouse',
  stage: 'receiving',
  quantity: 10,
  blocked_quantity: 10,
  rework_for_job_id: null,
  accepted_at: null,
};

testChanges('a fully blocked lot', zManufacturingLot, blockedLot, [
  [{ blocked_quantity: 11 }, ['blocked_quantity: Blocked quantity exceeds lot balance']],
]);

testChanges(
  'a link between lots',
  zManufacturingLotLink,
  { ...entity, tenant_id: id, source_lot_id: id, output_lot_id: otherId, consumed_quantity: 1 },
  [[{ output_lot_id: id }, ['Self-link is invalid']]],
);
