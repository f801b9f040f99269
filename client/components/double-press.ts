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
    readonly pointerType?: string;
  };
}

/** Quick presses with a rule of their own: "each" is meant, and among "rows" that move up only one further up. */
export type QuickPresses = 'each' | 'rows';

let last = { time: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0, on: undefined as QuickPresses | undefined };

/**
 * Whether a press only doubles the one before it: it comes at once, and at the same place. Goes by the events' own times:
 * what the first press sets off may hold up the second.
 */
export function isSecondPress({ timeStamp, nativeEvent = {} }: Press, on?: QuickPresses): boolean {
  const { timestamp: time = timeStamp, pageX = Number.NaN, pageY = Number.NaN, detail, pointerType } = nativeEvent;

  function isSameAim(): boolean {
    if (on === 'each' && last.on === 'each') return false;
    // Nobody can have seen yet who has come to lie there or further down.
    if (on === 'rows' && last.on === 'rows') return pageY > last.pageY - FINGER_WIDTH;
    // The browser begins to count anew when a mouse has moved, if only to the next button.
    const isFirstClick = pointerType === 'mouse' && detail === 1;
    return !isFirstClick && Math.hypot(pageX - last.pageX, pageY - last.pageY) < FINGER_WIDTH;
  }

  const isSecond = detail !== 0 && Math.abs(time - last.time) < DOUBLE_PRESS_MS && isSameAim();
  // A second press begins no new pause, or whoever presses on and on would get no further than the first.
  if (!isSecond) last = { time, pageX, pageY, on };
  return isSecond;
}

/** For `onMouseDown` in browsers: the second half would give the focus to what it meets, and the next key would press that. */
export function keepFocus(click: { readonly detail: number; preventDefault(): void }): void {
  if (click.detail > 1) click.preventDefault();
}
