/*
 * Changes one accepted snapshot in various ways and lists the issues that each change must bring,
 * mainly for the rules that tie a dataset's kind, label and row months together.
 */
import { testChanges } from '../../testing/issues.ts';
import { zDistributionDataset } from './dataset.ts';

const row = {
  period: '2024-02',
  customer: '',
  outlet: 'Corner shop',
  product: null,
  city: null,
  salesperson: null,
  amount_micros: -1_500_000,
  quantity: -0.5,
  sheet: 'Sales',
  row: 2,
};
const snapshot = {
  version: 1,
  name: 'February',
  country: 'RS',
  distributor: 'North',
  currency: 'RSD',
  kind: 'snapshot',
  snapshot_label: '2024-02-29',
  period_confirmed: true,
  rows: [row],
};
/**
 * January beside February is refused in a snapshot but accepted as monthly data.
 */
const twoMonths = [row, { ...row, period: '2024-01' }];

// An empty list of rows doesn't keep the later refinements from running, so that case reports two
// issues.
testChanges('a snapshot', zDistributionDataset, snapshot, [
  [{ rows: twoMonths }, ['Invalid snapshot period']],
  [{ snapshot_label: '2024-02-30' }, ['Invalid snapshot period']],
  [{ snapshot_label: '2024-02' }, ['Invalid snapshot period']],
  [{ snapshot_label: null, rows: [] }, ['rows: too_small', 'Invalid snapshot period']],
  [{ kind: 'monthly', snapshot_label: null, rows: twoMonths }, []],
  [{ kind: 'monthly', snapshot_label: '' }, ['Monthly data cannot have a snapshot date']],
]);
