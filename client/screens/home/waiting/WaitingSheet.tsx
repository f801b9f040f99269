/*
 * Draws the waiting room as a dialog over the home screen, fed by the shared join form. The dialog
 * is open as long as the form holds a `waiting` record, and the status in that record picks the
 * texts, the colour of the body and the buttons. Nothing here asks the service: presses go to
 * homeActions, and changes of the form arrive through the observable. While the status is
 * 'waiting', the contents also keep the phone awake.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { useLook } from '../../../components/look';
import { Sheet } from '../../../components/Sheet';
import { Text } from '../../../components/Text';
import { useLastShown } from '../../../components/use-presence';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { useObservable } from '../../../core/state/observable';
import { radius, space, withAlpha } from '../../../core/theme';
import { keepAwake, letSleep } from '../../../platform/keep-awake';
import { homeActions, joinForm } from '../home';
import { LanguageButton } from '../LanguageButton';
import { LanguagePickerModal } from '../LanguagePickerModal';
import type { WaitingRoomState } from './waiting-state';

/**
 * Keyed by the status of the guest, so a status added to WaitingRoomState needs its entry here
 * before the lookups pass the type check.
 */
const texts = {
  waiting: { title: 'home.waitingTitle', body: 'home.waitingBody' },
  denied: { title: 'home.deniedTitle', body: 'home.waitingDenied' },
  locked: { title: 'home.lockedTitle', body: 'home.waitingLocked' },
} as const;

/** Stands over the home screen for as long as the guest waits, or until the refusal was read. */
export function WaitingSheet() {
  const { t } = useMeetTranslations();
  const { waiting } = useObservable(joinForm);
  // The contents are drawn from `shown`, while `visible` follows `waiting` itself, so the two
  // needn't change together. `shown` may be empty, and the label then falls back to the waiting
  // title.
  const shown = useLastShown(waiting);
  return (
    <Sheet
      kind="dialog"
      visible={waiting !== null}
      onClose={homeActions.leaveWaitingRoom}
      label={t(texts[shown?.status ?? 'waiting'].title)}
      modal
      dim={0.6}
    >
      {shown && <Waiting {...shown} />}
    </Sheet>
  );
}

/**
 * One layout serves the three statuses. On 'denied' or 'locked' the spinner goes, the body takes
 * the danger colour and a retry button replaces the choice of language; cancel stays throughout.
 * `reconnecting` is separate from the status, so a lost connection only adds a band and the guest
 * still counts as waiting.
 */
function Waiting({ code, displayName, preferredLang, status, reconnecting }: WaitingRoomState) {
  const { t } = useMeetTranslations();
  const look = useLook();
  const [languagesOpen, setLanguagesOpen] = useState(false);
  const isWaiting = status === 'waiting';

  useEffect(() => {
    if (!isWaiting) return;
    // A sleeping phone asks nobody, so the host would let the guest in for nothing.
    keepAwake('waiting room');
    // Runs when the status leaves 'waiting' or the contents unmount. After a refusal the phone may
    // therefore sleep although the dialog is still open.
    return () => letSleep('waiting room');
  }, [isWaiting]);

  return (
    <View style={styles.content}>
      <View style={[styles.code, { backgroundColor: look.well }]}>
        <Text type="sectionTitle" ltr centred style={styles.codeText}>
          {code.toUpperCase()}
        </Text>
      </View>
      {isWaiting && (
        <ActivityIndicator
          aria-label={t('home.waitingTitle')}
          size="large"
          color={look.accent}
          style={styles.spinner}
        />
      )}
      <Text type="screenTitle" role="heading" centred style={styles.title}>
        {t(texts[status].title)}
      </Text>
      {displayName !== '' && (
        <Text type="listName" centred style={styles.name}>
          {displayName}
        </Text>
      )}
      <Text isNews color={isWaiting ? look.mut : look.danger} centred style={styles.body}>
        {t(texts[status].body)}
      </Text>
      {reconnecting && (
        <View style={[styles.band, { backgroundColor: withAlpha(look.warning, 0.16) }]}>
          <Text isNews type="sectionTitle" color={look.warning} centred>
            {t('home.waitingReconnecting')}
          </Text>
        </View>
      )}
      <View style={styles.buttons}>
        {isWaiting ? (
          <LanguageButton kind="field" language={preferredLang} onPress={() => setLanguagesOpen(true)} />
        ) : (
          <Button kind="filled" label={t('common.retry')} onPress={homeActions.handleRetry} />
        )}
        <Button label={t('common.cancel')} onPress={homeActions.leaveWaitingRoom} />
      </View>
      <LanguagePickerModal
        visible={languagesOpen}
        selected={preferredLang}
        onSelect={homeActions.chooseListeningLanguage}
        onClose={() => setLanguagesOpen(false)}
      />
    </View>
  );
}

/**
 * The parts are set apart by their own top margins, so one that is left out, such as the spinner
 * or the name, leaves no gap behind.
 */
const styles = StyleSheet.create({
  content: { paddingTop: space.s1 },
  code: {
    alignSelf: 'center',
    maxWidth: '100%',
    paddingVertical: space.s2,
    paddingHorizontal: space.s4,
    borderRadius: radius.avatar,
  },
  codeText: { letterSpacing: 0.5 },
  spinner: { marginTop: space.s6 },
  title: { marginTop: space.s5 },
  name: { marginTop: space.s1 },
  body: { marginTop: space.s2 },
  // From edge to edge of the dialog, or it would look like a button.
  band: { marginTop: space.s4, marginHorizontal: -space.s5, padding: space.s2 },
  buttons: { marginTop: space.s6, gap: space.s2 },
});
