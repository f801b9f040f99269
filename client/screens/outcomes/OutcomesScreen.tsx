/*
 * Shows one session's outcome at a time, with chips to switch between the sessions that have one.
 * The saved programme and its check-ins come from the meet store, while the note being written and
 * the step being sent live in the one check-in object of this module, which the screen follows by
 * subscription. Which session to show is settled while rendering, from the route, the user's tap
 * and the note in progress. The result is then handed to the check-in object, so that the note and
 * the card are about the same session.
 */
import { useIsFocused, useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../components/Card';
import { EmptyCard } from '../../components/EmptyCard';
import { Icon } from '../../components/Icon';
import { useLook } from '../../components/look';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { WrittenText } from '../../components/WrittenText';
import { inOwnDirection } from '../../core/language/direction';
import { useMeetTranslations } from '../../core/language/ui-language';
import { submitStepCheckin } from '../../core/service/programmes';
import { getMeetStore, recordStepCheckin, useMeetStore } from '../../core/state/meet-store';
import type { ProgramSession, SessionWinner } from '../../core/state/types';
import { space } from '../../core/theme';
import { Page } from '../Page';
import { getSessionsWithOutcome, resolveOutcomeSelection } from '../program-sessions';
import { programText, titleOf } from '../program-texts';
import { ActionStepCard } from './ActionStepCard';
import { createCheckin } from './check-in';
import { ReferralCard } from './ReferralCard';
import { SessionChips } from './SessionChips';

// Outside the screen, which another language draws anew: the note stays, and with it the session that it is about.
const checkin = createCheckin({ store: getMeetStore, submitStepCheckin, recordStepCheckin });

export function OutcomesScreen() {
  const { t, locale } = useMeetTranslations();
  const savedProgram = useMeetStore((store) => store.savedProgram);
  const checkins = useMeetStore((store) => store.checkins);
  // The snapshot is null while nothing is being sent, so typing a note doesn't redraw the screen
  // through this subscription.
  const saving = useSyncExternalStore(checkin.subscribe, () => checkin.get().saving);
  const savedSessions = savedProgram?.sessions;
  // The helper builds a new list at each call. Kept here, the list and its order change only when
  // the saved sessions do.
  const sessions = useMemo(() => getSessionsWithOutcome(savedSessions ?? []), [savedSessions]);
  const [selectedId, select] = useSelection(sessions);
  // With no outcomes at all this is undefined, which leads to the empty card below.
  const shown = sessions.find(({ id }) => id === selectedId) ?? sessions.at(-1);
  const shownId = shown?.id ?? null;
  // Before the paint, so that a note written for one session is never seen under another. For the
  // same id show does nothing, and therefore a new mount in another language keeps the note.
  useLayoutEffect(() => checkin.show(shownId), [shownId]);

  // While a step is being sent, the store already holds it as pending. The check-in from before is
  // used instead: for a first one that is undefined, and the page stays as it was until the
  // answer.
  const checkinOf = ({ id }: ProgramSession) => (saving?.sessionId === id ? saving.before : checkins[id]);
  const saved = shown && checkinOf(shown);
  // A pending check-in doesn't count, for the service hasn't confirmed it.
  const isDone = (session: ProgramSession) => checkinOf(session)?.syncStatus === 'synced';

  // The keys let React move the two cards when they change places, instead of mounting them again
  // and losing what they hold.
  const summary = shown && <SummaryCard key="summary" session={shown} />;
  const step = shown && (
    <ActionStepCard
      key="step"
      actionStep={programText(shown.outcome?.actionStep, locale)}
      saved={saved}
      checkin={checkin}
    />
  );
  // The action step leads until it is synced, then the summary does. The referral card is told
  // earlier that its turn has come: a check-in that is only pending is enough.
  return (
    <Page>
      <Text type="screenTitle" role="heading">
        {t('outcomes.title')}
      </Text>
      <View style={shown ? styles.regions : styles.empty}>
        {shown && savedProgram ? (
          <>
            <SessionChips sessions={sessions} chosen={shown} isDone={isDone} onChoose={select} />
            {isDone(shown) ? [summary, step] : [step, summary]}
            <HighlightsCard winners={shown.outcome?.winners ?? []} />
            <ReferralCard program={savedProgram} isNextStep={saved !== undefined} />
          </>
        ) : (
          <EmptyCard icon="award" title={t('outcomes.emptyTitle')} body={t('outcomes.emptyBody')} />
        )}
      </View>
    </Page>
  );
}

/** The session that the route or the user chose last. */
function useSelection(sessions: readonly ProgramSession[]) {
  const { setParams } = useNavigation<{ setParams(params: { sessionId: undefined }): void }>();
  const { sessionId } = useLocalSearchParams<{ sessionId?: string }>();
  // An emptied field with the note '' still counts as writing; only null doesn't.
  const isWriting = useSyncExternalStore(checkin.subscribe, () => checkin.get().note !== null);
  // The hook stands first, since behind the && it would be skipped whenever the list lacks the
  // session.
  const isOpened = useIsFocused() && sessions.some(({ id }) => id === sessionId);
  // Whoever writes has settled for his session. The summary that he waited for would take the note from him, and so would
  // Back to the schedule, which changes this tab's route behind it.
  const isOverruled = isWriting && sessionId !== undefined && !isOpened;
  // Navigation may not change during a render. The route is already ignored in this one, because
  // null is passed on below.
  useEffect(() => {
    if (isOverruled) setParams({ sessionId: undefined });
  }, [isOverruled, setParams]);
  // Starts with the session that the check-in object still knows, so a new mount finds its way
  // back to the note. Nothing counts as followed yet.
  const [selection, setSelection] = useState<{ id: string | null; routeId: string | null }>({
    id: checkin.get().sessionId,
    routeId: null,
  });
  // If the route names "b" while "a" is selected and nothing was followed, both results are "b".
  // In the next render "b" counts as followed, and a later tap on "a" holds.
  const { nextSelectedId, nextAppliedParamSessionId } = resolveOutcomeSelection({
    sessionsWithOutcome: sessions,
    paramSessionId: isOverruled ? null : (sessionId ?? null),
    lastAppliedParamSessionId: selection.routeId,
    currentSelectedId: selection.id,
  });
  // Setting state while rendering makes React repeat this component before its children are drawn.
  // The comparison ends the repetition, since the resolved values resolve to themselves.
  if (nextSelectedId !== selection.id || nextAppliedParamSessionId !== selection.routeId) {
    setSelection({ id: nextSelectedId, routeId: nextAppliedParamSessionId });
  }
  const select = ({ id }: ProgramSession) => {
    // The followed id is kept, so a render that comes before the route is cleared doesn't overrule
    // the tap.
    setSelection({ ...selection, id });
    // Else the schedule could not lead back to the session that the route still names.
    setParams({ sessionId: undefined });
  };
  return [nextSelectedId, select] as const;
}

/**
 * The title and the summary are the programme's own texts, picked by locale; only the label above
 * them is a translation of the app.
 */
function SummaryCard({ session }: { session: ProgramSession }) {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  return (
    <Card>
      <Text type="sectionTitle" color={look.accent}>
        {t('outcomes.protocolTitle')}
      </Text>
      <Text type="cardTitle" role="heading" style={styles.text}>
        {inOwnDirection(titleOf(session, locale))}
      </Text>
      <WrittenText style={styles.text}>{programText(session.outcome?.summary, locale)}</WrittenText>
    </Card>
  );
}

function HighlightsCard({ winners }: { winners: readonly SessionWinner[] }) {
  const { t } = useMeetTranslations('outcomes');
  const look = useLook();
  // Stands after the hooks, which React needs in the same number at each render.
  if (winners.length === 0) return null;
  // The winners have no id here, so the key joins all that is shown of them. Two people of one
  // name are told apart by region or note.
  return (
    <Card style={styles.highlights}>
      <Text type="sectionTitle" color={look.accent}>
        {t('winnersTitle')}
      </Text>
      {winners.map(({ displayName, region, note }) => (
        <Row key={`${displayName} ${region} ${note}`} gap={space.s3} align="flex-start">
          <Icon name="award" color={look.accent} />
          <View style={styles.winner}>
            <Text type="listName">{region ? `${displayName} · ${region}` : displayName}</Text>
            {note && (
              <WrittenText type="preview" color={look.mut}>
                {note}
              </WrittenText>
            )}
          </View>
        </Row>
      ))}
    </Card>
  );
}

/**
 * The winner's text takes the width that the icon leaves, and so wraps beside it.
 */
const styles = StyleSheet.create({
  regions: { marginTop: space.s4, gap: space.s4 },
  empty: { marginTop: space.s6 },
  text: { marginTop: space.s1 },
  highlights: { gap: space.s3 },
  winner: { flex: 1 },
});
