/*
 * Lays out small tiles in a row that scrolls sideways, starting from the right for languages
 * written that way. The caller decides who is in it and whether the tiles are frozen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useReading } from '../../components/reading';
import { space } from '../../core/theme';
import { PersonTile } from './PersonTile';
import type { StageTile } from './stage-view';

/** Those who aren't in the stage area, side by side up to the screen's edge. */
export function Filmstrip({ tiles, frozen }: { tiles: readonly StageTile[]; frozen: boolean }) {
  const { isRtl } = useReading();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={[styles.tiles, isRtl && styles.fromRight]}
    >
      {tiles.map((tile) => (
        <View key={tile.identity} style={styles.tile}>
          <PersonTile {...tile} size="strip" frozen={frozen} />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The negative margin takes the strip out to the screen's edge, and the equal padding brings the
 * first tile back in line. `flexGrow: 0` keeps the scroll view from taking up free height.
 * `minWidth` lets a few reversed tiles start at the right edge.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -space.s3 },
  tiles: { gap: space.s2, paddingHorizontal: space.s3 },
  fromRight: { flexDirection: 'row-reverse', minWidth: '100%' },
  tile: { width: 136, height: 88 },
});
