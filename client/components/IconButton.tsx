import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { focusRing } from './focus-ring';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';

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
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint={accessibilityHint}
      aria-busy={busy}
      aria-disabled={busy || disabled}
      disabled={busy || disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        focusRing(look.accent),
        { width: size, height: size, backgroundColor: fill ?? look.well },
        pressed && { opacity: look.pressedOpacity },
        (busy || disabled) && { opacity: look.disabledOpacity },
        style,
      ]}
    >
      {busy ? (
        <ActivityIndicator size={iconSize} color={color ?? look.ink} />
      ) : (
        <Icon name={icon} size={iconSize} color={color} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.avatar, flexShrink: 0 },
});
