/*
 * Draws the row above the stage: a button that minimises the room, the title over a status line,
 * and two buttons that open the participants sheet and the audio routes. What it shows comes in
 * through props and presses go out through `onMinimize` and `stage`, so it keeps nothing of its
 * own but the ref to its heading. Two effects hand that heading to `readFrom`: one when the room
 * is not minimised, the other when an error state ends.
 */
import { memo, useEffect, useRef } from 'react';
import { type Text as NativeText, StyleSheet, View } from 'react-native';
import type { IconName } from '../../../components/Icon';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { whenSheetsHaveGone } from '../../../components/use-presence';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { onMediaA, space, studio, tabular } from '../../../core/theme';
import { readFrom } from '../../../platform/screen-reader';
import type { LiveRoomState } from '../../session/room-session';
import type { Stage } from '../logic/stage';
import { signs } from '../signs';
import { useNarrow } from '../use-narrow';
import { ControlButton } from './ControlButton';

/**
 * A route that has no entry here gets the speaker icon where this is looked up, and so does a null
 * `audioRoute`.
 */
const routeIcons: Readonly<Record<string, IconName>> = {
  bluetooth: 'bluetooth',
  headset: 'headset',
  earpiece: 'earpiece',
};

type TopBarProps = {
  stage: Stage;
  title: string;
  status: string;
  roomState: LiveRoomState;
  peopleCount: number;
  someoneWaits: boolean;
  audioRoute: string | null;
  minimized: boolean;
  onMinimize: () => void;
};

/**
 * `memo` compares the props one by one with `Object.is`, so a new `stage` object or `onMinimize`
 * function at each render of the parent would draw the bar each time.
 */
export const TopBar = memo(function TopBar(props: TopBarProps) {
  const { stage, title, status, roomState, peopleCount, someoneWaits, audioRoute, minimized, onMinimize } = props;
  const { t } = useMeetTranslations('room');
  const isNarrow = useNarrow();
  // Only the status text turns to the warning colour for this state alone. The dot beside it does
  // so for whatever state is not 'active', an error included.
  const isReconnecting = roomState === 'reconnecting';
  const fill = onMediaA(0.08);
  // May be null when it is read: the cleanup of the error effect also runs when the bar is
  // unmounted in that state.
  const heading = useRef<NativeText>(null);
  // Whoever doesn't see the room come hears so, for the microphone may be on.
  useEffect(() => (minimized ? undefined : whenSheetsHaveGone(() => readFrom(heading.current))), [minimized]);
  // "Try again" takes the focus along when it goes, and the room comes anew.
  useEffect(() => (roomState === 'error' ? () => readFrom(heading.current) : undefined), [roomState]);
  return (
    <Row gap={isNarrow ? space.s1 : space.s2} style={[styles.bar, isNarrow && styles.narrow]}>
      <ControlButton icon="chevronDown" label={t('minimize')} fill={fill} onPress={onMinimize} />
      <View style={styles.titles}>
        <Text ref={heading} type="listName" role="heading" ownDirection numberOfLines={1} maxFontSizeMultiplier={1.3}>
          {title}
        </Text>
        <Row gap={6}>
          <View
            style={[styles.dot, { backgroundColor: roomState === 'active' ? studio.accentText : studio.warning }]}
          />
          <Text
            isNews={isReconnecting}
            type="caption"
            face={isReconnecting ? 'semibold' : 'medium'}
            color={isReconnecting ? studio.warning : onMediaA(0.76)}
            maxFontSizeMultiplier={1.3}
            style={styles.status}
          >
            {status}
          </Text>
        </Row>
      </View>
      <ControlButton
        icon="people"
        label={`${t('participantsTitle')}: ${peopleCount}`}
        text={String(peopleCount)}
        gap={space.s1}
        fill={fill}
        dot={someoneWaits ? signs.hand : undefined}
        onPress={() => stage.openSheet('participants')}
      />
      <ControlButton
        icon={routeIcons[audioRoute ?? ''] ?? 'speaker'}
        label={t('audioRouteTitle')}
        fill={fill}
        onPress={stage.openRoutes}
      />
    </Row>
  );
});

const styles = StyleSheet.create({
  bar: { paddingTop: space.s1, paddingBottom: space.s2, paddingHorizontal: space.s3 },
  narrow: { paddingHorizontal: space.s1 },
  titles: { flex: 1 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  status: { flexShrink: 1, fontVariant: tabular },
});
