/*
 * Pins the width limits of the devices and the order in which capabilities decide a manufacturing
 * role bucket.
 */
import { expect, test } from 'vitest';
import { manufacturingRoleTemplates } from '../../manufacturing/setup/role-templates.ts';
import { mfgRoleBucket, uiDeviceForWidth } from './buckets.ts';

test('a tablet begins at 768 and a desktop at 1,024', () =>
  expect([767, 768, 1023, 1024].map(uiDeviceForWidth)).toEqual(['phone', 'tablet', 'tablet', 'desktop']));

// The real templates are used, so a new template or a changed capability shows up here. The leader
// is "mfg_manager" because that is the fallback for someone who may view but holds none of the
// telling capabilities.
test('each role template of manufacturing falls into the bucket of its work', () =>
  expect(
    Object.fromEntries(manufacturingRoleTemplates.map(({ key, capabilities }) => [key, mfgRoleBucket(capabilities)])),
  ).toEqual({
    manufacturing_leader: 'mfg_manager',
    manufacturing_production_manager: 'mfg_head',
    manufacturing_shop_supervisor: 'mfg_head',
    manufacturing_technologist: 'mfg_technologist',
    manufacturing_storekeeper: 'mfg_storekeeper',
    manufacturing_purchaser: 'mfg_buyer',
    manufacturing_logistician: 'mfg_logistics',
    manufacturing_commercial: 'mfg_logistics',
    manufacturing_operator: 'mfg_operator',
    manufacturing_accounting_admin: 'mfg_technologist',
  }));

// "*" and a missing view right each end in "other", whatever else is held. In the remaining rows
// the order of the table decides, not that of the set: approval beats quality although quality
// comes first in the set.
test.each([
  [['*', 'manufacturing.view', 'manufacturing.approve'], 'other'],
  [['manufacturing.approve'], 'other'],
  [['manufacturing.view', 'manufacturing.quality', 'manufacturing.approve'], 'mfg_head'],
  [['manufacturing.view', 'manufacturing.warehouse', 'manufacturing.quality'], 'mfg_technologist'],
  [['manufacturing.view', 'manufacturing.settings', 'manufacturing.order_exception'], 'mfg_logistics'],
])('a holder of %j is %s', (capabilities, bucket) => expect(mfgRoleBucket(new Set(capabilities))).toBe(bucket));
