import { StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { useLook } from '../../../components/look';
import { Message } from '../../../components/Message';
import { Row } from '../../../components/Row';
import { SwitchRow } from '../../../components/SwitchRow';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { useMeetStore } from '../../../core/state/meet-store';
import { useObservable } from '../../../core/state/observable';
import { radius, space } from '../../../core/theme';
import { shareLink } from '../../../platform/share';
import { hostSignIn, meetingActions, meetingCard } from '../home';
import { HostSignInSheet } from './HostSignInSheet';
import { WorkspaceRow } from './WorkspaceRow';

/** Starts a meeting and hands out its link. */
export function CreateMeetingCard({ isCovered }: { isCovered: boolean }) {
  const { t } = useMeetTranslations();
  const look = useLook();
  const staffHost = useMeetStore((store) => store.staffHost);
  const { waitingRoom, creating, entering, error, created } = useObservable(meetingCard);
  const copied = useObservable(meetingActions.copyNotice);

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
            <Text type="preview" ltr selectable style={styles.linkText}>
              {created.publicUrl}
            </Text>
          </View>
          <Row gap={space.s2} wrap align="stretch">
            <Button half icon="share" label={t('home.shareLinkButton')} onPress={() => shareLink(created.publicUrl)} />
            <Button
              half
              icon={copied ? 'check' : 'copy'}
              label={t(copied ? 'home.copiedLinkButton' : 'home.copyLinkButton')}
              onPress={() => meetingActions.copyUrl(created.publicUrl)}
            />
          </Row>
          <Button
            kind="outlined"
            icon="video"
            label={t('home.enterCreatedRoom')}
            busy={entering}
            onPress={meetingActions.handleEnterRoom}
            style={styles.enter}
          />
        </View>
      )}
      <HostSignInSheet isHidden={isCovered} card={meetingCard} signIn={hostSignIn} />
    </Card>
  );
}

const styles = StyleSheet.create({
  switch: { marginVertical: space.s1 },
  // The row has room of its own below the switch.
  lastSwitch: { marginTop: space.s1, marginBottom: -space.s2 },
  created: { marginTop: space.s1, paddingTop: space.s4, gap: space.s3, borderTopWidth: 1 },
  link: { padding: space.s3, borderRadius: radius.tap },
  linkText: { textAlign: 'left' },
  enter: { marginTop: space.s2 - space.s3 },
});
