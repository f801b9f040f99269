/*
 * Wraps a single icon in a round press area. As nothing visible names the button, `label` is
 * required and becomes its accessible name.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { PressArea, type PressAreaProps } from './PressArea';

type IconButtonProps = {
  icon: IconName;
  /** What it does, for screen readers. */
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  quickPresses?: PressAreaProps['quickPresses'];
  /**
   * The diameter of the button, not of the icon. A larger button needs a larger `iconSize` too,
   * since neither follows the other.
   */
  size?: number;
  iconSize?: number;
  /**
   * Left out, it is passed on as undefined and Icon falls back to the look's ink.
   */
  color?: string;
  /** "transparent" leaves only the icon. */
  fill?: string;
  /**
   * Applied last, so it can override even the size and the fill.
   */
  style?: StyleProp<ViewStyle>;
};

/** A round button that shows only an icon. */
export function IconButton({
  icon,
  label,
  onPress,
  disabled,
  quickPresses,
  size = hit.bar + space.s1,
  iconSize = 20,
  color,
  fill,
  style,
}: IconButtonProps) {
  const look = useLook();
  return (
    <PressArea
      aria-label={label}
      onPress={onPress}
      disabled={disabled}
      quickPresses={quickPresses}
      style={[styles.button, { width: size, height: size, backgroundColor: fill ?? look.well }, style]}
    >
      <Icon name={icon} size={iconSize} color={color} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.avatar, flexShrink: 0 },
});
