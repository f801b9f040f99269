/*
 * Checks which kinds a write policy accepts and when they need a start time.
 */
import { testChanges } from '../../testing/issues.ts';
import { at } from '../../testing/samples.ts';
import { zManufacturingAccountingWritePolicy } from './write-policy.ts';

// Only "off" may go without a start time. "transfer" isn't a known kind, so its key fails.
testChanges('a write policy', zManufacturingAccountingWritePolicy, { version: 1, kinds: {} }, [
  [{ kinds: { production: { stage: 'off', enabled_from: null }, shipment: { stage: 'post', enabled_from: at } } }, []],
  [
    { kinds: { production: { stage: 'shadow', enabled_from: null } } },
    ['kinds.production.enabled_from: A switched-on kind needs a start time'],
  ],
  [{ kinds: { transfer: { stage: 'off', enabled_from: null } } }, ['kinds.transfer: invalid_key']],
]);
