import type { ReactNode } from 'react';
import { Keyboard, Platform, type StyleProp, TextInput, type ViewStyle } from 'react-native';
import { PressArea } from './PressArea';

export type PressableTextProps = {
  /** The line that tells what a press does. */
  action: ReactNode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Once it has told of a press, Android gives a text that can be copied the focus. The keyboard stays, and types nothing.
 * `focus()` does nothing until React Native has heard that the field has lost it.
 */
function giveFocusBack(): void {
  const field = TextInput.State.currentlyFocusedInput();
  if (Platform.OS === 'android' && field && Keyboard.isVisible()) setTimeout(() => field.focus(), 100);
}

/** Text that answers a press and can be copied all the same. */
export function PressableText({ action, onPress, style, children }: PressableTextProps) {
  const press = () => {
    giveFocusBack();
    onPress();
  };
  return (
    // Holding the text offers to copy it. Unless that has an answer of its own, it counts as a press, too.
    <PressArea onPress={press} onLongPress={() => {}} style={style}>
      {children}
      {action}
    </PressArea>
  );
}
