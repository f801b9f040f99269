/*
 * Draws a pressable pill of fixed height with an icon, a text or both, and if wanted a dot at its
 * corner. Without text it is a circle, as minWidth and height are the same size; text makes it
 * grow sideways. Colours and state come from the caller, whose style is applied last and so can
 * override the button's own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../../../components/Icon';
import { PressArea, type PressAreaProps } from '../../../components/PressArea';
import { Row } from '../../../components/Row';
import { useReading } from '../../../components/reading';
import { Text } from '../../../components/Text';
import { radius, space, studio } from '../../../core/theme';

type ControlButtonProps = Pick<PressAreaProps, 'accessibilityHint' | 'aria-expanded' | 'quickPresses'> & {
  icon?: IconName;
  /** For screen readers. */
  label: string;
  /**
   * Leaving it out also drops the padding and makes the icon 24 instead of 20 points. Screen
   * readers get label in either case.
   */
  text?: string;
  fill: string;
  /**
   * Colour of the edge. The edge is 1 point wide even when transparent, so showing it doesn't
   * shift the content.
   */
  line?: string;
  /** Colour of a dot that calls for attention. */
  dot?: string;
  size?: number;
  /** Between the icon and the text. */
  gap?: number;
  /** Before and after the two. */
  padding?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A round button of the room: one that stays in its place, whatever it shows. */
export function ControlButton({
  icon,
  label,
  text,
  fill,
  line = 'transparent',
  dot,
  size = 48,
  gap = space.s2,
  padding = space.s3 - 1,
  onPress,
  style,
  ...rest
}: ControlButtonProps) {
  // The dot is placed absolutely by left or right, so its side has to be chosen by hand: the upper
  // corner at which reading ends.
  const { isRtl } = useReading();
  return (
    <PressArea
      {...rest}
      aria-label={label}
      onPress={onPress}
      style={[styles.button, { minWidth: size, height: size, backgroundColor: fill, borderColor: line }, style]}
    >
      <Row gap={gap} justify="center" style={text !== undefined && [styles.words, { paddingHorizontal: padding }]}>
        {icon && <Icon name={icon} size={text === undefined ? 24 : 20} />}
        {text !== undefined && (
          <Text type="action" numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.text}>
            {text}
          </Text>
        )}
      </Row>
      {dot && <View style={[styles.dot, { backgroundColor: dot }, isRtl ? styles.atLeft : styles.atRight]} />}
    </PressArea>
  );
}

/**
 * The limit on words and the shrinking text work together: in a button that can't grow further,
 * the text is cut at the end instead of running over the edge. The dot's border has the colour of
 * the canvas, which sets it off from the fill.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: radius.avatar },
  words: { maxWidth: '100%' },
  text: { flexShrink: 1 },
  dot: {
    position: 'absolute',
    top: 0,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: studio.canvas,
  },
  atLeft: { left: 0 },
  atRight: { right: 0 },
});
