import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '../../../components/Icon';
import { useLook } from '../../../components/look';
import { PressArea } from '../../../components/PressArea';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { radius, space, studio } from '../../../core/theme';
import { useNarrow } from '../use-narrow';

type OptionButtonProps = {
  label: string;
  icon?: IconName;
  chosen: boolean;
  /** A tab changes what lies below it, a preset is a value. */
  kind: 'tab' | 'preset';
  onPress: () => void;
};

/** One of a few choices that share a row in equal widths. */
export function OptionButton({ label, icon, chosen, kind, onPress }: OptionButtonProps) {
  const look = useLook();
  const isNarrow = useNarrow();
  const isTab = kind === 'tab';
  const fills = isTab ? [look.chosen.fill, 'transparent'] : [studio.brandFill, studio.stage];
  return (
    <PressArea
      role={isTab ? 'tab' : 'radio'}
      aria-selected={isTab ? chosen : undefined}
      aria-checked={isTab ? undefined : chosen}
      aria-label={label}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: fills[chosen ? 0 : 1], borderColor: chosen ? studio.accentText : studio.border },
      ]}
    >
      <Row gap={space.s1} justify="center">
        {icon && <Icon name={icon} color={chosen ? studio.accentText : look.mut} />}
        <Text
          type={isTab ? 'sectionTitle' : 'action'}
          color={chosen || !isTab ? look.ink : look.mut}
          centred
          numberOfLines={1}
          // Five presets share the row of the smallest phones, and "100%" must not lose its end.
          maxFontSizeMultiplier={!isTab && isNarrow ? 1.1 : 1.3}
          style={styles.label}
        >
          {label}
        </Text>
      </Row>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: space.s1 / 2,
    borderWidth: 1,
    borderRadius: radius.tap,
  },
  label: { flexShrink: 1 },
});
