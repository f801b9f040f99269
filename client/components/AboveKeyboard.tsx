import { useSyncExternalStore } from 'react';
import { Keyboard, KeyboardAvoidingView, type KeyboardAvoidingViewProps, Platform } from 'react-native';

function followKeyboard(onChange: () => void): () => void {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => {
    for (const listener of listeners) listener.remove();
  };
}

/** A view whose padding below keeps its content clear of the keyboard. */
export function AboveKeyboard(props: KeyboardAvoidingViewProps) {
  const keyboardShows = useSyncExternalStore(followKeyboard, () => Keyboard.isVisible());
  // react-native 0.85: on Android it takes a keyboard that has gone for one as high as the system's two bars.
  return <KeyboardAvoidingView behavior="padding" enabled={keyboardShows || Platform.OS !== 'android'} {...props} />;
}
