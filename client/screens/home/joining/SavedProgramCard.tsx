/*
 * Draws the home screen's card for a saved programme: its title, the start of the given session
 * and one button. The props supply what is shown, while the busy flag and the error come from the
 * shared join form. The press hands nothing over: the action picks a session from the store by
 * itself, so `session` has to be that same one for the label to match what happens.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { useLook } from '../../../components/look';
import { Message } from '../../../components/Message';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { inOwnDirection } from '../../../core/language/direction';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { useObservable } from '../../../core/state/observable';
import type { ProgramSession, SavedProgram } from '../../../core/state/types';
import { radius, space } from '../../../core/theme';
import { deviceTimeZone, formatDate, titleOf } from '../../program-texts';
import { homeActions, joinForm } from '../home';

type SavedProgramCardProps = {
  program: SavedProgram;
  session: ProgramSession;
  /** Its button is what most people came for. */
  isFirst: boolean;
};

export function SavedProgramCard({ program, session, isFirst }: SavedProgramCardProps) {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  // `busy` is set by a join from elsewhere on the screen too, so the button rests during each of
  // them. `programError` is apart from `joinError`, so that a failure here shows on this card.
  const { busy, programError } = useObservable(joinForm);
  const isLive = session.status === 'live';
  // The time is given in the zone of the device. When the result is empty, the line below shows
  // its label alone, without a colon.
  const start = formatDate(session.startsAt, locale, deviceTimeZone(), {
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
  return (
    <Card>
      <Row gap={space.s2} justify="space-between">
        <Text type="sectionTitle" color={look.mut} style={styles.grows}>
          {t('home.savedSeriesEyebrow')}
        </Text>
        {isLive && (
          <Row gap={space.s2}>
            <View style={[styles.dot, { backgroundColor: look.accent }]} />
            <Text type="sectionTitle" color={look.accent}>
              {t('home.savedSeriesLiveNow')}
            </Text>
          </Row>
        )}
      </Row>
      <Text type="cardTitle" role="heading" style={styles.title}>
        {inOwnDirection(titleOf(program, locale))}
      </Text>
      {(isLive || session.status === 'upcoming') && (
        <Text type="preview" color={look.mut}>
          {start ? `${t('home.savedSeriesNext')}: ${start}` : t('home.savedSeriesNext')}
        </Text>
      )}
      <Message style={styles.message}>{programError && t(programError)}</Message>
      <Button
        kind={isFirst ? 'filled' : 'outlined'}
        icon={isLive ? 'play' : 'calendar'}
        label={t(isLive ? 'home.savedSeriesJoinLive' : 'home.savedSeriesOpenSchedule')}
        disabled={busy}
        onPress={homeActions.handleJoinSavedProgram}
        style={styles.button}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  grows: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: radius.avatar },
  title: { marginTop: space.s1 },
  message: { marginTop: space.s2 },
  button: { marginTop: space.s3 },
});
