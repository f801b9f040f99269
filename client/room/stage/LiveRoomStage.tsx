import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMeetTranslations } from '../../core/language/ui-language';
import { setCaptionsOnPref, setEarLangPref, setSpokenLangPref, useMeetStore } from '../../core/state/meet-store';
import { useObservable } from '../../core/state/observable';
import type { ActiveRoom } from '../../core/state/types';
import { studio } from '../../core/theme';
import { onBackKey } from '../../platform/back-key';
import { preferredOutputs } from '../audio/route-adapter';
import { useAudioRoutes } from '../audio/use-audio-routes';
import { useLiveRoomEvents } from '../events/use-live-room-events';
import type { MediaRoom } from '../media-room';
import type { LiveRoomState } from '../session/room-session';
import { AudioRouteModal } from '../sheets/AudioRouteModal';
import { LiveChatModal } from '../sheets/LiveChatModal';
import { ParticipantsModal } from '../sheets/ParticipantsModal';
import { TranslationAudioModal } from '../sheets/TranslationAudioModal';
import { useRoomChanges } from '../use-room-changes';
import { Captions } from './Captions';
import { ClosingCard } from './ClosingCard';
import { ControlBar } from './ControlBar';
import { Filmstrip } from './Filmstrip';
import { ReactionDock } from './ReactionDock';
import { SlideCard } from './SlideCard';
import { StageArea } from './StageArea';
import { InvitationBanner, LanguageBanner, WaitingBanner } from './StageBanners';
import { StageBody } from './StageBody';
import { stageView } from './stage-view';
import { TopBar } from './TopBar';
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
  onRetry?: () => void;
  onFinishEnded?: () => void;
  /** The service has ended the room. */
  onRemoteEnded: () => void;
};

export function LiveRoomStage(props: LiveRoomStageProps) {
  const { session, room, roomState, elapsedSec, minimized, onMinimize, onLeave, onRetry, onFinishEnded } = props;
  const { t, locale } = useMeetTranslations('room');
  const insets = useSafeAreaInsets();
  const store = useMeetStore();
  const stage = useStage(room, { session, roomState });
  const state = useObservable(stage.state);
  const { routes, selectRoute } = useAudioRoutes();
  useRoomChanges(room);
  useLiveRoomEvents(room, {
    locale,
    speakerName: session.speakerName,
    outputVolume: state.outputVolume,
    originalVolume: state.originalVolume,
    audioRoute: preferredOutputs.find((route) => route === routes.selected) ?? 'unknown',
    onForeignPromptLang: stage.onForeignPromptLang,
    onCaptions: stage.onCaptions,
    onSlideChange: stage.onSlideChange,
    onReaction: stage.reactions.onReaction,
    onParticipantDisconnected: stage.reactions.onParticipantDisconnected,
    onRemoteEnded: props.onRemoteEnded,
  });

  const { emojisOpen } = state;
  useEffect(() => {
    if (minimized) return;
    return onBackKey(emojisOpen ? () => stage.change({ emojisOpen: false }) : onMinimize);
  }, [minimized, emojisOpen, stage, onMinimize]);

  const { actions, reactions, waitingRoom } = stage;
  const { localParticipant } = room;
  const view = stageView({ session, room, roomState, elapsedSec, minimized, store, state });
  const { onlyGuest, promptLang } = view;
  const frozen = roomState === 'reconnecting';
  const isWebinar = session.kind === 'webinar';
  const openParticipants = () => stage.openSheet('participants');
  const openRoutes = () => stage.change({ routesOpen: true });

  const isShown = (sheet: typeof state.sheet) => !minimized && state.sheet === sheet;
  const routeSheet = (
    <AudioRouteModal
      visible={!minimized && state.routesOpen}
      routeState={routes}
      onSelectRoute={selectRoute}
      onClose={() => stage.change({ routesOpen: false })}
    />
  );

  return (
    <View style={[styles.stage, { paddingTop: insets.top }]}>
      <TopBar
        title={session.title}
        roomState={roomState}
        view={view}
        audioRoute={routes.selected}
        onMinimize={onMinimize}
        onOpenParticipants={openParticipants}
        onOpenRoutes={openRoutes}
      />
      {view.waitingCount > 0 && (
        <WaitingBanner
          count={view.waitingCount}
          onAdmit={onlyGuest === null ? undefined : () => waitingRoom.handleAdmitExternal(onlyGuest, true)}
          onOpenWaitingRoom={openParticipants}
        />
      )}
      {promptLang && (
        <LanguageBanner
          speakerLang={promptLang}
          onTranslate={() => {
            setEarLangPref(locale);
            stage.change({ promptLang: null });
          }}
          onDismiss={stage.dismissPrompt}
        />
      )}
      {store.stageStatus === 'invited' && (
        <InvitationBanner
          withCamera={state.stageCamera}
          onChangeCamera={(stageCamera) => stage.change({ stageCamera })}
          onDecline={actions.handleDeclineStage}
          onAccept={actions.handleAcceptStage}
        />
      )}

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
          captions={store.captionsOn && <Captions captions={stage.captions} />}
          reactions={
            view.onStage && (
              <ReactionDock
                handUp={state.handUp}
                emojisOpen={emojisOpen}
                onToggleHand={reactions.handleToggleMeetingHand}
                onToggleEmojis={() => stage.change({ emojisOpen: !emojisOpen })}
                onSendEmoji={reactions.handleSendEmoji}
              />
            )
          }
        >
          <StageArea
            area={view.area}
            selfView={view.selfView}
            localParticipant={localParticipant}
            reactions={reactions.floating}
            frozen={frozen}
          />
          {view.strip.length > 0 && <Filmstrip tiles={view.strip} frozen={frozen} />}
          <SlideCard slide={state.slide} />
        </StageBody>
      )}

      <ControlBar
        view={view}
        isWebinar={isWebinar}
        earLang={store.earLang}
        micOn={localParticipant.isMicrophoneEnabled}
        camOn={localParticipant.isCameraEnabled}
        actions={actions}
        onOpenTranslation={() => stage.openSheet('translation')}
        onOpenChat={() => stage.openSheet('chat')}
        onLeave={onLeave}
      />

      <TranslationAudioModal
        visible={isShown('translation')}
        activeTab={state.translationTab}
        onChangeTab={(translationTab) => stage.change({ translationTab })}
        earLang={store.earLang}
        onSetEarLang={setEarLangPref}
        captionsOn={store.captionsOn}
        onToggleCaptions={setCaptionsOnPref}
        spokenLang={store.spokenLang}
        onSetSpokenLang={setSpokenLangPref}
        outputVolume={state.outputVolume}
        onSetOutputVolume={(outputVolume) => stage.change({ outputVolume })}
        originalVolume={state.originalVolume}
        onSetOriginalVolume={(originalVolume) => stage.change({ originalVolume })}
        isSpeakerRoute={routes.selected === 'speaker'}
        onOpenAudioRoute={openRoutes}
        onClose={stage.closeSheet}
      >
        {routeSheet}
      </TranslationAudioModal>
      {state.sheet !== 'translation' && routeSheet}
      <LiveChatModal
        visible={isShown('chat')}
        messages={store.chatMessages}
        draft={state.chatDraft}
        onChangeDraft={(chatDraft) => stage.change({ chatDraft })}
        onSend={stage.chat.handleSendChat}
        onClose={stage.closeSheet}
      />
      <ParticipantsModal
        visible={isShown('participants')}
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

const styles = StyleSheet.create({
  stage: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center', backgroundColor: studio.canvas },
});
