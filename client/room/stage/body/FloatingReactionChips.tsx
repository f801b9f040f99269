/*
 * Lays small chips for the current reactions in a column over the upper left corner of the view
 * around it, each with an emoji and, where known, who sent it. The list is read from an
 * observable, so a change draws the column anew without the parent taking part. The column lets
 * touches through to what lies below.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeIn } from '../../../components/FadeIn';
import { Text } from '../../../components/Text';
import { useObservable } from '../../../core/state/observable';
import { radius, scrim, space } from '../../../core/theme';
import type { FloatingReaction, FloatingReactions } from '../logic/floating-reactions';

export function FloatingReactionChips({ reactions }: { reactions: FloatingReactions }) {
  const shown = useObservable(reactions.shown);
  return (
    <View pointerEvents="none" style={styles.chips}>
      {shown.map((reaction) => (
        <Chip key={reaction.id} {...reaction} />
      ))}
    </View>
  );
}

/**
 * The spread hands over each field as a property of its own, and memo compares these one by one.
 * So a new list, or a new object with the same fields, doesn't draw a chip again, and the key by
 * id keeps it mounted when its neighbours go.
 */
const Chip = memo(function Chip({ emoji, from }: FloatingReaction) {
  return (
    <FadeIn from="below" style={styles.chip}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {emoji}
      </Text>
      {from !== undefined && (
        <Text type="sectionTitle" ownDirection numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.name}>
          {from}
        </Text>
      )}
    </FadeIn>
  );
});

const styles = StyleSheet.create({
  chips: { position: 'absolute', top: space.s2, left: space.s2, alignItems: 'flex-start', gap: 2 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 28,
    paddingHorizontal: space.s2,
    borderRadius: radius.avatar,
    backgroundColor: scrim(0.68),
  },
  emoji: { fontSize: 20, lineHeight: 26 },
  name: { maxWidth: 110 },
});
