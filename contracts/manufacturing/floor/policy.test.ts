/*
 * Checks that a lot code template must contain {n}.
 */
import { testChanges } from '../../testing/issues.ts';
import { manufacturingFloorPolicyDefaults, zManufacturingFloorPolicy } from './policy.ts';

// The first template has 63 characters and fits the limit of 60 only once trimmed.
testChanges('a floor policy', zManufacturingFloorPolicy, { version: 1, ...manufacturingFloorPolicyDefaults }, [
  [{ lot_code_template: `{n}${' '.repeat(60)}` }, []],
  [{ lot_code_template: '{item}-{date}' }, ['lot_code_template: custom']],
]);
