/*
 * Keeps a short list of emojis for the screen, where each one leaves when its time is up or when
 * newer ones push it out.
 */
import { createObservable, type Readable } from '../../../core/state/observable';

/** An emoji that lies over the picture for a moment. */
export interface FloatingReaction {
  readonly id: string;
  readonly emoji: string;
  /** Whose it is, when that has a name. */
  readonly from?: string;
}

export interface FloatingReactions {
  readonly shown: Readable<readonly FloatingReaction[]>;
  add(emoji: string, from?: string): void;
  clear(): void;
}

const SHOWN_AT_ONCE = 6;
const SHOWN_MS = 3600;

export function createFloatingReactions(): FloatingReactions {
  const shown = createObservable<readonly FloatingReaction[]>([]);
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let count = 0;
  return {
    shown,
    add(emoji, from) {
      count += 1;
      const reaction = { id: `rx-${count}`, emoji, from };
      // With six shown, a seventh drops the oldest, whose timer still runs.
      shown.set([...shown.get(), reaction].slice(-SHOWN_AT_ONCE));
      const timer = setTimeout(() => {
        timers.delete(timer);
        // A reaction that was pushed out earlier is no longer found, so subscribers aren't told of
        // a list that hasn't changed.
        if (shown.get().includes(reaction)) shown.set(shown.get().filter((other) => other !== reaction));
      }, SHOWN_MS);
      timers.add(timer);
    },
    clear() {
      for (const timer of timers) clearTimeout(timer);
      timers.clear();
      shown.set([]);
    },
  };
}
