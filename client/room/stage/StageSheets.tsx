/*
 * Connects the translation and chat sheets to the stage's state and the store. Both are memoized
 * and subscribe by themselves, so a new message or a moved slider reaches them directly, and a
 * render of the stage passes them by while their props stay the same. Changes go back through
 * `stage.change`, the stage's handlers or the preference setters.
 */
import { memo } from 'react';
import { setCaptionsOnPref, setEarLangPref, setSpokenLangPref, useMeetStore } from '../../core/state/meet-store';
import { useObservable } from '../../core/state/observable';
import type { AudioRouteState } from '../audio/route-controller';
import type { Stage } from './logic/stage';
import { AudioRouteModal } from './sheets/AudioRouteModal';
import { LiveChatModal } from './sheets/LiveChatModal';
import { TranslationAudioModal } from './sheets/TranslationAudioModal';

// What these sheets show has nothing to do with the people on the stage, so they follow their own sources.

type StageSheetProps = { stage: Stage; minimized: boolean };

type TranslationSheetProps = StageSheetProps & {
  routes: AudioRouteState;
  selectRoute: (route: string) => void;
};

export const TranslationSheet = memo(function TranslationSheet(props: TranslationSheetProps) {
  const { stage, minimized, routes, selectRoute } = props;
  const { sheet, routesOpen, translationTab, outputVolume, originalVolume } = useObservable(stage.state);
  const earLang = useMeetStore((store) => store.earLang);
  const captionsOn = useMeetStore((store) => store.captionsOn);
  const spokenLang = useMeetStore((store) => store.spokenLang);
  // Leaves out `minimized` on purpose of placement: minimizing hides both sheets through
  // `visible`, but doesn't move the route sheet to another parent, which would mount it anew.
  const isOpen = sheet === 'translation';
  // Rendered in exactly one of two places: inside the translation sheet while that is the chosen
  // one, so that it can open on top of it, and otherwise beside it.
  const routeSheet = (
    <AudioRouteModal
      visible={routesOpen && !minimized}
      routeState={routes}
      onSelectRoute={selectRoute}
      onClose={stage.closeRoutes}
    />
  );
  return (
    <>
      <TranslationAudioModal
        visible={isOpen && !minimized}
        activeTab={translationTab}
        onChangeTab={(tab) => stage.change({ translationTab: tab })}
        earLang={earLang}
        onSetEarLang={setEarLangPref}
        captionsOn={captionsOn}
        onToggleCaptions={setCaptionsOnPref}
        spokenLang={spokenLang}
        onSetSpokenLang={setSpokenLangPref}
        outputVolume={outputVolume}
        onSetOutputVolume={(volume) => stage.change({ outputVolume: volume })}
        originalVolume={originalVolume}
        onSetOriginalVolume={(volume) => stage.change({ originalVolume: volume })}
        isSpeakerRoute={routes.selected === 'speaker'}
        onOpenAudioRoute={stage.openRoutes}
        onClose={stage.closeSheet}
      >
        {isOpen && routeSheet}
      </TranslationAudioModal>
      {!isOpen && routeSheet}
    </>
  );
});

/**
 * `canSend` comes from the stage as a prop, since neither source that the sheet follows would
 * report its change.
 */
type ChatSheetProps = StageSheetProps & { canSend: boolean };

export const ChatSheet = memo(function ChatSheet({ stage, minimized, canSend }: ChatSheetProps) {
  // The draft is kept in the stage's state, so closing the sheet or minimizing the room doesn't
  // lose it.
  const { sheet, chatDraft } = useObservable(stage.state);
  const messages = useMeetStore((store) => store.chatMessages);
  return (
    <LiveChatModal
      visible={sheet === 'chat' && !minimized}
      messages={messages}
      draft={chatDraft}
      maxLength={stage.chat.maxLength}
      canSend={canSend}
      onChangeDraft={(draft) => stage.change({ chatDraft: draft })}
      onSend={stage.chat.handleSendChat}
      onClose={stage.closeSheet}
    />
  );
});
