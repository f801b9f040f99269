/*
 * Draws a pill that acts as one radio button of a group. It keeps no state: the parent passes
 * `chosen` and changes it in answer to `onPress`, so that one chip at a time is marked is the
 * parent's duty.
 */
import { StyleSheet } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { PressArea } from './PressArea';
import { useReading } from './reading';
import { Text } from './Text';

type ChipProps = {
  label: string;
  chosen: boolean;
  /**
   * Shown in the accent colour whether or not the chip is chosen. Its meaning reaches screen
   * readers only through `iconLabel`: "Arabic" with "translated" is read as "Arabic, translated".
   */
  icon?: IconName;
  /** What the icon says, for screen readers. */
  iconLabel?: string;
  onPress: () => void;
};

/** One of several choices in a row, of which one is taken. */
export function Chip({ label, chosen, icon, iconLabel, onPress }: ChipProps) {
  const look = useLook();
  const { isRtl } = useReading();
  // Choosing changes colours only. The border keeps its width, so neighbours in the row don't
  // shift.
  return (
    <PressArea
      role="radio"
      aria-checked={chosen}
      aria-label={iconLabel ? `${label}, ${iconLabel}` : label}
      onPress={onPress}
      style={[
        styles.chip,
        {
          flexDirection: isRtl ? 'row-reverse' : 'row',
          backgroundColor: chosen ? look.well : look.surface,
          borderColor: chosen ? look.accent : look.line,
        },
      ]}
    >
      {icon && <Icon name={icon} size={16} color={look.accent} />}
      <Text type="action" color={chosen ? look.accent : look.ink} style={styles.label}>
        {label}
      </Text>
    </PressArea>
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
  label: { flexShrink: 1, minWidth: 0 },
});
