/*
 * Draws a row of equally wide tabs and reports the pressed one. It keeps no choice itself: the
 * parent passes `chosen` and has to change it in answer to `onChoose`, or the highlight stays
 * where it was.
 */
import { StyleSheet } from 'react-native';
import { useLook } from '../../components/look';
import { PressArea } from '../../components/PressArea';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { hit, radius, space } from '../../core/theme';

/**
 * The type parameter ties the values, the choice and the callback together. With 'upcoming' and
 * 'past' the schedule can pass its state setter directly, and a misspelt value doesn't compile.
 */
type SegmentBarProps<Segment extends string> = {
  segments: readonly { value: Segment; label: string }[];
  chosen: Segment;
  /**
   * Also called for the tab that is chosen already, so it must bear being given the same value
   * again.
   */
  onChoose: (segment: Segment) => void;
};

/** Tabs inside a page: one list at a time. */
export function SegmentBar<Segment extends string>({ segments, chosen, onChoose }: SegmentBarProps<Segment>) {
  const look = useLook();
  return (
    <Row
      role="tablist"
      align="stretch"
      style={[styles.bar, { backgroundColor: look.surface, borderColor: look.surfaceLine }]}
    >
      {segments.map(({ value, label }) => (
        <PressArea
          key={value}
          role="tab"
          aria-selected={value === chosen}
          onPress={() => onChoose(value)}
          style={[styles.segment, value === chosen && { backgroundColor: look.chosen.fill }]}
        >
          {/* Larger ones would break the longest words on a small phone. */}
          <Text type="action" color={value === chosen ? look.accent : look.mut} centred maxFontSizeMultiplier={1.25}>
            {label}
          </Text>
        </PressArea>
      ))}
    </Row>
  );
}

/**
 * A tab's radius is the bar's less the padding between them, so that its corners follow those of
 * the bar.
 */
const styles = StyleSheet.create({
  bar: { minHeight: hit.bar + space.s1, padding: space.s1, borderWidth: 1, borderRadius: radius.tap },
  segment: { flex: 1, justifyContent: 'center', padding: space.s1, borderRadius: radius.tap - space.s1 },
});
