import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { space } from '../../../core/theme';

type StageBodyProps = {
  /** What one watches. */
  children: ReactNode;
  captions: ReactNode;
  reactions: ReactNode;
};

/**
 * Captions and reactions stay in sight while the rest scrolls, unless they would take more than half of the place. When
 * there is room for everything, the free height lies above the reactions.
 */
export function StageBody({ children, captions, reactions }: StageBodyProps) {
  const [heights, setHeights] = useState({ place: 0, captions: 0, reactions: 0 });
  const measure = (part: keyof typeof heights) => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => (known[part] === height ? known : { ...known, [part]: height }));
  };
  const stays = heights.captions + heights.reactions <= heights.place / 2;
  const lowerRegions = (
    <>
      <View onLayout={measure('captions')} style={styles.region}>
        {captions}
      </View>
      <View onLayout={measure('reactions')} style={[styles.region, styles.atLowerEdge]}>
        {reactions}
      </View>
    </>
  );
  return (
    <View onLayout={measure('place')} style={styles.place}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={stays && styles.givesWay}
        contentContainerStyle={styles.content}
      >
        <View style={[styles.region, styles.watched]}>{children}</View>
        {!stays && lowerRegions}
      </ScrollView>
      {stays && lowerRegions}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  givesWay: { flexGrow: 0 },
  content: { flexGrow: 1 },
  region: { paddingHorizontal: space.s3 },
  watched: { gap: space.s3 },
  atLowerEdge: { marginTop: 'auto' },
});
