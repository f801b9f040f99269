// How much waits in a user's queues. Nothing here looks at capabilities: a queue is visible when it has a count.
import * as z from 'zod';
import { flag, integer, list, mapOf, oneOf, text } from '../../validation/vocabulary.ts';
import {
  type ManufacturingQueue,
  type ManufacturingQueueGroup,
  type ManufacturingQueueId,
  manufacturingQueueGroups,
  manufacturingQueueIds,
  manufacturingQueues,
} from './queues.ts';

export const zManufacturingQueueCount = z.object({
  count: integer(0),
  /** How many of them are urgent. */
  urgent: integer(0),
  urgent_unknown: integer(0).default(0),
  /** A queue that isn't makes its group of the role strip unavailable. */
  configured: flag,
});
export type ManufacturingQueueCount = z.infer<typeof zManufacturingQueueCount>;

/** Null is a count that is missing, an absent key a queue that isn't reported. Other keys are checked, then dropped. */
export const zManufacturingQueueCounts = mapOf(text(), zManufacturingQueueCount.nullable()).transform((sent) => {
  const counts: Partial<Record<ManufacturingQueueId, ManufacturingQueueCount | null>> = {};
  for (const id of manufacturingQueueIds) if (sent[id] !== undefined) counts[id] = sent[id];
  return counts;
});
export type ManufacturingQueueCounts = z.infer<typeof zManufacturingQueueCounts>;

const stripStatus = oneOf(['ready', 'unavailable']);

/** The role strip as a service reports it, which is not what `manufacturingRoleStrip` returns. */
export const zManufacturingRoleStripAnswer = z.object({
  groups: list(
    z.object({
      group: oneOf(manufacturingQueueGroups),
      count: integer(0),
      urgent: flag,
      status: stripStatus.optional(),
    }),
  ).default([]),
});
export type ManufacturingRoleStripAnswer = z.infer<typeof zManufacturingRoleStripAnswer>;

export interface ManufacturingVisibleQueue extends ManufacturingQueueCount {
  queue: ManufacturingQueue;
}

/** The queues that have a count, in the catalogue's order. */
export const manufacturingVisibleQueues = (counts: ManufacturingQueueCounts): ManufacturingVisibleQueue[] =>
  manufacturingQueues.flatMap((queue) => {
    const count = counts[queue.id];
    return count ? [{ queue, ...count }] : [];
  });

/** The queues in which something waits, those with urgent entries apart from the calm ones. */
export function activeQueues(counts: ManufacturingQueueCounts) {
  const active = manufacturingVisibleQueues(counts).filter(({ configured, count }) => configured && count > 0);
  return { urgent: active.filter(({ urgent }) => urgent > 0), calm: active.filter(({ urgent }) => urgent === 0) };
}

/** What an overview shows at once, and what it keeps behind "more". */
export const shownAndMore = <Entry>(entries: readonly Entry[], limit = 5) => ({
  shown: entries.slice(0, limit),
  more: entries.slice(limit),
});

const idsOf = (queues: readonly ManufacturingVisibleQueue[]) => queues.map(({ queue }) => queue.id);

export interface ManufacturingQueueBadge {
  count: number;
  tone: 'urgent' | 'attention';
}

export function manufacturingQueueBadge(counts: ManufacturingQueueCounts): ManufacturingQueueBadge {
  const queues = manufacturingVisibleQueues(counts).filter(({ queue }) => queue.badge);
  return {
    count: queues.reduce((sum, { count }) => sum + count, 0),
    tone: queues.some(({ urgent }) => urgent > 0) ? 'urgent' : 'attention',
  };
}

export interface ManufacturingRoleStripEntry {
  group: ManufacturingQueueGroup;
  count: number;
  status: z.infer<typeof stripStatus>;
  queues: ManufacturingQueueId[];
}

/** A figure for each group in which the user has a queue. Accounting appears only while it needs a look. */
export function manufacturingRoleStrip(counts: ManufacturingQueueCounts): ManufacturingRoleStripEntry[] {
  const visible = manufacturingVisibleQueues(counts);
  const lacksQuantitiesToProduce = counts['Q-13'] === null;
  return manufacturingQueueGroups.flatMap((group) => {
    const members = visible.filter(({ queue }) => queue.group === group);
    const count = members.reduce((sum, member) => sum + member[member.queue.strip], 0);
    const isReady = members.every(({ configured }) => configured) && !(group === 'demand' && lacksQuantitiesToProduce);
    if (isReady && (members.length === 0 || (group === 'accounting' && count === 0))) return [];
    return [{ group, count, status: isReady ? 'ready' : 'unavailable', queues: idsOf(members) }];
  });
}

export interface ManufacturingTodayQueues {
  shown: ManufacturingVisibleQueue[];
  more: ManufacturingVisibleQueue[];
  /** The configured queues in which nothing waits. */
  clear: ManufacturingQueueId[];
  unconfigured: ManufacturingQueueId[];
}

/** The queues with work in them: the urgent ones first, else in the catalogue's order. Five are shown by default. */
export function manufacturingTodayQueues(counts: ManufacturingQueueCounts, limit?: number): ManufacturingTodayQueues {
  const visible = manufacturingVisibleQueues(counts);
  const { urgent, calm } = activeQueues(counts);
  return {
    ...shownAndMore([...urgent, ...calm], limit),
    clear: idsOf(visible.filter(({ configured, count }) => configured && count === 0)),
    unconfigured: idsOf(visible.filter(({ configured }) => !configured)),
  };
}
