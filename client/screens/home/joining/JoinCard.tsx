/*
 * Draws the card on which people enter a code or link and their name to join a meeting. It keeps
 * no state of its own: the texts and flags come from joinForm, and what is typed goes back there
 * through typeCode and typeName. Joining and pasting are left to homeActions, and a press on the
 * scan button is handed to the parent. Submitting the code field moves the focus to the name
 * field, whose submit key starts the same handleJoin as the large button.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { Message } from '../../../components/Message';
import { Row } from '../../../components/Row';
import { TextField } from '../../../components/TextField';
import type { TextKey } from '../../../core/language/translate';
import { type MeetTranslations, useMeetTranslations } from '../../../core/language/ui-language';
import type { ParsedJoinInput } from '../../../core/links/join-input';
import { useMeetStore } from '../../../core/state/meet-store';
import { useObservable } from '../../../core/state/observable';
import { space } from '../../../core/theme';
import { homeActions, joinForm } from '../home';
import { nameField } from '../home-app';

type JoinCardProps = {
  /** Its button is what most people came for. */
  isFirst: boolean;
  onScanPress: () => void;
};

export function JoinCard({ isFirst, onScanPress }: JoinCardProps) {
  const { t } = useMeetTranslations();
  const savedProgram = useMeetStore((store) => store.savedProgram);
  // The hint and the error arrive as text keys and are translated here while drawing, so they
  // follow the language that t currently stands for.
  const { code, name, busy, joinError, pasteHint, detected } = useObservable(joinForm);
  // A saved programme alone doesn't change the label. With one saved, a code of two spaces trims
  // to nothing and gives 'home.joinButton', while 'abc' gives 'home.joinWithCodeButton'. While
  // busy, the button shows 'home.joiningButton' instead of either.
  const joinLabel = savedProgram && code.trim() ? 'home.joinWithCodeButton' : 'home.joinButton';
  return (
    <Card>
      <TextField
        label={t('home.codeLabel')}
        hint={t('home.codeFormatHint')}
        placeholder={t('home.codePlaceholder')}
        value={code}
        onChangeText={joinForm.typeCode}
        ltr
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        spellCheck={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => nameField.current?.focus()}
      />
      <Row gap={space.s2} wrap align="stretch" style={styles.ways}>
        <Button half icon="qrCode" label={t('home.scanQrButton')} onPress={onScanPress} />
        <Button half icon="clipboard" label={t('home.pasteLinkButton')} onPress={homeActions.handlePasteLink} />
      </Row>
      <Message kind="hint" style={styles.message}>
        {pasteHint && t(pasteHint)}
      </Message>
      <Message kind="good" style={styles.message}>
        {detected && detectedText(detected, t)}
      </Message>
      <TextField
        ref={nameField}
        label={t('home.nameLabel')}
        placeholder={t('home.namePlaceholder')}
        value={name}
        onChangeText={joinForm.typeName}
        autoCapitalize="words"
        autoCorrect={false}
        autoComplete="name"
        returnKeyType="join"
        onSubmitEditing={homeActions.handleJoin}
        style={styles.name}
      />
      <Message style={styles.message}>{joinError && t(joinError)}</Message>
      <Button
        kind={isFirst ? 'filled' : 'outlined'}
        size="large"
        label={t(busy ? 'home.joiningButton' : joinLabel)}
        busy={busy}
        onPress={homeActions.handleJoin}
        style={joinError ? styles.joinAfterMessage : styles.join}
      />
    </Card>
  );
}

function detectedText({ kind, codeOrSlug }: ParsedJoinInput, t: MeetTranslations<TextKey>['t']): string {
  if (kind === 'meeting') return t('home.detectedMeeting', { code: codeOrSlug.toUpperCase() });
  // Every kind other than 'meeting' and 'series' is announced as a webinar, so a new kind in
  // ParsedJoinInput would land here without a type error.
  return t(kind === 'series' ? 'home.detectedProgram' : 'home.detectedWebinar');
}

const styles = StyleSheet.create({
  ways: { marginTop: space.s3 },
  message: { marginTop: space.s2 },
  name: { marginTop: space.s5 },
  join: { marginTop: space.s5 },
  joinAfterMessage: { marginTop: space.s3 },
});
