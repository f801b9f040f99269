import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { space } from '../../../core/theme';
import { useStayAtEnd } from '../use-stay-at-end';
import { useHeights } from './use-heights';

/** The reaction buttons with their emojis, which stand still below what scrolls. */
const LEAST_BODY = 120;

/**
 * Banners over a body that scrolls by itself. In a window too low for that, such as a browser's on a phone held sideways,
 * they scroll as one.
 */
export function BetweenBars({ banners, children }: { banners: ReactNode; children: ReactNode }) {
  const { heights, measure } = useHeights({ place: 0, banners: 0 });
  // Else longer captions would push the reaction buttons out of sight, and the emojis would slip under a second click.
  const { scroller } = useStayAtEnd({ fromStart: false });
  // Without a height the room is only hidden.
  const isLow = heights.place > 0 && heights.place - heights.banners < LEAST_BODY;
  return (
    <ScrollView
      {...scroller}
      alwaysBounceVertical={false}
      showsVerticalScrollIndicator={false}
      onLayout={measure('place')}
      style={styles.place}
      contentContainerStyle={[styles.content, !isLow && styles.fitted]}
    >
      <View onLayout={measure('banners')}>{banners}</View>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Room for the marks of the keyboard focus, which the edge would cut off.
  place: { marginBottom: -space.s1 },
  content: { flexGrow: 1, paddingBottom: space.s1 },
  fitted: { flexShrink: 1 },
});
