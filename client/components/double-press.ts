import { DOUBLE_PRESS_MS } from '../platform/double-press-time';

/** In layout units. */
const FINGER_WIDTH = 44;
/** A hand moves the mouse by less than this within a double click, in layout units. */
const SHAKE = 10;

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

/** When and where, by the events' own times: what the first press sets off may hold up the second. */
function placeOf({ timeStamp, nativeEvent = {} }: Press) {
  const { timestamp: time = timeStamp, pageX = Number.NaN, pageY = Number.NaN } = nativeEvent;
  return { time, pageX, pageY };
}

/** Whether a press only doubles the last one that counted: it comes at once, and at the same place. */
function isSecond(press: Press, isMouse: boolean, on?: QuickPresses): boolean {
  const { time, pageX, pageY } = placeOf(press);
  const clicks = press.nativeEvent?.detail;
  if (clicks === 0 || Math.abs(time - last.time) >= DOUBLE_PRESS_MS) return false;
  if (on === 'each' && last.on === 'each') return false;
  // Nobody can have seen yet who has come to lie there or further down.
  if (on === 'rows' && last.on === 'rows') return pageY > last.pageY - FINGER_WIDTH;
  const distance = Math.hypot(pageX - last.pageX, pageY - last.pageY);
  // The browser begins to count anew when a mouse has moved, be it in a hand that shakes or to the next button. Programs
  // that press for somebody don't move it at all, and mean each click.
  if (isMouse && clicks === 1) return distance > 0 && distance < SHAKE;
  return distance < FINGER_WIDTH;
}

/** Takes a press and tells whether it counts. */
export function takePress(press: Press, on?: QuickPresses): boolean {
  // Begins no new pause, or whoever presses on and on would get no further than the first.
  if (isSecond(press, press.nativeEvent?.pointerType === 'mouse', on)) return false;
  last = { ...placeOf(press), on };
  return true;
}

/**
 * For `onMouseDown` in browsers: the second half of a double click would take the focus to what it meets, and the next key
 * would press that, or be lost to the field that the first half has opened.
 */
export function keepFocus(press: Press & { preventDefault(): void }): void {
  if (isSecond(press, true)) press.preventDefault();
}
