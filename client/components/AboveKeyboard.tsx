import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';

/** A view whose padding below keeps its content clear of the keyboard. */
export const AboveKeyboard = (props: KeyboardAvoidingViewProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);
