/*
 * Lays out the row of buttons at the foot of the room and passes each press on to the stage object
 * or to onLeave. Role and kind of room decide which buttons there are: three for someone off the
 * stage in a meeting, four in a webinar, where the hand is added, and five or six on stage. The
 * component keeps no state of its own; what the buttons show comes in as properties, and the
 * measures follow the window's width.
 */
import { getCallLanguage } from '@tallora/contracts/base-calls/languages';
import { memo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Row } from '../../../components/Row';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { call, hit, onMediaA, space, studio } from '../../../core/theme';
import type { Stage } from '../logic/stage';
import { signs } from '../signs';
import { NARROW, useNarrow, useTightWords } from '../use-narrow';
import { ControlButton } from './ControlButton';

type ControlBarProps = {
  stage: Stage;
  isWebinar: boolean;
  onStage: boolean;
  /** In a webinar, where the hand asks for the stage. */
  handRaised: boolean;
  hasUnread: boolean;
  /**
   * Null when no translation is heard. The button then has the fainter fill, another label and no
   * text.
   */
  earLang: string | null;
  micOn: boolean;
  camOn: boolean;
  /**
   * For leaving the room. The exit button of a webinar gives up only the place on stage and goes
   * through stage.actions.
   */
  onLeave: () => void;
};

/**
 * memo compares stage by identity, so it spares a drawing only as long as the caller hands over
 * the same object.
 */
export const ControlBar = memo(function ControlBar(props: ControlBarProps) {
  const { stage, isWebinar, onStage, handRaised, hasUnread, earLang, micOn, camOn, onLeave } = props;
  const { actions } = stage;
  const { t } = useMeetTranslations('room');
  // The larger of the system's inset and space.s2 counts, with another space.s2 added. An inset of
  // 34 gives 34 + space.s2, and none gives twice space.s2.
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const isNarrow = useNarrow();
  const hasTightWords = useTightWords();
  // Meant for this one width, and only on stage, where the row is fullest. Gaps and ends then
  // shrink, while the size of the buttons still goes by isNarrow.
  const isTight = width === NARROW && onStage;
  const size = isNarrow ? hit.bar : 48;
  const lang = earLang ? getCallLanguage(earLang).shortLabel : undefined;
  // Label and visible text alike. In a narrow window the text is dropped, and the icon may go only
  // when the window isn't narrow, so the button always shows at least one of them.
  const hand = t(handRaised ? 'handRaised' : 'raiseHand');
  return (
    <Row
      // From here on all fit, some only by a point of the margin, for which nothing should move.
      wrap={width < 320}
      justify="space-between"
      gap={isNarrow || isTight ? space.s1 : space.s2}
      style={{
        paddingTop: space.s3,
        paddingBottom: Math.max(insets.bottom, space.s2) + space.s2,
        paddingHorizontal: isNarrow ? space.s1 : isTight ? space.s2 : space.s3,
      }}
    >
      <ControlButton
        icon="headphones"
        label={lang ? t('translateButtonOn', { lang }) : t('translateButtonOff')}
        text={lang}
        gap={space.s1}
        size={size}
        fill={lang ? studio.brandFill : onMediaA(0.16)}
        onPress={() => stage.openSheet('translation')}
      />
      {onStage && (
        <>
          <ControlButton
            icon={micOn ? 'mic' : 'micOff'}
            label={t(micOn ? 'micOn' : 'micOff')}
            size={size}
            fill={micOn ? onMediaA(0.24) : call.decline}
            quickPresses="each"
            onPress={actions.toggleMicrophone}
          />
          <ControlButton
            icon={camOn ? 'camera' : 'cameraOff'}
            label={t(camOn ? 'camOn' : 'camOff')}
            size={size}
            fill={onMediaA(camOn ? 0.24 : 0.14)}
            quickPresses="each"
            onPress={actions.toggleCamera}
          />
        </>
      )}
      {isWebinar && onStage && (
        <ControlButton
          icon="exit"
          label={t('leaveStageShort')}
          accessibilityHint={t('leaveStage')}
          size={size}
          fill={studio.brandFill}
          onPress={actions.handleLeaveStage}
        />
      )}
      {isWebinar && !onStage && (
        <ControlButton
          // The words say more where an interpreter's language leaves no room for both.
          icon={lang && hasTightWords && !isNarrow ? undefined : 'hand'}
          label={hand}
          text={isNarrow ? undefined : hand}
          // Only the longest words come this near to the ends.
          padding={space.s1}
          size={size}
          fill={handRaised ? signs.handFill : onMediaA(0.14)}
          onPress={actions.handleToggleHand}
          style={!isNarrow && styles.wide}
        />
      )}
      <ControlButton
        icon="chat"
        label={t('chatTitle')}
        size={size}
        fill={onMediaA(0.16)}
        dot={hasUnread ? studio.accentText : undefined}
        onPress={() => stage.openSheet('chat')}
      />
      <ControlButton icon="hangUp" label={t('leave')} size={size} fill={call.decline} onPress={onLeave} />
    </Row>
  );
});

/**
 * The hand takes all the width the other buttons leave. In a narrow window it goes without this,
 * as it is a plain icon there.
 */
const styles = StyleSheet.create({ wide: { flex: 1 } });
