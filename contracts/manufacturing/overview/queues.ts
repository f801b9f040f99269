// The lists of work that wait for somebody.
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { frozen } from '../../validation/constants.ts';

// biome-ignore format: a run of numbers
export const manufacturingQueueIds = [
  'Q-01', 'Q-02', 'Q-03', 'Q-04', 'Q-05', 'Q-06', 'Q-07', 'Q-08', 'Q-09', 'Q-10', 'Q-11',
  'Q-12', 'Q-13', 'Q-14', 'Q-15', 'Q-16', 'Q-17', 'Q-18', 'Q-19', 'Q-20', 'Q-21', 'Q-22',
] as const;
/**
 * The union follows the array, so a new id is added there and nowhere else. The compiler then
 * accepts it in a catalogue row, but doesn't ask for one: an id without a row passes through
 * `zManufacturingQueueCounts` and still never becomes visible, because
 * `manufacturingVisibleQueues` walks the catalogue.
 */
export type ManufacturingQueueId = (typeof manufacturingQueueIds)[number];

/** The groups of the role strip, in its order. */
export const manufacturingQueueGroups = ['floor', 'stock', 'demand', 'quality', 'accounting'] as const;
/**
 * Null is not a member, so a queue whose group is null matches none of the groups that
 * `manufacturingRoleStrip` walks and adds to no figure there. Two names carry rules of their own
 * in that function: 'demand' turns unavailable when the count of Q-13 is null, and 'accounting' is
 * left out while it is ready and its figure is 0.
 */
export type ManufacturingQueueGroup = (typeof manufacturingQueueGroups)[number];

/**
 * What is fixed about a queue, apart from its changing counts, which `manufacturingVisibleQueues`
 * joins to it by id. The value of `strip` doubles as the name of the count field that is read, so
 * it must name a numeric field of `ManufacturingQueueCount`. Q-09 is the one row that says
 * 'urgent': with a count of 12, of which 2 are urgent, it adds 2 to 'stock', where a row with
 * 'count' would add 12. The two capability lists work against each other: Q-11 is open to
 * 'manufacturing.view', yet withheld from a holder of 'manufacturing.purchase'.
 */
export interface ManufacturingQueue {
  /**
   * The key under which the counts are looked up. It has to be unique in the catalogue: a second
   * row with the same id would find the same count again and add it twice to the badge or to a
   * group.
   */
  readonly id: ManufacturingQueueId;
  /** Any one of them opens it. */
  readonly capabilities: readonly Capability[];
  /** Null for a queue that the role strip doesn't show. */
  readonly group: ManufacturingQueueGroup | null;
  /**
   * A path within the app, with the tab, view and filter in its query. It is a plain string, so
   * the compiler doesn't notice when a page renames one of them. It is no key either: Q-13 and
   * Q-21 lead to the same address.
   */
  readonly href: string;
  /** Which of its figures it adds to its group. */
  readonly strip: 'count' | 'urgent';
  /** It counts towards the badge. */
  readonly badge: boolean;
  /** A holder of any of these isn't offered it. */
  readonly withoutCapabilities?: readonly Capability[];
}

// biome-ignore format: one row a line
export const manufacturingQueues: readonly ManufacturingQueue[] = frozen([
  { id: 'Q-01', capabilities: ['manufacturing.approve'], group: 'floor', href: '/manufacturing?tab=jobs&view=draft', strip: 'count', badge: false },
  { id: 'Q-02', capabilities: ['manufacturing.dispatch'], group: 'floor', href: '/manufacturing?tab=jobs&view=unassigned', strip: 'count', badge: false },
  { id: 'Q-03', capabilities: ['manufacturing.dispatch'], group: 'floor', href: '/manufacturing?tab=jobs&view=paused', strip: 'count', badge: true },
  { id: 'Q-04', capabilities: ['manufacturing.operate'], group: null, href: '/manufacturing?tab=jobs&view=mine', strip: 'count', badge: false },
  { id: 'Q-05', capabilities: ['manufacturing.quality', 'manufacturing.dispatch'], group: 'quality', href: '/manufacturing?tab=jobs&view=deviations', strip: 'count', badge: false },
  { id: 'Q-06', capabilities: ['manufacturing.dispatch'], group: 'floor', href: '/manufacturing?tab=jobs&view=shifts', strip: 'count', badge: false },
  { id: 'Q-07', capabilities: ['manufacturing.warehouse', 'manufacturing.dispatch'], group: 'stock', href: '/manufacturing?tab=stock&view=to_issue', strip: 'count', badge: false },
  { id: 'Q-08', capabilities: ['manufacturing.warehouse'], group: 'stock', href: '/manufacturing?tab=stock&view=to_accept', strip: 'count', badge: false },
  { id: 'Q-09', capabilities: ['manufacturing.warehouse', 'manufacturing.purchase'], group: 'stock', href: '/manufacturing?tab=stock&view=expected', strip: 'urgent', badge: false },
  { id: 'Q-10', capabilities: ['manufacturing.warehouse', 'manufacturing.ship', 'manufacturing.plan'], group: 'stock', href: '/manufacturing?tab=demand&view=orders&filter=toShip', strip: 'count', badge: false },
  { id: 'Q-11', capabilities: ['manufacturing.view'], group: 'stock', href: '/manufacturing?tab=stock&view=balances&filter=below_min', strip: 'count', badge: false, withoutCapabilities: ['manufacturing.purchase'] },
  { id: 'Q-12', capabilities: ['manufacturing.quality'], group: 'quality', href: '/manufacturing?tab=stock&view=lots&filter=blocked', strip: 'count', badge: true },
  { id: 'Q-13', capabilities: ['manufacturing.plan'], group: 'demand', href: '/manufacturing?tab=demand&view=plan', strip: 'count', badge: false },
  { id: 'Q-14', capabilities: ['manufacturing.plan', 'manufacturing.order_exception'], group: 'demand', href: '/manufacturing?tab=demand&view=orders&filter=draft', strip: 'count', badge: false },
  { id: 'Q-15', capabilities: ['manufacturing.plan'], group: 'demand', href: '/manufacturing?tab=demand&view=orders&filter=unmatched', strip: 'count', badge: false },
  { id: 'Q-16', capabilities: ['manufacturing.purchase'], group: 'stock', href: '/manufacturing?tab=supply&view=reorder', strip: 'count', badge: false },
  { id: 'Q-17', capabilities: ['manufacturing.purchase'], group: 'stock', href: '/manufacturing?tab=supply&view=purchases&filter=draft', strip: 'count', badge: false },
  { id: 'Q-18', capabilities: ['manufacturing.settings'], group: 'accounting', href: '/manufacturing/settings?section=accounting', strip: 'count', badge: true },
  { id: 'Q-19', capabilities: ['manufacturing.warehouse', 'manufacturing.purchase', 'manufacturing.plan', 'manufacturing.settings'], group: 'accounting', href: '/manufacturing?tab=stock&view=sync', strip: 'count', badge: true },
  { id: 'Q-20', capabilities: ['manufacturing.warehouse', 'manufacturing.quality', 'manufacturing.plan'], group: 'stock', href: '/manufacturing?tab=stock&view=lots&filter=expiring', strip: 'count', badge: false },
  { id: 'Q-21', capabilities: ['manufacturing.approve'], group: 'demand', href: '/manufacturing?tab=demand&view=plan', strip: 'count', badge: false },
  { id: 'Q-22', capabilities: ['manufacturing.plan'], group: 'demand', href: '/manufacturing?tab=demand&view=orders&filter=short', strip: 'count', badge: false },
]);

/**
 * Holds Q-03, Q-12, Q-18 and Q-19, in the catalogue's order. It is derived from the same flag by
 * which `manufacturingQueueBadge` filters, so the two can't disagree. It is computed once, when
 * the module loads, and so has to stand below the catalogue.
 */
export const MANUFACTURING_BADGE_QUEUES: readonly ManufacturingQueueId[] = frozen(
  manufacturingQueues.filter(({ badge }) => badge).map(({ id }) => id),
);
