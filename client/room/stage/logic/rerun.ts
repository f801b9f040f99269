export interface Rerun<Inputs extends readonly unknown[]> {
  /** Starts anew if one of the inputs differs from the last ones. */
  follow(...inputs: Inputs): void;
  end(): void;
}

/** Runs something for as long as its inputs stay the same. `start` returns what ends it. */
export function createRerun<Inputs extends readonly unknown[]>(
  start: (...inputs: Inputs) => (() => void) | undefined,
): Rerun<Inputs> {
  let known: Inputs | undefined;
  let stop: (() => void) | undefined;
  return {
    follow(...inputs) {
      if (known?.every((value, index) => Object.is(value, inputs[index]))) return;
      stop?.();
      known = inputs;
      stop = start(...inputs);
    },
    end() {
      stop?.();
      stop = undefined;
      known = undefined;
    },
  };
}
