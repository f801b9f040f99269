const DOUBLE_PRESS_MS = 400;

/** Touches carry their time in the native event, clicks and keys in `timeStamp`. */
interface Press {
  readonly timeStamp: number;
  readonly nativeEvent?: { readonly timestamp?: number };
}

let last = Number.NEGATIVE_INFINITY;

/** Goes by the events' own times: what the first press sets off may hold up the second. */
export function isSecondPress({ timeStamp, nativeEvent }: Press): boolean {
  const time = nativeEvent?.timestamp ?? timeStamp;
  const sinceLast = Math.abs(time - last);
  last = time;
  return sinceLast < DOUBLE_PRESS_MS;
}
