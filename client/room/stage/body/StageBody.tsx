import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { scrollsByKeyboard } from '../../../components/keyboard-scrolling';
import { space } from '../../../core/theme';
import { useHeights } from './use-heights';

type StageBodyProps = {
  /** For screen readers. */
  label: string;
  /** What one watches. */
  children: ReactNode;
  captions: ReactNode;
  reactions: ReactNode;
};

/** The reaction buttons with the space above them. The emoji row doesn't count: opening it must move nothing away. */
const REACTIONS_HEIGHT = 48 + space.s3;

/**
 * The reactions stand at the lower edge. The captions stay in sight too while the rest scrolls, unless the two would take
 * more than half of the place. When there is room for everything, the free height lies above the reactions.
 */
export function StageBody({ label, children, captions, reactions }: StageBodyProps) {
  const { heights, measure } = useHeights({ place: 0, captions: 0 });
  const captionsStay = heights.captions + (reactions ? REACTIONS_HEIGHT : 0) <= heights.place / 2;
  const captionsRegion = (
    <View onLayout={measure('captions')} style={styles.region}>
      {captions}
    </View>
  );
  return (
    <View onLayout={measure('place')} style={styles.place}>
      <ScrollView
        {...scrollsByKeyboard(label)}
        // Else an iPhone would never hand a drag on to what scrolls around this.
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        style={styles.givesWay}
      >
        <View style={[styles.region, styles.watched]}>{children}</View>
        {!captionsStay && captionsRegion}
      </ScrollView>
      {captionsStay && captionsRegion}
      <View style={[styles.region, styles.atLowerEdge]}>{reactions}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, flexShrink: 1 },
  givesWay: { flexGrow: 0 },
  region: { paddingHorizontal: space.s3 },
  watched: { gap: space.s3 },
  atLowerEdge: { marginTop: 'auto' },
});
