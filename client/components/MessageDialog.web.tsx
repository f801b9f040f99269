/*
 * Shows a message in a dialog sheet with a close button and, where there is an action, a second
 * button. The sheet is visible for as long as this is drawn, so the caller's onClose has to stop
 * drawing it.
 */
import { StyleSheet } from 'react-native';
import { space } from '../core/theme';
import { Button } from './Button';
import type { MessageDialogProps } from './MessageDialog';
import { Row } from './Row';
import { Sheet } from './Sheet';
import { Text } from './Text';

/** react-native-web 0.21: its own dialog does nothing. */
export function MessageDialog({ title, text, closeLabel, action, onClose }: MessageDialogProps) {
  // Closing comes first, so it can't undo what the action sets.
  const act = () => {
    onClose();
    action?.onPress();
  };
  return (
    <Sheet kind="dialog" visible title={title} onClose={onClose}>
      <Text isNews>{text}</Text>
      <Row wrap gap={space.s2} style={styles.buttons}>
        <Button half kind={action ? 'soft' : 'filled'} label={closeLabel} onPress={onClose} />
        {action && <Button half kind="filled" label={action.label} onPress={act} />}
      </Row>
    </Sheet>
  );
}

const styles = StyleSheet.create({ buttons: { paddingTop: space.s2 } });
