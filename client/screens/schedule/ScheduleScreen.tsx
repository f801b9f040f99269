/*
 * Draws the saved programme's sessions, the featured one on top and the others in an upcoming and
 * a past list, and carries out what their cards ask for. Programme and reminders come from the
 * store; the chosen list, the message and the busy sessions belong to this screen. Taps on a room
 * or a reminder run through `busySessions`, and a reason that comes back is shown in one dialog.
 */
import { useRouter } from 'expo-router';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyCard } from '../../components/EmptyCard';
import { useLook } from '../../components/look';
import { MessageDialog } from '../../components/MessageDialog';
import { Text } from '../../components/Text';
import { leftToRight } from '../../core/language/direction';
import type { TextKey } from '../../core/language/translate';
import { getMeetLocale, useMeetTranslations } from '../../core/language/ui-language';
import { getMeetStore, setSessionReminder, useMeetStore } from '../../core/state/meet-store';
import type { ProgramSession } from '../../core/state/types';
import { space } from '../../core/theme';
import { allowNotifications, cancelNotification, planNotification } from '../../platform/notifications';
import { Page } from '../Page';
import { partitionScheduleSessions } from '../program-sessions';
import { deviceTimeZone, titleOf } from '../program-texts';
import { toggleReminder } from '../reminders';
import { useCloseWhenAway } from '../use-close-when-away';
import { createBusySessions } from './busy-sessions';
import { CalendarCard } from './CalendarCard';
import { JoinFailureBanner } from './JoinFailureBanner';
import { openSessionRoom } from './open-session-room';
import { SegmentBar } from './SegmentBar';
import { SessionCard } from './SessionCard';

/**
 * Works without a saved programme too: the lists are then empty, the calendar card is left out and
 * the empty card stands in their place.
 */
export function ScheduleScreen() {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  const router = useRouter();
  const savedProgram = useMeetStore((store) => store.savedProgram);
  const reminders = useMeetStore((store) => store.reminders);
  // The function itself is passed, so React calls it once and each drawing gets the same object.
  // The screen doesn't subscribe to it: only a card's action follows the busy ids.
  const [busySessions] = useState(createBusySessions);
  const [segment, setSegment] = useState<'upcoming' | 'past'>('upcoming');
  // `retry` also decides how the dialog looks and behaves. With it there are a cancel and a retry
  // button; without it there is only a close button, and the message may outlast a change of
  // screen.
  const [problem, setProblem] = useState<{ text: TextKey; retry?: () => void } | null>(null);
  // The message about a missing name is meant to be read over the home screen.
  useCloseWhenAway(problem?.retry !== undefined, () => setProblem(null));

  // Asked at each drawing, since it may have changed, and then shared by the line below the title
  // and all cards.
  const timeZone = deviceTimeZone();
  const sessions = savedProgram?.sessions;
  const { heroSession, upcomingSessions, pastSessions } = useMemo(
    () => partitionScheduleSessions(sessions ?? []),
    [sessions],
  );

  // A second tap on the same session is dropped while the first is under way. Other sessions
  // aren't held up.
  const handleOpenRoom = (session: ProgramSession) =>
    busySessions.run(session.id, async () => {
      // The language is read at the call, not taken from the drawing: a retry from the dialog can
      // come much later.
      const reason = await openSessionRoom(session, getMeetLocale());
      if (reason === 'home.errorEmptyName') {
        // Given without a retry, because a new attempt would fail in the same way until a name is
        // entered. That also keeps the message open when the next line leaves this screen.
        setProblem({ text: reason });
        // There is the field for it.
        router.push('/');
      } else if (reason) {
        // The retry goes through the whole handler again. By the time it can be pressed, the first
        // run has ended and released the session's id, so it isn't dropped as a second tap.
        setProblem({ text: reason, retry: () => handleOpenRoom(session) });
      }
    });

  // Shares the busy ids with opening the room, so one session never does both at once.
  const handleToggleReminder = (session: ProgramSession) =>
    busySessions.run(session.id, async () => {
      // The words are fixed when the reminder is planned. A later change of language doesn't reach
      // a notification that is already waiting.
      const words = {
        title: titleOf(session, locale),
        body: t('schedule.reminderBody', { brand: t('app.name') }),
      };
      const reason = await toggleReminder(session, words, {
        // Must read the store anew at each call. `toggleReminder` asks once before and once after
        // the permission prompt, and the `reminders` of this drawing would miss one that was set
        // in between.
        reminders: () => getMeetStore().reminders,
        setSessionReminder,
        allowNotifications: () => allowNotifications(t('schedule.title')),
        planNotification,
        cancelNotification,
      });
      // Null needs no message: the card shows by `hasReminder` whether a reminder is noted now.
      if (reason) setProblem({ text: reason });
    });

  // The key falls back to the slug because a session's id can be empty. The featured session and
  // those in the lists use the same card and handlers.
  const card = (session: ProgramSession, isHero = false) => (
    <SessionCard
      key={session.id || session.slug}
      session={session}
      timeZone={timeZone}
      isHero={isHero}
      hasReminder={Boolean(reminders[session.id])}
      busySessions={busySessions}
      onOpenRoom={() => handleOpenRoom(session)}
      onOpenSummary={() => router.push({ pathname: '/outcomes', params: { sessionId: session.id } })}
      onToggleReminder={() => handleToggleReminder(session)}
    />
  );

  // The empty card also appears for a programme that has no sessions yet, then together with its
  // calendar card. The tabs need at least one session, but a chosen tab may still be empty, as its
  // count of 0 tells.
  return (
    <Page>
      <Text type="screenTitle" role="heading">
        {t('schedule.title')}
      </Text>
      <Text type="preview" color={look.mut}>
        {`${t('schedule.timezonePrefix')}: ${leftToRight(timeZone)}`}
      </Text>
      <View style={styles.regions}>
        <JoinFailureBanner />
        {heroSession && card(heroSession, true)}
        {savedProgram && <CalendarCard program={savedProgram} />}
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

const styles = StyleSheet.create({
  regions: { marginTop: space.s6, gap: space.s4 },
  list: { marginTop: space.s6, gap: space.s3 },
});
