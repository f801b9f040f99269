import { useNavigation, useRoute } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, type ScrollView, StyleSheet, View } from 'react-native';
import { useLook } from '../../components/look';
import { Text } from '../../components/Text';
import { useReducedMotion } from '../../components/use-reduced-motion';
import { asRecord, asText } from '../../core/json';
import { useChosenLocale, useMeetTranslations } from '../../core/language/ui-language';
import { parseJoinInput } from '../../core/links/join-input';
import { getMeetStore, isRoomInFront, setRoomMinimized, useMeetStore } from '../../core/state/meet-store';
import { useObservable } from '../../core/state/observable';
import { space } from '../../core/theme';
import { openedLink } from '../../platform/kept-code';
import { Page } from '../Page';
import { pickNextOrLiveSession } from '../program-sessions';
import { useCloseWhenAway } from '../use-close-when-away';
import { HomeHeader } from './HomeHeader';
import { homeActions, joinForm } from './home';
import { CreateMeetingCard } from './hosting/CreateMeetingCard';
import { JoinCard } from './joining/JoinCard';
import { QrJoinModal } from './joining/QrJoinModal';
import { SavedProgramCard } from './joining/SavedProgramCard';
import { LanguagePickerModal } from './LanguagePickerModal';

/** The first tab: everything that leads into a meeting. */
export function HomeJoinScreen() {
  const { t } = useMeetTranslations();
  const language = useChosenLocale();
  const look = useLook();
  const displayName = useMeetStore((store) => store.displayName);
  const savedProgram = useMeetStore((store) => store.savedProgram);
  const roomCoversScreen = useMeetStore(isRoomInFront);
  const { code, waiting } = useObservable(joinForm);
  const page = useRef<ScrollView>(null);
  const reducedMotion = useReducedMotion();
  const [openSheet, setOpenSheet] = useState<'languages' | 'scanner' | null>(null);
  const closeSheet = () => setOpenSheet(null);
  useCloseWhenAway(openSheet !== null, closeSheet);

  useEffect(() => joinForm.takeOverName(displayName), [displayName]);
  useCodeOfOpenedLink(() => {
    // A host's page stands at the meeting that he has created, below the field.
    page.current?.scrollTo({ y: 0, animated: false });
    closeSheet();
  });

  // Sheets would lie over the room as well, and keep the waiting room from showing.
  const isCovered = waiting !== null || roomCoversScreen;
  if (openSheet && isCovered) closeSheet();

  const session = savedProgram && pickNextOrLiveSession(savedProgram.sessions);
  const isProgramFirst = session !== null && code.trim() === '';
  return (
    <>
      <Page ref={page}>
        <HomeHeader onLanguagePress={() => setOpenSheet('languages')} />
        <View style={styles.heading}>
          <Text type="screenTitle" role="heading">
            {t('home.title')}
          </Text>
          <Text color={look.mut}>{t('home.subtitle')}</Text>
        </View>
        <View style={styles.cards}>
          {savedProgram && session && (
            <SavedProgramCard program={savedProgram} session={session} isFirst={isProgramFirst} />
          )}
          <JoinCard isFirst={!isProgramFirst} onScanPress={() => setOpenSheet('scanner')} />
          <CreateMeetingCard
            isCovered={isCovered}
            scrollToEnd={() => page.current?.scrollToEnd({ animated: !reducedMotion })}
          />
        </View>
      </Page>
      <LanguagePickerModal
        visible={openSheet === 'languages'}
        selected={language}
        onSelect={homeActions.chooseAppLanguage}
        onClose={closeSheet}
      />
      <QrJoinModal
        visible={openSheet === 'scanner'}
        onScanned={(scanned) => {
          closeSheet();
          homeActions.handleQrScanned(scanned);
        }}
        onClose={closeSheet}
      />
    </>
  );
}

/** An opened link fills the code field, and again when the same link is opened once more. */
function useCodeOfOpenedLink(showField: () => void): void {
  // expo-router 57.0: its own hook for parameters decodes them twice, which would garble the pass in the link.
  const code = asText(asRecord(useRoute().params)?.code);
  const navigation = useNavigation<{ setParams(params: { code: undefined }): void }>();
  const showFieldNow = useEffectEvent(showField);
  useEffect(() => {
    if (!code || code === openedLink.get()) return;
    openedLink.keep(code);
    joinForm.change({ code, detected: null });
    // A browser's address goes on naming the link: built-in ones of messengers hand it to a real one.
    if (Platform.OS === 'web') return;
    showFieldNow();
    // A call in front would hide what the link has brought. Whoever comes back to it by its own link wants just that.
    const { activeRoom } = getMeetStore();
    if (activeRoom && activeRoom.codeOrSlug !== parseJoinInput(code)?.codeOrSlug) setRoomMinimized(true);
    // A tick later: a screen that a link has launched is drawn before its navigator takes changes.
    const clearing = setTimeout(() => navigation.setParams({ code: undefined }));
    return () => clearTimeout(clearing);
  }, [code, navigation]);
}

const styles = StyleSheet.create({
  heading: { marginVertical: space.s6, gap: space.s1 },
  cards: { gap: space.s4 },
});
