/*
 * Draws a live room and connects its parts. Events from the room go to the handlers of `stage`,
 * which keeps the state of the screen; that state, the values chosen from the store and the
 * session go through `stageView`, and the bars, banners, tiles and sheets are drawn from the
 * result. Controls answer through `stage` or the callbacks of the caller, who owns the connection
 * state and decides about leaving. While minimized, the component stays mounted, so events are
 * still handled.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../components/use-back-key';
import { useMeetTranslations } from '../../core/language/ui-language';
import { setEarLangPref, useMeetStore } from '../../core/state/meet-store';
import { useObservable } from '../../core/state/observable';
import type { ActiveRoom } from '../../core/state/types';
import { columnWidth, studio } from '../../core/theme';
import { announce } from '../../platform/screen-reader';
import { useAudioRoutes } from '../audio/use-audio-routes';
import { useLiveRoomEvents } from '../events/use-live-room-events';
import type { MediaRoom } from '../media-room';
import { isCameraOn, isMicrophoneOn } from '../session/own-devices';
import type { LiveRoomState } from '../session/room-session';
import { useRoomChanges } from '../use-room-changes';
import { BetweenBars } from './body/BetweenBars';
import { ClosingCard } from './body/ClosingCard';
import { Filmstrip } from './body/Filmstrip';
import { SlideCard } from './body/SlideCard';
import { StageArea } from './body/StageArea';
import { StageBody } from './body/StageBody';
import { ControlBar } from './controls/ControlBar';
import { ReactionDock } from './controls/ReactionDock';
import { InvitationBanner, LanguageBanner, WaitingBanner } from './controls/StageBanners';
import { TopBar } from './controls/TopBar';
import { hasUnread } from './logic/chat';
import { stageView } from './logic/stage-view';
import { ChatSheet, TranslationSheet } from './StageSheets';
import { ParticipantsModal } from './sheets/ParticipantsModal';
import { useStage } from './use-stage';

export type LiveRoomStageProps = {
  session: ActiveRoom;
  room: MediaRoom;
  roomState: LiveRoomState;
  elapsedSec: number;
  /** Nobody sees the stage, but all that happens on it goes on. */
  minimized: boolean;
  onMinimize: () => void;
  onLeave: () => void;
  /**
   * Without it the error card offers nothing but leaving.
   */
  onRetry?: () => void;
  /**
   * Without it the card of an ended room has no button.
   */
  onFinishEnded?: () => void;
  /** The service has ended the room. */
  onRemoteEnded: () => void;
};

export function LiveRoomStage(props: LiveRoomStageProps) {
  const { session, room, roomState, elapsedSec, minimized, onMinimize, onLeave, onRetry, onFinishEnded } = props;
  const { t, locale } = useMeetTranslations('room');
  const insets = useSafeAreaInsets();
  const stage = useStage(room, { session, roomState });
  const state = useObservable(stage.state);
  const raisedHands = useObservable(stage.reactions.raisedHands);
  // Asked for once and passed on, so that the events, the top bar and the translation sheet go by
  // the same route.
  const { routes, selectRoute } = useAudioRoutes();
  useRoomChanges(room);
  // Runs both ways: the `on…` handlers carry events to the stage, while language, volumes and
  // route go in. A volume set in the translation sheet changes `stage.state`, renders this
  // component and so arrives here.
  useLiveRoomEvents(room, {
    locale,
    speakerName: session.speakerName,
    outputVolume: state.outputVolume,
    originalVolume: state.originalVolume,
    audioRoute: routes.selected ?? 'unknown',
    onForeignPromptLang: stage.onForeignPromptLang,
    onCaptions: stage.onCaptions,
    onSlideChange: stage.onSlideChange,
    onReaction: stage.reactions.onReaction,
    onParticipantDisconnected: stage.reactions.onParticipantDisconnected,
    onRemoteEnded: props.onRemoteEnded,
  });

  // One by one: the chat changes the store all the time and none of these.
  const stageStatus = useMeetStore((store) => store.stageStatus);
  const earLang = useMeetStore((store) => store.earLang);
  const captionsOn = useMeetStore((store) => store.captionsOn);
  const displayName = useMeetStore((store) => store.displayName);
  const nudgeDismissed = useMeetStore((store) => store.nudgeDismissed);
  const staffHost = useMeetStore((store) => store.staffHost);
  // Worked out inside the selector, so that a new message renders the stage when the answer flips
  // and not each time the chat grows.
  const isUnread = useMeetStore((store) => hasUnread(state, store));

  const { emojisOpen } = state;
  useBackKey(!minimized, onMinimize);
  // With the emojis open both back key handlers are enabled, with them closed just the one that
  // minimizes, and in a minimized room neither.
  useBackKey(!minimized && emojisOpen, () => stage.change({ emojisOpen: false }));

  // Until `state.waitingLists` is there, the participants sheet takes the waiting room's switch
  // from the session, or else off, and shows an unlocked room with nobody waiting. Since `??`
  // passes over null and undefined alone, a `false` in the lists wins over a `true` in the
  // session.
  const { actions, waitingRoom } = stage;
  const { localParticipant } = room;
  // Holds just what was selected above. Anything more that `stageView` is to read from the store
  // needs its own selector, or its changes won't render the stage.
  const store = { stageStatus, earLang, displayName, nudgeDismissed, staffHost };
  const view = stageView({ session, room, roomState, elapsedSec, minimized, store, state, raisedHands });
  // When `onlyGuest` is null, the waiting banner gets no way to admit directly and leads to the
  // participants sheet instead.
  const { status, onlyGuest, promptLang, onStage } = view;
  // Reconnecting keeps the tiles on the screen and freezes them; 'error' and 'ended' replace them
  // with a card.
  const frozen = roomState === 'reconnecting';
  const isWebinar = session.kind === 'webinar';

  // Starts with the present value, so somebody who enters as a listener isn't told that his
  // microphone went off.
  const wasOnStage = useRef(onStage);
  useEffect(() => {
    // Who is taken off the stage sees other buttons. Who doesn't see them would talk on to nobody.
    if (wasOnStage.current && !onStage) announce(t('micOff'));
    // Stored after the comparison. Going from true to false announces once; when the effect runs
    // again for a new `t`, both values are false and it stays silent.
    wasOnStage.current = onStage;
  }, [onStage, t]);

  // The room's state changes just what lies between the bars. Top bar, control bar and sheets stay
  // mounted in every state, so leaving remains possible after an error.
  return (
    <View role="main" style={[styles.stage, { paddingTop: insets.top }]}>
      <TopBar
        stage={stage}
        title={session.title}
        status={t(status.key, status.parameters)}
        roomState={roomState}
        peopleCount={view.participants.length}
        someoneWaits={view.waitingCount > 0}
        audioRoute={routes.selected}
        minimized={minimized}
        onMinimize={onMinimize}
      />
      <BetweenBars
        banners={
          <>
            {view.waitingCount > 0 && (
              <WaitingBanner
                count={view.waitingCount}
                onAdmit={onlyGuest === null ? undefined : () => waitingRoom.handleAdmitExternal(onlyGuest, true)}
                onOpenWaitingRoom={() => stage.openSheet('participants')}
              />
            )}
            {promptLang && (
              <LanguageBanner
                speakerLang={promptLang}
                onTranslate={() => {
                  // Accepting means hearing the room in the language of the interface. The prompt
                  // has to be cleared as well, since it is kept in the stage's state.
                  setEarLangPref(locale);
                  stage.change({ promptLang: null });
                }}
                onDismiss={stage.dismissPrompt}
              />
            )}
            {stageStatus === 'invited' && (
              <InvitationBanner
                withCamera={state.stageCamera}
                onChangeCamera={(stageCamera) => stage.change({ stageCamera })}
                onDecline={actions.handleDeclineStage}
                onAccept={actions.handleAcceptStage}
              />
            )}
          </>
        }
      >
        {roomState === 'error' ? (
          <ClosingCard
            title={t('connectErrorTitle')}
            body={t('connectErrorBody')}
            actions={[
              ...(onRetry ? [{ label: t('retryButton'), onPress: onRetry }] : []),
              { label: t('leave'), onPress: onLeave },
            ]}
          />
        ) : roomState === 'ended' ? (
          <ClosingCard
            title={t(isWebinar ? 'sessionEndedTitle' : 'endedTitle')}
            actions={onFinishEnded ? [{ label: t('continueButton'), onPress: onFinishEnded }] : []}
          />
        ) : (
          <StageBody
            label={session.title}
            captions={captionsOn ? stage.captions : null}
            reactions={onStage && <ReactionDock stage={stage} handUp={state.handUp} emojisOpen={emojisOpen} />}
          >
            <StageArea
              area={view.area}
              selfView={view.selfView}
              localParticipant={localParticipant}
              reactions={stage.reactions.floating}
              frozen={frozen}
            />
            {view.strip.length > 0 && <Filmstrip tiles={view.strip} frozen={frozen} />}
            <SlideCard slide={state.slide} />
          </StageBody>
        )}
      </BetweenBars>

      <ControlBar
        stage={stage}
        isWebinar={isWebinar}
        onStage={onStage}
        handRaised={view.handRaised}
        hasUnread={isUnread}
        earLang={earLang}
        micOn={isMicrophoneOn(room)}
        camOn={isCameraOn(room)}
        onLeave={onLeave}
      />

      <TranslationSheet stage={stage} minimized={minimized} routes={routes} selectRoute={selectRoute} />
      <ChatSheet stage={stage} minimized={minimized} canSend={stage.chat.canSend()} />
      <ParticipantsModal
        visible={state.sheet === 'participants' && !minimized}
        participants={view.participants}
        isHost={view.isHost}
        waitingRoomEnabled={state.waitingLists?.waitingRoom ?? session.waitingRoom ?? false}
        locked={state.waitingLists?.locked ?? false}
        externalWaiting={state.waitingLists?.externalWaiting ?? []}
        internalWaiting={state.waitingLists?.internalWaiting ?? []}
        onAdmitExternal={waitingRoom.handleAdmitExternal}
        onAdmitInternal={waitingRoom.handleAdmitInternal}
        onToggleWaitingRoom={waitingRoom.handleToggleWaitingRoom}
        onToggleLock={waitingRoom.handleToggleLock}
        onClose={stage.closeSheet}
      />
    </View>
  );
}

/**
 * On a wide screen the stage stays a centred column.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, width: '100%', maxWidth: columnWidth, alignSelf: 'center', backgroundColor: studio.canvas },
});
