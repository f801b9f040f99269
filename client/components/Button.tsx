import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { Icon, type IconName } from './Icon';
import { type ButtonKind, useLook } from './look';
import { PressArea, type PressAreaProps } from './PressArea';
import { useReading } from './reading';
import { Text } from './Text';

const heights = { small: hit.bar, medium: hit.bar + space.s1, large: 52 };

export type ButtonProps = {
  label: string;
  onPress?: PressAreaProps['onPress'];
  /** "filled" is the one thing to do here, "onFilled" on a ground of that colour, "outlined" the runner-up, "soft" the rest. */
  kind?: ButtonKind;
  icon?: IconName;
  size?: keyof typeof heights;
  /** Shares a wrapping row with another button; long labels put them one below the other. */
  half?: boolean;
  /** Shows a spinner in place of the icon and takes no press. */
  busy?: boolean;
  disabled?: boolean;
  quickPresses?: PressAreaProps['quickPresses'];
  /** For screen readers, where the label alone doesn't say it all. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
};

export function Button({
  label,
  onPress,
  kind = 'soft',
  icon,
  size = 'medium',
  half = false,
  busy = false,
  disabled = false,
  quickPresses,
  accessibilityLabel,
  style,
}: ButtonProps) {
  const look = useLook();
  const { isRtl } = useReading();
  const { fill, ink, line } = look.buttons[kind];
  const padding = half ? space.s1 : look.isRoom && size !== 'small' ? space.s4 : space.s3;
  return (
    <PressArea
      aria-label={accessibilityLabel ?? label}
      busy={busy}
      disabled={disabled}
      quickPresses={quickPresses}
      onPress={onPress}
      style={[
        styles.button,
        {
          flexDirection: isRtl ? 'row-reverse' : 'row',
          minHeight: kind === 'text' ? heights.small : heights[size],
          paddingHorizontal: kind === 'text' ? 0 : padding,
          backgroundColor: fill,
          borderColor: line ?? 'transparent',
          borderWidth: kind === 'text' ? 0 : kind === 'outlined' ? 1.5 : 1,
        },
        half && styles.half,
        style,
      ]}
    >
      {busy ? <ActivityIndicator aria-hidden size={20} color={ink} /> : icon && <Icon name={icon} color={ink} />}
      <Text
        type="action"
        color={ink}
        centred={!icon && !busy}
        maxFontSizeMultiplier={look.isRoom ? 1.3 : undefined}
        style={styles.label}
      >
        {label}
      </Text>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s2,
    paddingVertical: space.s1,
    borderRadius: radius.tap,
    maxWidth: '100%',
  },
  half: { flexGrow: 1, flexShrink: 1, minWidth: '45%' },
  label: { flexShrink: 1 },
});
