import { type HeldCapabilities, heldKeys } from '../../platform/access/held-capabilities.ts';
import {
  activeQueues,
  type ManufacturingQueueCounts,
  type ManufacturingVisibleQueue,
  shownAndMore,
} from './queue-counts.ts';
import type { ManufacturingQueue } from './queues.ts';
import { signalRoute } from './signal-routes.ts';
import type { ManufacturingLeaderSignalKey, ManufacturingQueueSignals } from './signals.ts';

type Tone = 'danger' | 'neutral';

interface QueueItem {
  kind: 'queue';
  queue: ManufacturingQueue;
  count: number;
  urgent: number;
  tone: Tone;
  href: string;
}

interface SignalHead<Key extends ManufacturingLeaderSignalKey> {
  kind: 'signal';
  signal: Key;
  tone: Tone;
  /** Absent where the user has no way to the matter. */
  href?: string;
}

type KeyWithData = Exclude<ManufacturingLeaderSignalKey, 'accounting_down'>;

type SignalItem =
  | (SignalHead<'accounting_down'> & { since: string })
  | { [Key in KeyWithData]: SignalHead<Key> & { data: NonNullable<ManufacturingQueueSignals[Key]> } }[KeyWithData];

export type ManufacturingAttentionItem = QueueItem | SignalItem;

export interface ManufacturingOverviewAttention {
  shown: ManufacturingAttentionItem[];
  more: ManufacturingAttentionItem[];
  /** The signals whose source gave no answer. */
  unknownSources: ManufacturingLeaderSignalKey[];
  /** The list is empty and every signal's source has answered. It doesn't know whether queue counts are missing. */
  allClear: boolean;
  /** The signals say something, be it only that none is raised. */
  hasSignals: boolean;
}

/** The items of the raised signals, the gravest first. */
function* signalItems(signals: ManufacturingQueueSignals, held: readonly string[]): Generator<SignalItem> {
  const head = <Key extends ManufacturingLeaderSignalKey>(signal: Key, tone: Tone): SignalHead<Key> => {
    const href = signalRoute(signal, held);
    return { kind: 'signal', signal, tone, ...(href && { href }) };
  };
  const { accounting_down_since, stockout_risk, pace, ageing_stock, bottleneck_load, retail_report_missing } = signals;
  if (accounting_down_since) yield { ...head('accounting_down', 'danger'), since: accounting_down_since };
  if (stockout_risk) yield { ...head('stockout_risk', 'danger'), data: stockout_risk };
  if (pace) yield { ...head('pace', 'danger'), data: pace };
  if (ageing_stock) yield { ...head('ageing_stock', 'danger'), data: ageing_stock };
  if (bottleneck_load) {
    const tone = bottleneck_load.state === 'overload' ? 'danger' : 'neutral';
    yield { ...head('bottleneck_load', tone), data: bottleneck_load };
  }
  if (retail_report_missing) yield { ...head('retail_report_missing', 'neutral'), data: retail_report_missing };
}

/** The most urgent queue first, then the longest. Equal ones keep their order. */
const queueItems = (queues: readonly ManufacturingVisibleQueue[], tone: Tone) =>
  queues
    .map(({ queue, count, urgent }): QueueItem => ({ kind: 'queue', queue, count, urgent, tone, href: queue.href }))
    .sort((one, other) => other.urgent - one.urgent || other.count - one.count);

/**
 * Signals and queues in the order in which they deserve a look. Five are shown by default.
 * Null counts count as no queues, so `allClear` can be true with them: don't show "all clear" then.
 */
export function manufacturingOverviewAttention(
  counts: ManufacturingQueueCounts | null,
  signals: ManufacturingQueueSignals | null,
  capabilities: HeldCapabilities,
  limit?: number,
): ManufacturingOverviewAttention {
  const { urgent, calm } = activeQueues(counts ?? {});
  const raised = [...signalItems(signals ?? {}, heldKeys(capabilities))];
  const items = [
    ...raised.filter(({ signal }) => signal === 'accounting_down'),
    ...queueItems(urgent, 'danger'),
    ...raised.filter(({ signal }) => signal !== 'accounting_down'),
    ...queueItems(calm, 'neutral'),
  ];
  const unknownSources = [...(signals?.unknown_sources ?? [])];
  const hasSignals = raised.length > 0 || signals?.unknown_sources !== undefined;
  const allClear = hasSignals && items.length === 0 && unknownSources.length === 0;
  return { ...shownAndMore(items, limit), unknownSources, allClear, hasSignals };
}

/** Another name of `manufacturingOverviewAttention`. */
export const buildManufacturingLeaderSignals = manufacturingOverviewAttention;
