import { createObservable } from '../../core/state/observable';

/** The ids of the sessions that are joining their room or changing their reminder. Each does one thing at a time. */
export function createBusySessions() {
  const { get, set, subscribe } = createObservable<readonly string[]>([]);
  return {
    get,
    subscribe,
    /** Does nothing while the session is busy: a second tap comes before the button is drawn as disabled. */
    async run(sessionId: string, action: () => Promise<void>): Promise<void> {
      if (get().includes(sessionId)) return;
      set([...get(), sessionId]);
      try {
        await action();
      } finally {
        set(get().filter((id) => id !== sessionId));
      }
    },
  };
}
