import { StyleSheet, View } from 'react-native';
import { space } from '../core/theme';
import { Button, type ButtonProps } from './Button';
import { unmarkable } from './PressArea';
import { fillsRow } from './Row';
import { Text } from './Text';

type CopyButtonProps = Pick<ButtonProps, 'label' | 'disabled' | 'onPress'> & {
  /** Stands in place of the label while `copied`. */
  copiedLabel: string;
  copied: boolean;
};

/**
 * Shares a wrapping row, one that stretches its buttons, with another one. It always takes the room of its longer label:
 * else the row might break anew after a press, and a second one would meet what has moved there.
 */
export function CopyButton({ label, copiedLabel, copied, ...rest }: CopyButtonProps) {
  return (
    <View style={styles.half}>
      <Button {...rest} half icon={copied ? 'check' : 'copy'} label={copied ? copiedLabel : label} />
      <Text type="action" aria-hidden numberOfLines={1} style={[unmarkable, styles.unseen]}>
        {copied ? label : copiedLabel}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  half: { ...fillsRow, minWidth: '45%' },
  // As wide as on the button, with the icon beside it.
  unseen: { alignSelf: 'center', height: 0, opacity: 0, paddingHorizontal: space.s1 + 1 + (20 + space.s2) / 2 },
});
