import { getCallLanguage } from '@tallora/contracts/base-calls/languages';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../components/IconButton';
import { PressArea } from '../../components/PressArea';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { formatElapsedTime } from '../../core/language/elapsed-time';
import { useMeetTranslations } from '../../core/language/ui-language';
import type { ActiveRoom, StageStatus } from '../../core/state/types';
import { call, columnWidth, hit, onMediaA, radius, space, studio, tabular } from '../../core/theme';
import type { LiveRoomState } from '../session/room-session';

export type MiniRoomBarProps = {
  session: ActiveRoom;
  roomState: LiveRoomState;
  elapsedSec: number;
  earLang: string | null;
  stageStatus: StageStatus;
  isMicrophoneEnabled: boolean;
  tabBarHeight: number;
  onExpand: () => void;
  onToggleMic: () => void;
  onLeave: () => void;
};

const troubles = { error: 'connectErrorTitle', connecting: 'connecting', reconnecting: 'reconnecting' } as const;

/** The room folded up above the tabs. */
export function MiniRoomBar({
  session,
  roomState,
  elapsedSec,
  earLang,
  isMicrophoneEnabled,
  ...props
}: MiniRoomBarProps) {
  const { t, isRtl } = useMeetTranslations('room');
  const insets = useSafeAreaInsets();
  const colour = roomState === 'active' ? studio.accentText : studio.warning;
  const listening = earLang ? `${t('listeningIn', { lang: getCallLanguage(earLang).shortLabel })} · ` : '';
  const trouble = roomState === 'active' || roomState === 'ended' ? null : t(troubles[roomState]);
  return (
    <View style={[styles.place, { bottom: insets.bottom + props.tabBarHeight + space.s2 }]}>
      <Row gap={space.s2} style={styles.bar}>
        <View style={[styles.dot, isRtl ? styles.dotAtRight : styles.dotAtLeft, { backgroundColor: colour }]} />
        <PressArea aria-label={t('returnToCall')} onPress={props.onExpand} style={styles.expand}>
          <Text type="listName" ownDirection numberOfLines={1} maxFontSizeMultiplier={1.3}>
            {session.title}
          </Text>
          <Text
            type="caption"
            face="semibold"
            color={colour}
            maxFontSizeMultiplier={1.3}
            style={{ fontVariant: tabular }}
          >
            {trouble ?? listening + formatElapsedTime(elapsedSec)}
          </Text>
        </PressArea>
        {/* For screen readers: the button's name hides what it shows. */}
        {trouble && <Text style={styles.unseen}>{trouble}</Text>}
        {props.stageStatus === 'on_stage' && (
          <IconButton
            icon={isMicrophoneEnabled ? 'mic' : 'micOff'}
            label={t(isMicrophoneEnabled ? 'micOn' : 'micOff')}
            size={hit.bar}
            iconSize={24}
            fill={isMicrophoneEnabled ? onMediaA(0.18) : call.decline}
            quickPresses="each"
            onPress={props.onToggleMic}
          />
        )}
        <IconButton
          icon="hangUp"
          label={t('leave')}
          size={hit.bar}
          iconSize={24}
          fill={call.decline}
          onPress={props.onLeave}
        />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: space.s3, right: space.s3, zIndex: 40 },
  bar: {
    width: '100%',
    maxWidth: columnWidth,
    minHeight: 64,
    alignSelf: 'center',
    paddingHorizontal: 9,
    borderWidth: 1,
    borderColor: studio.miniBorder,
    borderRadius: radius.card,
    backgroundColor: studio.stage,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  dotAtLeft: { marginLeft: 7, marginRight: space.s1 },
  dotAtRight: { marginRight: 7, marginLeft: space.s1 },
  unseen: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    color: 'transparent',
    // Browsers' screen readers would spell out words that break into letters.
    ...(Platform.OS === 'web' && { whiteSpace: 'nowrap' }),
  },
  expand: { flex: 1, minHeight: hit.bar, justifyContent: 'center' },
});
