const DOUBLE_PRESS_MS = 400;
/** In layout units. */
const FINGER_WIDTH = 44;

/** Touches carry their time in the native event, clicks and keys in `timeStamp`. */
interface Press {
  readonly timeStamp: number;
  readonly nativeEvent?: {
    readonly timestamp?: number;
    readonly pageX?: number;
    readonly pageY?: number;
    /** The browser's count of clicks, 0 for a key: that has no place. */
    readonly detail?: number;
  };
}

let last = { time: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0 };

/**
 * Whether a press only doubles the one before it: it comes at once, and at the same place. In a list whose rows move up
 * when one goes, it may also be further down: nobody can have seen yet who lies there now. Goes by the events' own times:
 * what the first press sets off may hold up the second.
 */
export function isSecondPress({ timeStamp, nativeEvent = {} }: Press, { rowsMoveUp = false } = {}): boolean {
  const { timestamp: time = timeStamp, pageX = Number.NaN, pageY = Number.NaN, detail } = nativeEvent;
  const isSamePlace = Math.hypot(pageX - last.pageX, pageY - last.pageY) < FINGER_WIDTH;
  const isSecond =
    detail !== 0 && Math.abs(time - last.time) < DOUBLE_PRESS_MS && (isSamePlace || (rowsMoveUp && pageY > last.pageY));
  // A second press begins no new pause, or whoever presses on and on would get no further than the first.
  if (!isSecond) last = { time, pageX, pageY };
  return isSecond;
}
