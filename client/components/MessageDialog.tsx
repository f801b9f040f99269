import { useEffect } from 'react';
import { Alert } from 'react-native';

export type MessageDialogProps = {
  title: string;
  text: string;
  closeLabel: string;
  /** What can be done about it, beside closing the message. */
  action?: { label: string; onPress: () => void };
  onClose: () => void;
};

/** A message in the system's own dialog, shown as long as this is drawn and not closed. */
export function MessageDialog({ title, text, closeLabel, action, onClose }: MessageDialogProps) {
  // The system takes the message once and keeps it as it was.
  useEffect(() => {
    const act = () => {
      onClose();
      action?.onPress();
    };
    Alert.alert(title, text, [
      { text: closeLabel, style: 'cancel', onPress: onClose },
      ...(action ? [{ text: action.label, onPress: act }] : []),
    ]);
  }, []);
  return null;
}
