import type { Capability } from '../platform/access/capability-catalogue.ts';
import { type HeldCapabilities, heldKeys } from '../platform/access/held-capabilities.ts';

/** Whether somebody holds one of the wanted capabilities, or "*", which stands for all. */
export const holdsAny = (held: readonly string[], wanted: readonly Capability[]) =>
  held.includes('*') || wanted.some((capability) => held.includes(capability));

/** Whether a holder of these capabilities may see sales plans and orders. */
export function manufacturingCanReadDemand(capabilities: HeldCapabilities): boolean {
  const held = heldKeys(capabilities);
  return (
    holdsAny(held, ['manufacturing.view']) &&
    holdsAny(held, ['manufacturing.plan', 'manufacturing.approve', 'manufacturing.demand.view'])
  );
}
