import { useSyncExternalStore } from 'react';

/** One value that never changes in place, for those who want to know when another takes its place. */
export interface Readable<Value> {
  get(): Value;
  /** Returns its release. */
  subscribe(listener: () => void): () => void;
}

export interface Observable<Value> extends Readable<Value> {
  /** Tells every listener, also when the value is the same. */
  set(next: Value): void;
}

export function createObservable<Value>(initial: Value): Observable<Value> {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next) {
      value = next;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const useObservable = <Value>({ get, subscribe }: Readable<Value>): Value =>
  useSyncExternalStore(subscribe, get, get);
