/*
 * Draws one session: its facts and status, title, start and speaker, an earlier date if it was
 * moved, and one action that fits its state. `SessionCard` does the text and passes the rest of
 * its props to `SessionAction`, which picks between room, summary, reminder and a plain note. Only
 * that inner part follows the busy ids, and the work behind the buttons is left to the parent's
 * callbacks.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { Icon } from '../../components/Icon';
import { useLook } from '../../components/look';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { inOwnDirection, leftToRight } from '../../core/language/direction';
import { useMeetTranslations } from '../../core/language/ui-language';
import type { Readable } from '../../core/state/observable';
import type { ProgramSession } from '../../core/state/types';
import { hit, space } from '../../core/theme';
import { formatDate, titleOf } from '../program-texts';
import { startsSoon } from '../reminders';

type SessionCardProps = {
  session: ProgramSession;
  /**
   * Comes from the parent, because asking the device for it is slow and all cards need the same
   * one.
   */
  timeZone: string;
  /** The session that the schedule features: its button fills the card. */
  isHero?: boolean;
  hasReminder: boolean;
  /**
   * The source itself and not a boolean, so that a change needn't pass through the parent and draw
   * all cards again.
   */
  busySessions: Readable<readonly string[]>;
  onOpenRoom: () => void;
  onOpenSummary: () => void;
  onToggleReminder: () => void;
};

/**
 * `action` gathers what the card itself doesn't use: `hasReminder`, `busySessions` and the three
 * callbacks.
 */
export function SessionCard({ session, timeZone, isHero = false, ...action }: SessionCardProps) {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  const { sessionNumber, durationMin, status, startsAt, speakerName, rescheduledFrom } = session;
  const isLive = status === 'live';
  // Any status but 'live' and 'completed' is shown as upcoming. The text key and the colour table
  // below therefore meet three values only.
  const shownStatus = isLive || status === 'completed' ? status : 'upcoming';
  // Compared with `undefined`, so that a 0 is still shown. A missing fact becomes false and is
  // filtered out before joining, so a session with only a duration gets no stray dot.
  const facts = [
    sessionNumber !== undefined && t('schedule.sessionLabel', { number: sessionNumber }),
    durationMin !== undefined && t('schedule.durationMin', { minutes: durationMin }),
  ];
  // Empty without a start, and the service's own text when that is no date. Where the device can't
  // name months in this language, `formatDate` drops the weekday and writes figures.
  const start = formatDate(startsAt, locale, timeZone, {
    weekday: 'short',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
  // The dot between start and speaker needs both. If either is an empty string, the `&&` chain
  // yields that empty string, which adds nothing to the text.
  return (
    <Card kind={isLive ? 'live' : 'plain'}>
      <Row gap={space.s3} align="baseline" justify="space-between">
        <Text type="sectionTitle" color={isLive ? look.accent : look.mut} style={styles.facts}>
          {facts.filter(Boolean).join(' · ')}
        </Text>
        <Text type="sectionTitle" color={{ live: look.accent, completed: look.mut, upcoming: look.ink }[shownStatus]}>
          {t(`common.${shownStatus}`)}
        </Text>
      </Row>
      <Text type={isHero ? 'headerName' : 'cardTitle'} role="heading" style={styles.title}>
        {inOwnDirection(titleOf(session, locale))}
      </Text>
      {(start || speakerName) && (
        <Text type="preview">
          <Text type="preview">{start}</Text>
          <Text type="preview" color={look.mut}>
            {`${start && speakerName && ' · '}${leftToRight(speakerName)}`}
          </Text>
        </Text>
      )}
      {rescheduledFrom && (
        <Row gap={space.s2} style={styles.moved}>
          <Icon name="calendar" size={16} color={look.warning} />
          <Text type="sectionTitle" color={look.warning} style={styles.facts}>
            {t('schedule.movedFromDate', {
              date: formatDate(rescheduledFrom, locale, timeZone, { month: 'short', day: 'numeric' }),
            })}
          </Text>
        </Row>
      )}
      <Row style={styles.action}>
        <SessionAction session={session} isHero={isHero} {...action} />
      </Row>
    </Card>
  );
}

/**
 * The order of the checks matters: status comes first, then the time, and what remains can have
 * its reminder set or removed.
 */
function SessionAction(props: Omit<SessionCardProps, 'timeZone'>) {
  const { session, isHero = false, hasReminder, busySessions, onOpenRoom, onOpenSummary, onToggleReminder } = props;
  // Asked here, so that not every card is drawn anew when one is busy.
  const isBusy = useSyncExternalStore(busySessions.subscribe, () => busySessions.get().includes(session.id));
  const { t } = useMeetTranslations();
  const look = useLook();
  // The featured card's button is larger and fills the row; the others are only as wide as their
  // label needs.
  const size = isHero ? 'medium' : 'small';
  const style = isHero ? styles.wide : styles.narrow;
  if (session.status === 'live') {
    return (
      <Button
        kind="filled"
        icon="play"
        size={size}
        style={style}
        label={t('schedule.openRoom')}
        busy={isBusy}
        onPress={onOpenRoom}
      />
    );
  }
  // Never busy, since it only leads to another page and doesn't run through `busySessions`.
  if (session.status === 'completed') {
    return <Button size={size} style={style} label={t('schedule.openSummary')} onPress={onOpenSummary} />;
  }
  // `hasReminder` is asked first, so that a reminder can still be removed in the last 15 minutes.
  // Without one, a session 10 minutes ahead shows the note and no button. The time is read at
  // drawing, and `toggleReminder` checks it again at the tap.
  if (!hasReminder && startsSoon(session)) {
    return (
      <Row gap={space.s2} style={styles.soon}>
        <Icon name="bell" color={look.accent} />
        <Text type="action" color={look.accent}>
          {t('schedule.startingSoon')}
        </Text>
      </Row>
    );
  }
  // A noted reminder looks the same on both kinds of card. Only while none is set does the
  // featured card stand out with a filled button.
  return (
    <Button
      kind={hasReminder ? 'tinted' : isHero ? 'filled' : 'soft'}
      icon={hasReminder ? 'checkCircle' : 'bell'}
      size={size}
      style={style}
      label={t(hasReminder ? 'schedule.reminded15m' : 'schedule.remind15m')}
      busy={isBusy}
      onPress={onToggleReminder}
    />
  );
}

/**
 * `facts` may shrink, so that long text wraps beside the status or icon and doesn't push it out of
 * the row.
 */
const styles = StyleSheet.create({
  facts: { flexShrink: 1 },
  title: { marginTop: space.s1 },
  moved: { marginTop: space.s1 },
  action: { marginTop: space.s3 },
  wide: { flex: 1 },
  narrow: { paddingHorizontal: space.s4 },
  soon: { minHeight: hit.bar },
});
