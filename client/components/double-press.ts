import { DOUBLE_PRESS_MS } from '../platform/double-press-time';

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
    readonly pointerType?: string;
  };
}

/** Which of several quick presses count, where it isn't only the first. */
export type QuickPresses = 'each' | 'rows';

let last = { time: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0, on: undefined as QuickPresses | undefined };

/**
 * Takes a press and tells whether it counts, or only doubles the one before it: that comes at once, and at the same place.
 * Goes by the events' own times: what the first press sets off may hold up the second.
 */
export function takePress({ timeStamp, nativeEvent = {} }: Press, on?: QuickPresses): boolean {
  const { timestamp: time = timeStamp, pageX = Number.NaN, pageY = Number.NaN, detail, pointerType } = nativeEvent;

  function isSameAim(): boolean {
    if (on === 'each' && last.on === 'each') return false;
    // Nobody can have seen yet who has come to lie there or further down.
    if (on === 'rows' && last.on === 'rows') return pageY > last.pageY - FINGER_WIDTH;
    // The browser begins to count anew when a mouse has moved, if only to the next button.
    const isFirstClick = pointerType === 'mouse' && detail === 1;
    return !isFirstClick && Math.hypot(pageX - last.pageX, pageY - last.pageY) < FINGER_WIDTH;
  }

  // Begins no new pause, or whoever presses on and on would get no further than the first.
  if (detail !== 0 && Math.abs(time - last.time) < DOUBLE_PRESS_MS && isSameAim()) return false;
  last = { time, pageX, pageY, on };
  return true;
}

/** For `onMouseDown` in browsers: the second half would give the focus to what it meets, and the next key would press that. */
export function keepFocus(click: { readonly detail: number; preventDefault(): void }): void {
  if (click.detail > 1) click.preventDefault();
}
