/*
 * Draws the part of the home tab where a meeting is started: the button, the waiting-room switch,
 * and below them an error or the new link with its share, copy and enter buttons. The component
 * keeps no state of its own; it observes the shared meeting card and hands presses to the shared
 * actions, whose changes come back through that card. A local hook brings fresh news into view,
 * but waits until the screen is focused and uncovered and the sheets have gone. The sign-in sheet
 * is mounted here too and opens by the same card's state.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type Text as NativeText, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { CopyButton } from '../../../components/CopyButton';
import { useLook } from '../../../components/look';
import { Message } from '../../../components/Message';
import { Row } from '../../../components/Row';
import { SwitchRow } from '../../../components/SwitchRow';
import { Text } from '../../../components/Text';
import { isTyping } from '../../../components/TextField';
import { whenSheetsHaveGone } from '../../../components/use-presence';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { useMeetStore } from '../../../core/state/meet-store';
import { useObservable } from '../../../core/state/observable';
import { radius, space } from '../../../core/theme';
import { readFrom } from '../../../platform/screen-reader';
import { shareLink } from '../../../platform/share';
import { hostSignIn, meetingActions, meetingCard } from '../home';
import { HostSignInSheet } from './HostSignInSheet';
import { WorkspaceRow } from './WorkspaceRow';

/**
 * While isCovered is true, news is held back and the sign-in sheet is hidden, though the card's
 * signInOpen stays as it is. The scrolling itself belongs to the caller.
 */
type CreateMeetingCardProps = { isCovered: boolean; scrollToEnd: () => void };

/** Starts a meeting and hands out its link. */
export function CreateMeetingCard({ isCovered, scrollToEnd }: CreateMeetingCardProps) {
  const { t } = useMeetTranslations();
  const look = useLook();
  const staffHost = useMeetStore((store) => store.staffHost);
  // The two busy flags differ in reach: creating also disables sharing, copying and entering,
  // because the link below is about to be replaced, while entering only occupies its own button.
  const { waitingRoom, creating, entering, error, created } = useObservable(meetingCard);
  const copied = useObservable(meetingActions.copyNotice);
  const link = useRef<NativeText>(null);
  // The hook stands first on purpose. Behind a false isCovered check, && would skip it in some
  // renders, which React does not allow.
  const canSee = useIsFocused() && !isCovered;
  useShowWhenNew(error, canSee, scrollToEnd);
  useShowWhenNew(created, canSee, () => {
    scrollToEnd();
    // On "Start a meeting", where a closing sheet leaves the focus, one more Enter would create another.
    readFrom(link.current);
  });

  // The headline's key is the meeting's code, so a second meeting mounts a new headline instead of
  // reusing the one already there.
  return (
    <Card>
      {staffHost && staffHost.workspaces.length > 1 && <WorkspaceRow host={staffHost} signIn={hostSignIn} />}
      <Button
        icon="link"
        label={t(creating ? 'home.creatingMeeting' : 'home.newMeetingButton')}
        busy={creating}
        onPress={() => meetingActions.runCreate()}
      />
      <View style={created || error ? styles.switch : styles.lastSwitch}>
        <SwitchRow
          label={t('home.waitingRoomToggle')}
          value={waitingRoom}
          onChange={meetingActions.changeWaitingRoom}
        />
      </View>
      <Message>{error && t(error)}</Message>
      {created && (
        <View style={[styles.created, { borderColor: look.line }]}>
          <Text key={created.externalCode} isNews type="sectionTitle" color={look.accent}>
            {t('home.createdLinkLabel')}
          </Text>
          <View style={[styles.link, { backgroundColor: look.well }]}>
            <Text ref={link} type="preview" ltr selectable style={styles.linkText}>
              {created.publicUrl}
            </Text>
          </View>
          <Row gap={space.s2} wrap align="stretch">
            <Button
              half
              icon="share"
              label={t('home.shareLinkButton')}
              disabled={creating}
              onPress={() => shareLink(created.publicUrl)}
            />
            <CopyButton
              label={t('home.copyLinkButton')}
              copiedLabel={t('home.copiedLinkButton')}
              copied={copied}
              disabled={creating}
              onPress={() => meetingActions.copyUrl(created.publicUrl)}
            />
          </Row>
          <Button
            kind="outlined"
            icon="video"
            label={t('home.enterCreatedRoom')}
            busy={entering}
            disabled={creating}
            onPress={meetingActions.handleEnterRoom}
            style={styles.enter}
          />
        </View>
      )}
      <HostSignInSheet isHidden={isCovered} card={meetingCard} signIn={hostSignIn} />
    </Card>
  );
}

/** Shows what comes below the button, often below the page's visible end too, as soon as the user can see it. */
function useShowWhenNew(news: object | string | null, canSee: boolean, show: () => void): void {
  // A change of language draws the screen anew with what is known already.
  const known = useRef(news);
  // Callers may pass a new function in every render, as the one for the created link is. The
  // effect event calls the latest one without making the effect run again for it.
  const showNow = useEffectEvent(show);
  useEffect(() => {
    // News that arrives out of sight is not marked as known here. The effect runs again when
    // canSee turns true, and shows it then.
    if (!canSee || news === known.current) return;
    return whenSheetsHaveGone(() => {
      // Null is recorded as well, so an error that was cleared and comes back with the same text
      // counts as new. News that arrives while somebody types is also recorded, and is therefore
      // not scrolled to later.
      known.current = news;
      if (news && !isTyping()) showNow();
    });
  }, [news, canSee]);
}

/**
 * The created block sets space.s3 between its children. The margin of enter adds s2 - s3 to that,
 * which leaves s2 above the button.
 */
const styles = StyleSheet.create({
  switch: { marginVertical: space.s1 },
  // The row has room of its own below the switch.
  lastSwitch: { marginTop: space.s1, marginBottom: -space.s2 },
  created: { marginTop: space.s1, paddingTop: space.s4, gap: space.s3, borderTopWidth: 1 },
  link: { padding: space.s3, borderRadius: radius.tap },
  linkText: { textAlign: 'left' },
  enter: { marginTop: space.s2 - space.s3 },
});
