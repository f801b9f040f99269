/*
 * Draws one chip for each session in a sideways scroller and keeps the chosen one in view. Each
 * chip reports its place when it is laid out, and the scroller moves there when the choice or the
 * width of the content changes. The choice itself belongs to the parent, which passes it in and
 * hears of taps.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '../../components/Chip';
import { useMeetTranslations } from '../../core/language/ui-language';
import type { ProgramSession } from '../../core/state/types';
import { space } from '../../core/theme';
import { turnWheelSideways } from '../../platform/mouse-wheel';

type SessionChipsProps = {
  sessions: readonly ProgramSession[];
  chosen: ProgramSession;
  isDone: (session: ProgramSession) => boolean;
  onChoose: (session: ProgramSession) => void;
};

/** The sessions side by side, from edge to edge of the page. */
export function SessionChips({ sessions, chosen, isDone, onChoose }: SessionChipsProps) {
  const { t, isRtl } = useMeetTranslations('outcomes');
  const scroller = useRef<ScrollView>(null);
  // Keyed by the session object rather than its id, which may be empty. A ref will do, since a new
  // place needs no redraw.
  const places = useRef(new Map<ProgramSession, number>());

  // The latest session is shown first, and its chip may well be out of sight.
  const reveal = () => {
    // On the first effect the chip may not be measured yet, and nothing happens; the change of
    // content size calls this again. The margin leaves a little of what comes before the chip in
    // sight.
    const x = places.current.get(chosen);
    if (x !== undefined) scroller.current?.scrollTo({ x: x - space.s6, animated: false });
  };
  useEffect(reveal, [chosen]);
  // Attached once, to the element that scrolls. What the call returns serves as the effect's
  // cleanup.
  useEffect(() => turnWheelSideways(scroller.current?.getScrollableNode()), []);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label={t('title')}
      onContentSizeChange={reveal}
      style={styles.bar}
      contentContainerStyle={[styles.chips, { flexDirection: isRtl ? 'row-reverse' : 'row' }]}
    >
      {sessions.map((session) => (
        <View
          key={session.id || session.slug}
          onLayout={({ nativeEvent }) => places.current.set(session, nativeEvent.layout.x)}
        >
          <Chip
            label={t('sessionPicker', { number: session.sessionNumber ?? '' })}
            chosen={session === chosen}
            {...(isDone(session) && { icon: 'check', iconLabel: t('checkinDone') })}
            onPress={() => onChoose(session)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Margins and paddings cancel each other out: the bar reaches beyond the page's padding while the
 * first chip stays in line with the cards. Change them together.
 */
const styles = StyleSheet.create({
  // Room for the focus mark, which the scroller would cut off.
  bar: { flexGrow: 0, marginHorizontal: -space.s4, marginVertical: -space.s1 },
  chips: { flexGrow: 1, gap: space.s2, paddingHorizontal: space.s4, paddingVertical: space.s1 },
});
