import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconName } from '../../../components/Icon';
import { Row } from '../../../components/Row';
import { Sheet } from '../../../components/Sheet';
import { isTyping } from '../../../components/TextField';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { space } from '../../../core/theme';
import type { TranslationTab } from '../logic/stage-state';
import { useTightWords } from '../use-narrow';
import { AudioTab } from './AudioTab';
import { CaptionsTab } from './CaptionsTab';
import { OptionButton } from './OptionButton';
import { VoiceTab } from './VoiceTab';

type TranslationAudioModalProps = {
  visible: boolean;
  activeTab: TranslationTab;
  onChangeTab: (tab: TranslationTab) => void;
  /** Null for the original voices. */
  earLang: string | null;
  onSetEarLang: (language: string | null) => void;
  captionsOn: boolean;
  onToggleCaptions: (captionsOn: boolean) => void;
  spokenLang: string;
  onSetSpokenLang: (language: string) => void;
  /** All of the room's sound, in percent. */
  outputVolume: number;
  onSetOutputVolume: (volume: number) => void;
  /** The speakers' own voices under interpretation, in percent. */
  originalVolume?: number;
  onSetOriginalVolume?: (volume: number) => void;
  isSpeakerRoute?: boolean;
  onOpenAudioRoute: () => void;
  onClose: () => void;
  /** What opens over this sheet. */
  children?: ReactNode;
};

/** The tabs stay where they are while the content below them changes. */
const LEAST_HEIGHT = 564;

/** On a lower screen the list of languages would have no height left beside what stands above it. */
const LOW = 600;

/** The list begins up to 256 points down, with large letters further. */
const ROOM_FOR_LIST = 350;

/** In which language one listens, reads and speaks, and how loud the room is. */
export function TranslationAudioModal(props: TranslationAudioModalProps) {
  const { visible, activeTab, onChangeTab, originalVolume = 50, isSpeakerRoute = false, onClose, children } = props;
  const { t } = useMeetTranslations();
  const insets = useSafeAreaInsets();
  const endSpace = Math.max(insets.bottom, space.s4);
  // Here and not in the tabs: a closed sheet draws none of them.
  const [earQuery, setEarQuery] = useState('');
  const [spokenQuery, setSpokenQuery] = useState('');
  const [isExpanded, setIsExpanded] = useState(false);

  // The words say more than the icons where there is no room for both.
  const hasTightWords = useTightWords();
  const { height, fontScale } = useWindowDimensions();
  const scrolls = activeTab === 'audio' || height < LOW;
  const page = useRef<ScrollView>(null);
  const searchTop = useRef(0);
  const noteSearchTop = ({ nativeEvent }: LayoutChangeEvent) => {
    searchTop.current = nativeEvent.layout.y;
  };
  useEffect(() => {
    // Above a phone's keyboard there may be no room for what stands before the search as well.
    if (isTyping()) page.current?.scrollTo({ y: searchTop.current, animated: false });
  }, [earQuery, spokenQuery]);
  const tab = (id: TranslationTab, label: string, icon: IconName) => (
    <OptionButton
      kind="tab"
      label={label}
      icon={hasTightWords ? undefined : icon}
      chosen={id === activeTab}
      onPress={() => onChangeTab(id)}
    />
  );
  return (
    <Sheet
      visible={visible}
      title={t('room.sheetTitle')}
      closeLabel={t('common.close')}
      minHeight={LEAST_HEIGHT}
      dim={0.6}
      toTheEdge
      onClose={onClose}
    >
      <Row role="tablist" gap={space.s2} style={styles.tabs}>
        {tab('ear', t('room.tabVoice'), 'headphones')}
        {tab('cc', t('room.tabCaptions'), 'translate')}
        {tab('audio', t('room.tabAudio'), 'speaker')}
      </Row>
      {/* In every case the same view: another would take the focus from the search when a browser's keyboard opens. */}
      <ScrollView
        key={activeTab}
        ref={page}
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.content}
        contentContainerStyle={[
          styles.inContent,
          scrolls
            ? { paddingBottom: endSpace }
            : // The list of languages then takes the height that is left, and always has some.
              { flexShrink: 1, minHeight: ROOM_FOR_LIST * Math.max(1, fontScale) },
        ]}
      >
        {activeTab === 'ear' && (
          <VoiceTab
            earLang={props.earLang}
            onSetEarLang={props.onSetEarLang}
            query={earQuery}
            onChangeQuery={setEarQuery}
            onSearchLayout={noteSearchTop}
            endSpace={scrolls ? 0 : endSpace}
          />
        )}
        {activeTab === 'cc' && (
          <CaptionsTab
            captionsOn={props.captionsOn}
            onToggleCaptions={props.onToggleCaptions}
            spokenLang={props.spokenLang}
            onSetSpokenLang={props.onSetSpokenLang}
            isExpanded={isExpanded}
            onExpand={setIsExpanded}
            query={spokenQuery}
            onChangeQuery={setSpokenQuery}
            onSearchLayout={noteSearchTop}
            endSpace={scrolls ? 0 : endSpace}
          />
        )}
        {activeTab === 'audio' && (
          <AudioTab
            outputVolume={props.outputVolume}
            onSetOutputVolume={props.onSetOutputVolume}
            originalVolume={originalVolume}
            onSetOriginalVolume={props.onSetOriginalVolume}
            isSpeakerRoute={isSpeakerRoute}
            onOpenAudioRoute={props.onOpenAudioRoute}
          />
        )}
      </ScrollView>
      {children}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  tabs: { marginBottom: space.s4 },
  // Room for the marks of the keyboard focus.
  content: { marginTop: -space.s1, marginHorizontal: -space.s1 },
  inContent: { paddingTop: space.s1, paddingHorizontal: space.s1 },
});
