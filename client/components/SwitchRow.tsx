/*
 * Draws a setting as one pressable row with words and a switch at its end. The row alone answers
 * presses and speaks to screen readers; the switch just shows the value. It holds no state: a
 * press sends the opposite value to onChange, and the switch follows when the caller passes that
 * back.
 */
import { Platform, type StyleProp, StyleSheet, Switch, View, type ViewStyle } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { PressArea } from './PressArea';
import { useReading } from './reading';
import { Text } from './Text';

const KNOB = '#FFFFFF';

type SwitchRowProps = {
  label: string;
  /** What it turns on, for screen readers, where the label changes with its position: they read that out themselves. */
  name?: string;
  /**
   * Drawn under the label and also given to screen readers as the row's hint.
   */
  hint?: string;
  icon?: IconName;
  value: boolean;
  onChange: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** A setting that is on or off; the whole row takes the press. */
export function SwitchRow({ label, name = label, hint, icon, value, onChange, style }: SwitchRowProps) {
  const look = useLook();
  const { isRtl } = useReading();
  // On lies at the end in reading direction: with value true the knob is at the right for
  // left-to-right and at the left for right-to-left. Off is the reverse.
  const knobAtRight = value !== isRtl;
  // In a browser or in the room the track and knob below are drawn instead.
  const usesSystemSwitch = Platform.OS !== 'web' && !look.isRoom;
  // The system's switch takes no touches and is hidden from screen readers, so the press reaches
  // the row and one switch is read out, not two.
  return (
    <PressArea
      role="switch"
      aria-checked={value}
      aria-label={name}
      accessibilityHint={hint}
      onPress={() => onChange(!value)}
      style={[
        styles.row,
        { flexDirection: isRtl ? 'row-reverse' : 'row', minHeight: look.isRoom ? 64 : hit.bar + space.s1 },
        style,
      ]}
    >
      {icon && <Icon name={icon} />}
      <View style={styles.words}>
        <Text type={!look.isRoom ? 'body' : icon ? 'listName' : 'cardTitle'}>{label}</Text>
        {hint && (
          <Text type="preview" color={look.mut}>
            {hint}
          </Text>
        )}
      </View>
      {usesSystemSwitch ? (
        <View aria-hidden pointerEvents="none">
          <Switch value={value} trackColor={{ true: look.switchOn, false: look.switchOff }} thumbColor={KNOB} />
        </View>
      ) : (
        <View
          style={[
            styles.track,
            {
              alignItems: knobAtRight ? 'flex-end' : 'flex-start',
              backgroundColor: value ? look.switchOn : look.switchOff,
              borderColor: look.isRoom && value ? look.accent : 'transparent',
            },
          ]}
        >
          <View style={styles.knob} />
        </View>
      )}
    </PressArea>
  );
}

/**
 * Border and padding take 4 from each side of the track. That leaves 24 of its height, just the
 * knob's, and 44 of its width, so the knob travels 20. Change these sizes together.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: space.s3, borderRadius: radius.tap },
  words: { flex: 1 },
  track: { width: 52, height: 32, padding: 3, borderWidth: 1, borderRadius: radius.avatar, justifyContent: 'center' },
  // Contrast themes draw the border.
  knob: { width: 24, height: 24, borderWidth: 1, borderColor: 'transparent', borderRadius: 12, backgroundColor: KNOB },
});
