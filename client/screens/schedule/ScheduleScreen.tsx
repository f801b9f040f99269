import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { EmptyCard } from '../../components/EmptyCard';
import { IconButton } from '../../components/IconButton';
import { useLook } from '../../components/look';
import { Message } from '../../components/Message';
import { MessageDialog } from '../../components/MessageDialog';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import type { TextKey } from '../../core/language/translate';
import { useMeetTranslations } from '../../core/language/ui-language';
import { resolveWebcalUrl } from '../../core/links/outward-links';
import { getMeetStore, setSessionReminder, useMeetStore } from '../../core/state/meet-store';
import { useObservable } from '../../core/state/observable';
import type { ProgramSession } from '../../core/state/types';
import { space, withAlpha } from '../../core/theme';
import { openInApp } from '../../platform/links';
import { allowNotifications, cancelNotification, planNotification } from '../../platform/notifications';
import { firstName } from '../display-name';
import { Page } from '../Page';
import { partitionScheduleSessions } from '../program-sessions';
import { leftToRight, programText } from '../program-texts';
import { joinErrorTexts, openWebinarRoom, programSeat } from '../webinar-room';
import { createBusySessions } from './busy-sessions';
import { CalendarSheet } from './CalendarSheet';
import { toggleReminder, withdrawMovedReminders } from './reminders';
import { SegmentBar } from './SegmentBar';
import { SessionCard } from './SessionCard';

type Problem = { text: TextKey; retry?: () => void };

const openRoomErrorTexts = { ...joinErrorTexts, not_found: 'schedule.connectionRetryError' } as const;

export function ScheduleScreen() {
  const { t, locale } = useMeetTranslations();
  const router = useRouter();
  const { savedProgram, reminders, reminderTimes } = useMeetStore();
  const [busySessions] = useState(createBusySessions);
  const busyIds = useObservable(busySessions);
  const [segment, setSegment] = useState<'upcoming' | 'past'>('upcoming');
  const [problem, setProblem] = useState<Problem | null>(null);
  const [calendarSheetOpen, setCalendarSheetOpen] = useState(false);
  const [calendarLinkCopied, setCalendarLinkCopied] = useState(false);

  const sessions = savedProgram?.sessions;
  const { heroSession, upcomingSessions, pastSessions } = useMemo(
    () => partitionScheduleSessions(sessions ?? []),
    [sessions],
  );

  useEffect(() => {
    withdrawMovedReminders(sessions ?? [], { reminders, reminderTimes }, { setSessionReminder, cancelNotification });
  }, [sessions, reminders, reminderTimes]);

  const openRoom = (session: ProgramSession) =>
    busySessions.run(session.id, async () => {
      const displayName = firstName(getMeetStore().displayName);
      if (!savedProgram) return;
      if (!displayName) {
        setProblem({ text: 'home.errorEmptyName' });
        router.push('/');
        return;
      }
      const error = await openWebinarRoom({
        ...programSeat(savedProgram, session),
        displayName,
        preferredLang: locale,
      });
      if (error) setProblem({ text: openRoomErrorTexts[error], retry: () => openRoom(session) });
    });

  const remind = (session: ProgramSession) =>
    busySessions.run(session.id, async () => {
      const refusal = await toggleReminder(
        session,
        {
          title: programText(session.title, locale, session.slug),
          body: t('schedule.reminderBody', { brand: t('app.name') }),
        },
        {
          reminders: () => getMeetStore().reminders,
          setSessionReminder,
          allowNotifications: () => allowNotifications(t('schedule.title')),
          planNotification,
          cancelNotification,
        },
      );
      if (refusal) setProblem({ text: refusal });
    });

  const subscribeCalendar = async () => {
    if (!savedProgram || (await openInApp(resolveWebcalUrl(savedProgram.slug, savedProgram.calendarToken)))) return;
    setCalendarLinkCopied(false);
    setCalendarSheetOpen(true);
  };

  const card = (session: ProgramSession, isHero = false) => (
    <SessionCard
      key={session.id || session.slug}
      session={session}
      isHero={isHero}
      hasReminder={Boolean(reminders[session.id])}
      isBusy={busyIds.includes(session.id)}
      onOpenRoom={() => openRoom(session)}
      onOpenSummary={() => router.push({ pathname: '/outcomes', params: { sessionId: session.id } })}
      onToggleReminder={() => remind(session)}
    />
  );

  return (
    <Page>
      <Text type="screenTitle" role="heading">
        {t('schedule.title')}
      </Text>
      <TimeZoneLine />
      <View style={styles.regions}>
        <JoinFailureBanner />
        {heroSession && card(heroSession, true)}
        {savedProgram && (
          <Card>
            <Text type="cardTitle" role="heading">
              {programText(savedProgram.title, locale, savedProgram.slug)}
            </Text>
            <Hint>{t('schedule.subscribeHint')}</Hint>
            <Button
              icon="calendar"
              label={t('schedule.subscribeCalendar')}
              style={styles.cardButton}
              onPress={subscribeCalendar}
            />
          </Card>
        )}
        {!sessions?.length && (
          <EmptyCard icon="calendar" title={t('schedule.emptyTitle')} body={t('schedule.emptyBody')} />
        )}
      </View>
      {!!sessions?.length && (
        <View style={styles.list}>
          <SegmentBar
            segments={[
              { value: 'upcoming', label: t('schedule.filterUpcoming', { count: upcomingSessions.length }) },
              { value: 'past', label: t('schedule.filterPast', { count: pastSessions.length }) },
            ]}
            chosen={segment}
            onChoose={setSegment}
          />
          {(segment === 'upcoming' ? upcomingSessions : pastSessions).map((session) => card(session))}
        </View>
      )}
      {savedProgram && (
        <CalendarSheet
          visible={calendarSheetOpen}
          program={savedProgram}
          copied={calendarLinkCopied}
          onCopied={() => setCalendarLinkCopied(true)}
          onClose={() => setCalendarSheetOpen(false)}
        />
      )}
      {problem && (
        <MessageDialog
          title={t('app.name')}
          text={t(problem.text)}
          closeLabel={t(problem.retry ? 'common.cancel' : 'common.close')}
          action={problem.retry && { label: t('common.retry'), onPress: problem.retry }}
          onClose={() => setProblem(null)}
        />
      )}
    </Page>
  );
}

function Hint({ children }: { children: string }) {
  const look = useLook();
  return (
    <Text type="preview" color={look.mut}>
      {children}
    </Text>
  );
}

function TimeZoneLine() {
  const { t } = useMeetTranslations('schedule');
  return <Hint>{`${t('timezonePrefix')}: ${leftToRight(deviceTimeZone())}`}</Hint>;
}

function deviceTimeZone(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || 'Local';
  } catch {
    return 'Local';
  }
}

/** Says that joining the programme's live session from the home screen failed. */
function JoinFailureBanner() {
  const { t } = useMeetTranslations();
  const { warning } = useLook();
  const router = useRouter();
  const { joinError } = useLocalSearchParams<{ joinError?: string }>();
  if (joinError !== '1') return null;
  return (
    <Card style={[styles.banner, { backgroundColor: withAlpha(warning, 0.12), borderColor: withAlpha(warning, 0.35) }]}>
      <Row gap={space.s2}>
        <Message kind="warning" style={styles.fill}>
          {t('schedule.liveJoinUnavailable')}
        </Message>
        <IconButton
          icon="close"
          label={t('common.close')}
          color={warning}
          fill="transparent"
          style={styles.bannerClose}
          // The next failure sets the parameter again and so brings the banner back.
          onPress={() => router.setParams({ joinError: undefined })}
        />
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  regions: { marginTop: space.s6, gap: space.s4 },
  list: { marginTop: space.s6, gap: space.s3 },
  cardButton: { marginTop: space.s3 },
  banner: { marginTop: space.s4 - space.s6, paddingVertical: space.s3 - 1 },
  bannerClose: { marginVertical: -space.s3, marginHorizontal: -space.s3 },
});
