/*
 * Keeps one state of the audio outputs, fed by snapshots from an adapter and by the user's
 * choices. Snapshots, whether pushed or asked for, pass through `accept`, which drops outdated
 * ones and settles a pending choice. A choice is marked pending at once, then waits in a promise
 * chain for its turn at the adapter; confirmation, loss of the route, failure or timeout ends it.
 */
import { createFields } from '../../core/state/fields';

export interface AudioRouteState {
  /** Empty while routing is not active. */
  readonly available: readonly string[];
  readonly selected: string | null;
  /** Asked for and not yet confirmed by the phone. */
  readonly pending: string | null;
  /** Why the last selection or observation came to nothing. */
  readonly error: 'failed' | 'unavailable' | 'timeout' | null;
}

export interface AudioRouteSnapshot {
  readonly observer: string;
  /**
   * Has to rise with every snapshot, also across generations: an equal or lower one is dropped.
   */
  readonly revision: number;
  readonly generation: number;
  readonly active: boolean;
  readonly available?: readonly string[];
  readonly selected?: string;
  /** What the media client uses by its own choice; stands in for an absent `selected`. */
  readonly sdkSelected?: string;
  readonly error?: unknown;
}

export interface AudioRouteAdapter {
  observe(observer: string, onSnapshot: (snapshot: AudioRouteSnapshot) => void): Promise<AudioRouteSnapshot>;
  refresh(observer: string): Promise<AudioRouteSnapshot>;
  select(route: string): Promise<void>;
  release(observer: string): void;
}

export interface AudioRouteController {
  /** A new object after every change. */
  getSnapshot(): AudioRouteState;
  /** Returns its release. */
  subscribe(listener: () => void): () => void;
  start(): Promise<void>;
  select(route: string): void;
  dispose(): void;
}

/**
 * Keeps the ids of two controllers apart that are made within the same millisecond.
 */
let observers = 0;

/** Follows the phone's audio outputs and carries out the user's choices one at a time, the newest winning. */
export function createAudioRouteController(adapter: AudioRouteAdapter, timeoutMs = 4000): AudioRouteController {
  observers += 1;
  const observer = `route-${Date.now()}-${observers}`;
  const { get, subscribe, change } = createFields<AudioRouteState>({
    available: [],
    selected: null,
    pending: null,
    error: null,
  });
  let revision = -1;
  let generation = -1;
  let disposed = false;
  let newest = 0;
  let steps: Promise<void> = Promise.resolve();
  let timeout: ReturnType<typeof setTimeout> | undefined;

  function giveUp(error: AudioRouteState['error']) {
    clearTimeout(timeout);
    change({ pending: null, error });
  }

  function accept(snapshot: AudioRouteSnapshot) {
    if (disposed || snapshot.observer !== observer) return;
    if (snapshot.revision <= revision || snapshot.generation < generation) return;
    ({ revision, generation } = snapshot);
    // The list of outputs stays as last known; only the selected route and a pending choice are
    // cleared.
    if (snapshot.error) {
      change({ selected: null });
      giveUp('failed');
      return;
    }
    const available = snapshot.active ? (snapshot.available ?? []) : [];
    const selected = (snapshot.active && snapshot.selected) || null;
    const { pending } = get();
    const lost = pending !== null && !available.includes(pending);
    const confirmed = pending !== null && !lost && pending === selected;
    if (lost || confirmed) {
      clearTimeout(timeout);
      change({ available, selected, pending: null, error: lost ? 'unavailable' : null });
    } else {
      change({ available, selected });
    }
  }

  // Asks `isNewest` again after each wait, since a later choice or the disposal may have come in
  // between.
  async function carryOut(route: string, isNewest: () => boolean) {
    if (!isNewest()) return;
    try {
      // The outputs may have changed while the choice was queued. If the route is gone, `accept`
      // has already reported it as unavailable.
      accept(await adapter.refresh(observer));
      if (!isNewest() || !get().available.includes(route)) return;
      await adapter.select(route);
      // Should the phone not have switched yet, the choice stays pending until a later snapshot or
      // the timeout.
      if (isNewest()) accept(await adapter.refresh(observer));
    } catch {
      if (isNewest()) giveUp('failed');
    }
  }

  return {
    getSnapshot: get,
    subscribe,
    async start() {
      try {
        accept(await adapter.observe(observer, accept));
      } catch {
        if (!disposed) giveUp('failed');
      }
    },
    select(route) {
      if (disposed) return;
      // Counts before the route is checked, so even an unavailable choice cancels the one before
      // it.
      newest += 1;
      const selection = newest;
      const isNewest = () => !disposed && selection === newest;
      clearTimeout(timeout);
      if (!get().available.includes(route)) {
        giveUp('unavailable');
        return;
      }
      change({ pending: route, error: null });
      // Starts with the call, so time spent waiting behind an earlier step counts too.
      timeout = setTimeout(() => {
        if (isNewest() && get().pending !== null) giveUp('timeout');
      }, timeoutMs);
      steps = steps.then(() => carryOut(route, isNewest));
    },
    dispose() {
      if (disposed) return;
      disposed = true;
      clearTimeout(timeout);
      adapter.release(observer);
    },
  };
}
