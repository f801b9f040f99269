/** A state that changes by itself. React follows it through `useSyncExternalStore`. */
export interface Snapshots<State> {
  /** A new object after every change; none changes once it was handed out. */
  getSnapshot(): State;
  /** Returns its release. */
  subscribe(listener: () => void): () => void;
}
