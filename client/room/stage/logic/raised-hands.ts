import { createObservable, type Readable } from '../../../core/state/observable';

export interface RaisedHands extends Readable<ReadonlySet<string>> {
  change(sid: string, up: boolean): void;
  stop(): void;
}

// In a full room hands change all the time, and each time the whole stage is drawn.
const DRAWING_PAUSE_MS = 500;

/**
 * Whose hand is up, by the `sid` of the session in which it was raised: whoever comes back on another device has nothing
 * to take back. `get` knows of each change at once, subscribers hear of the newest after a pause.
 */
export function createRaisedHands(): RaisedHands {
  let raised: ReadonlySet<string> = new Set();
  const told = createObservable(raised);
  let pause: ReturnType<typeof setTimeout> | undefined;

  function tell() {
    pause = undefined;
    if (told.get() === raised) return;
    pause = setTimeout(tell, DRAWING_PAUSE_MS);
    told.set(raised);
  }

  return {
    get: () => raised,
    subscribe: told.subscribe,
    change(sid, up) {
      if (raised.has(sid) === up) return;
      const next = new Set(raised);
      if (up) next.add(sid);
      else next.delete(sid);
      raised = next;
      if (pause === undefined) tell();
    },
    stop() {
      clearTimeout(pause);
      pause = undefined;
    },
  };
}
