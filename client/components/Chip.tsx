import { Pressable, StyleSheet } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { focusRing } from './focus-ring';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { useReading } from './reading';
import { Text } from './Text';

type ChipProps = { label: string; chosen: boolean; icon?: IconName; onPress: () => void };

/** One of several choices in a row, of which one is taken. */
export function Chip({ label, chosen, icon, onPress }: ChipProps) {
  const look = useLook();
  const { isRtl } = useReading();
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        focusRing(look.accent),
        {
          flexDirection: isRtl ? 'row-reverse' : 'row',
          backgroundColor: chosen ? look.well : look.surface,
          borderColor: chosen ? look.accent : look.line,
        },
        pressed && { opacity: look.pressedOpacity },
      ]}
    >
      {icon && <Icon name={icon} size={16} color={look.accent} />}
      <Text type="action" color={chosen ? look.accent : look.ink} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    gap: space.s2,
    minHeight: hit.bar,
    maxWidth: '100%',
    paddingHorizontal: space.s4,
    paddingVertical: space.s1,
    borderWidth: 1,
    borderRadius: radius.avatar,
  },
  label: { flexShrink: 1 },
});
