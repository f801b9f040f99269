/*
 * Lays a dark pill with a name, and signs before it for a shared screen, a raised hand and a muted
 * microphone, over the lower left corner of a picture. It is placed absolutely, so the parent has
 * to be the picture's own box. The name alone shrinks and is cut to one line, while the signs keep
 * their place.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { radius, scrim, space } from '../../../core/theme';
import { signs } from '../signs';

type NameBadgeProps = {
  name: string;
  small?: boolean;
  handRaised?: boolean;
  micMuted?: boolean;
  sharesScreen?: boolean;
  /**
   * A share of the parent's width, or points. Callers pass undefined when nothing covers the
   * picture, which brings in the default of 88%.
   */
  maxWidth?: DimensionValue;
};

/** Whose picture it is. Stands at the lower left in every language, like the picture. */
export function NameBadge({ name, small, handRaised, micMuted, sharesScreen, maxWidth = '88%' }: NameBadgeProps) {
  // Without a colour, as for the shared screen, the choice is left to Icon.
  const sign = (icon: IconName, color?: string) => <Icon name={icon} size={small ? 16 : 20} color={color} />;
  return (
    <View pointerEvents="none" style={[styles.badge, small && styles.small, { maxWidth }]}>
      {sharesScreen && sign('camera')}
      {handRaised && sign('hand', signs.hand)}
      {micMuted && sign('micOff', signs.muted)}
      <Text
        type={small ? 'fieldLabel' : 'sectionTitle'}
        ownDirection
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
        style={styles.name}
      >
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: space.s2,
    bottom: space.s2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s1,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: radius.avatar,
    backgroundColor: scrim(0.68),
  },
  small: { left: 6, bottom: 6, paddingVertical: 2, paddingHorizontal: space.s2 },
  name: { flexShrink: 1 },
});
