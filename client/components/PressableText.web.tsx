import { type MouseEvent, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { PressArea } from './PressArea';
import type { PressableTextProps } from './PressableText';

const DOUBLE_CLICK_MS = 300;

/** Text that answers a click and can be selected all the same, which it can't in a button. */
export function PressableText({ action, onPress, style, children }: PressableTextProps) {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopWaiting = () => clearTimeout(waiting.current);
  useEffect(() => stopWaiting, []);

  // A double click selects a word, and a drag ends in a click, too.
  function onClick({ detail }: MouseEvent) {
    if (detail > 1) return;
    waiting.current = setTimeout(() => {
      if (getSelection()?.isCollapsed !== false) onPress();
    }, DOUBLE_CLICK_MS);
  }

  return (
    <View {...{ onClick, onMouseDown: stopWaiting }} style={[{ cursor: 'pointer' }, style]}>
      {children}
      <PressArea onPress={onPress}>{action}</PressArea>
    </View>
  );
}
