import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { scrollsByKeyboard } from '../../../components/keyboard-scrolling';
import type { Observable } from '../../../core/state/observable';
import { space } from '../../../core/theme';
import { type CaptionLine, SHOWN_LINES } from '../../events/caption-lines';
import { Captions, captionRows } from './Captions';
import { useHeights } from './use-heights';

type StageBodyProps = {
  /** For screen readers. */
  label: string;
  /** What one watches. */
  children: ReactNode;
  /** Null while they are switched off. */
  captions: Observable<readonly CaptionLine[]> | null;
  reactions: ReactNode;
};

/** The reaction buttons with the space above them. The emoji row doesn't count: opening it must move nothing away. */
const REACTIONS_HEIGHT = 48 + space.s3;

/**
 * The reactions stand at the lower edge. The captions stay in sight too while the rest scrolls: the two get at most half
 * of the place. Only where that is too little for two rows of captions do they scroll along. When there is room for
 * everything, the free height lies above the reactions.
 */
export function StageBody({ label, children, captions, reactions }: StageBodyProps) {
  const { heights, measure } = useHeights({ place: 0 });
  const { fontScale } = useWindowDimensions();
  const rows = captionRows(heights.place / 2 - (reactions ? REACTIONS_HEIGHT : 0), fontScale);
  const captionsStay = rows >= SHOWN_LINES;
  const captionsRegion = captions && (
    <View style={styles.region}>
      <Captions captions={captions} rows={captionsStay ? rows : undefined} />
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
