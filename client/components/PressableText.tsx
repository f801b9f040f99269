import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PressArea } from './PressArea';

export type PressableTextProps = {
  /** The line that tells what a press does. */
  action: ReactNode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Text that answers a press and can be copied all the same. */
export function PressableText({ action, onPress, style, children }: PressableTextProps) {
  return (
    // Holding the text offers to copy it. Unless that has an answer of its own, it counts as a press, too.
    <PressArea onPress={onPress} onLongPress={() => {}} style={style}>
      {children}
      {action}
    </PressArea>
  );
}
