import { type MouseEvent, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { PressArea } from './PressArea';
import type { PressableTextProps } from './PressableText';

const DOUBLE_CLICK_MS = 300;
/** In layout units. A hand moves the mouse by less than this while it clicks, and may mark a letter with it. */
const DRAG = 6;

/** Text that answers a click and can be selected all the same, which it can't in a button. */
export function PressableText({ action, onPress, style, children }: PressableTextProps) {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const down = useRef({ pageX: 0, pageY: 0 });
  const stopWaiting = () => clearTimeout(waiting.current);
  useEffect(() => stopWaiting, []);

  function onMouseDown({ pageX, pageY }: MouseEvent) {
    stopWaiting();
    down.current = { pageX, pageY };
  }

  // A double click selects a word, and a drag ends in a click, too.
  function onClick({ detail, shiftKey, pageX, pageY }: MouseEvent) {
    if (detail > 1) return;
    const isDrag = shiftKey || Math.hypot(pageX - down.current.pageX, pageY - down.current.pageY) >= DRAG;
    waiting.current = setTimeout(() => {
      if (!isDrag || getSelection()?.isCollapsed !== false) onPress();
    }, DOUBLE_CLICK_MS);
  }

  return (
    <View {...{ onClick, onMouseDown }} style={[{ cursor: 'pointer' }, style]}>
      {children}
      <PressArea onPress={onPress}>{action}</PressArea>
    </View>
  );
}
