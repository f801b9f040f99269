import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { scrollsByKeyboard } from '../../../components/keyboard-scrolling';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { space } from '../../../core/theme';
import { turnWheelSideways } from '../../../platform/mouse-wheel';
import type { StageTile } from '../logic/stage-view';
import { PersonTile } from './PersonTile';

const WIDTH = 136;
const STEP = WIDTH + space.s2;

const placeOf = (_tiles: unknown, index: number) => ({ length: STEP, offset: STEP * index, index });

/** Those who aren't in the stage area, side by side up to the screen's edge. Only who can be seen is drawn. */
export function Filmstrip({ tiles, frozen }: { tiles: readonly StageTile[]; frozen: boolean }) {
  const { t, isRtl } = useMeetTranslations('room');
  const list = useRef<FlatList<StageTile>>(null);
  useEffect(() => turnWheelSideways(list.current?.getScrollableNode()), []);
  return (
    <FlatList
      ref={list}
      {...scrollsByKeyboard(t('participantsTitle'))}
      horizontal
      inverted={isRtl}
      data={tiles}
      extraData={frozen}
      keyExtractor={({ identity }) => identity}
      renderItem={({ item }) => (
        <View style={styles.tile}>
          <PersonTile {...item} size="strip" frozen={frozen} />
        </View>
      )}
      getItemLayout={placeOf}
      // react-native 0.86: Android may end the app when people come or go while it takes rows out that can't be seen.
      removeClippedSubviews={false}
      initialNumToRender={4}
      windowSize={3}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    />
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -space.s3 },
  tiles: { gap: space.s2, paddingHorizontal: space.s3 },
  tile: { width: WIDTH, height: 88 },
});
