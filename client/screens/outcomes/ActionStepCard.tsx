import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { useLook } from '../../components/look';
import { Message } from '../../components/Message';
import { fillsRow, Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { TextField } from '../../components/TextField';
import { WrittenText } from '../../components/WrittenText';
import { useMeetTranslations } from '../../core/language/ui-language';
import { useObservable } from '../../core/state/observable';
import type { StepCheckin } from '../../core/state/types';
import { hit, radius, space } from '../../core/theme';
import { announce } from '../../platform/screen-reader';
import { startTyping, typeBlankOnEnter } from '../../platform/typing';
import type { createCheckin } from './check-in';

type ActionStepCardProps = {
  actionStep: string;
  saved: StepCheckin | undefined;
  checkin: ReturnType<typeof createCheckin>;
};

const mainButtons = {
  none: { kind: 'filled', icon: 'check', label: 'outcomes.checkinButton' },
  pending: { kind: 'warning', icon: 'check', label: 'outcomes.retrySyncButton' },
  synced: { kind: 'tinted', icon: 'checkCircle', label: 'outcomes.checkinDone' },
  editing: { kind: 'filled', icon: undefined, label: 'common.save' },
} as const;

/** What the session asks the participant to do, and the participant's word that it is done. */
export function ActionStepCard({ actionStep, saved, checkin }: ActionStepCardProps) {
  const { t } = useMeetTranslations();
  const look = useLook();
  const { sessionId, note, saving, hasFailed, ...state } = useObservable(checkin);
  // Another tab may complete the step while a note is written here.
  const isEditing = state.isEditing || (saved !== undefined && note !== null);
  const isSaving = saving !== null;
  // What is written after the note has gone out would be lost with the answer.
  const isNoteSent = saving?.sessionId === sessionId;
  const isPending = saved?.syncStatus === 'pending';
  const isDone = saved?.syncStatus === 'synced';
  const mainButton = mainButtons[isEditing ? 'editing' : (saved?.syncStatus ?? 'none')];
  const lastSaving = useRef(saving);
  useEffect(() => {
    // A button that changes its own words isn't read out again.
    if (!saving && isDone && lastSaving.current?.sessionId === sessionId) announce(t('outcomes.checkinDone'));
    lastSaving.current = saving;
  }, [saving, sessionId, isDone, t]);
  return (
    <Card kind="step">
      <Text type="sectionTitle" color={look.accent}>
        {t('outcomes.actionStepTitle')}
      </Text>
      <WrittenText type="cardTitle" role="heading" style={styles.step}>
        {actionStep}
      </WrittenText>
      {saved && !isEditing ? (
        <Row wrap style={[styles.note, { backgroundColor: look.well }]}>
          <WrittenText color={saved.note ? look.ink : look.mut} style={styles.noteText}>
            {saved.note || t('outcomes.noNoteAdded')}
          </WrittenText>
          {!isPending && (
            <Button
              kind="text"
              label={t('outcomes.editNoteButton')}
              disabled={isNoteSent}
              style={styles.edit}
              onPress={checkin.edit}
            />
          )}
        </Row>
      ) : (
        <TextField
          // "Edit note" takes the focus along when it goes.
          ref={state.isEditing ? startTyping : undefined}
          multiline
          // On phones Enter puts the keyboard away.
          blurOnSubmit
          // A phone's browser breaks the line at Enter unless somebody listens.
          onSubmitEditing={() => {}}
          onKeyPress={({ nativeEvent }) => typeBlankOnEnter(nativeEvent)}
          placeholder={t('outcomes.notePlaceholder')}
          value={note ?? saved?.note ?? ''}
          onChangeText={checkin.write}
          readOnly={isNoteSent}
          style={styles.field}
        />
      )}
      {isPending && (
        <Message kind="warning" style={styles.pending}>
          {t(hasFailed ? 'outcomes.syncPendingError' : 'outcomes.syncPendingBadge')}
        </Message>
      )}
      <Row wrap gap={space.s2} style={styles.actions}>
        <Button
          {...mainButton}
          half
          label={t(isSaving ? 'outcomes.savingButton' : mainButton.label)}
          busy={isSaving}
          disabled={isDone && !isEditing}
          style={isDone && !isSaving && styles.done}
          onPress={checkin.handleCheckin}
        />
        {isEditing && <Button half label={t('common.cancel')} disabled={isSaving} onPress={checkin.cancelEdit} />}
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({
  step: { marginTop: space.s1 },
  note: {
    minHeight: hit.bar + space.s1,
    marginTop: space.s3,
    padding: space.s3,
    columnGap: space.s3,
    rowGap: space.s1,
    borderRadius: radius.tap,
  },
  // Where this leaves no room for the button, it moves below.
  noteText: { ...fillsRow, flexBasis: 160, minWidth: 0 },
  // As high as any button, without making the box higher.
  edit: { marginVertical: -space.s3 },
  field: { marginTop: space.s3 },
  pending: { marginTop: space.s2 },
  // Not pressable, yet good news rather than a button that is off.
  done: { opacity: 1 },
  actions: { marginTop: space.s3 },
});
