import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { PressArea } from './PressArea';

type IconButtonProps = {
  icon: IconName;
  /** What it does, for screen readers. */
  label: string;
  accessibilityHint?: string;
  onPress?: () => void;
  size?: number;
  iconSize?: number;
  color?: string;
  /** "transparent" leaves only the icon. */
  fill?: string;
  busy?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A round button that shows only an icon. */
export function IconButton({
  icon,
  label,
  accessibilityHint,
  onPress,
  size = hit.bar + space.s1,
  iconSize = 20,
  color,
  fill,
  busy = false,
  disabled = false,
  style,
}: IconButtonProps) {
  const look = useLook();
  return (
    <PressArea
      aria-label={label}
      accessibilityHint={accessibilityHint}
      busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, { width: size, height: size, backgroundColor: fill ?? look.well }, style]}
    >
      {busy ? (
        <ActivityIndicator aria-hidden size={iconSize} color={color ?? look.ink} />
      ) : (
        <Icon name={icon} size={iconSize} color={color} />
      )}
    </PressArea>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.avatar, flexShrink: 0 },
});
