import type { Capability } from '../platform/access/capability-catalogue.ts';

/** Whether somebody holds one of the wanted capabilities, or "*", which stands for all. */
export const holdsAny = (held: readonly string[], wanted: readonly Capability[]) =>
  held.includes('*') || wanted.some((capability) => held.includes(capability));

/** Whether a holder of these capabilities may see sales plans and orders. */
export const manufacturingCanReadDemand = (capabilities: readonly string[]) =>
  holdsAny(capabilities, ['manufacturing.view']) &&
  holdsAny(capabilities, ['manufacturing.plan', 'manufacturing.approve', 'manufacturing.demand.view']);
