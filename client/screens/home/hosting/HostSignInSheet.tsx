/*
 * Draws the host's sign-in dialog, which has two steps on one sheet: while codeSentTo is null it
 * asks for the address, afterwards for the code. What it shows comes from the observed meeting
 * card, and typing and presses go to the sign-in object, which changes that card. A complete code
 * leads straight on to the action that needed the account, which is why the card's creating flag
 * also marks the code step as busy.
 */
import { EMAIL_OTP_LENGTH } from '@tallora/contracts/platform/sign-in-code';
import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Button } from '../../../components/Button';
import { useLook } from '../../../components/look';
import { Message } from '../../../components/Message';
import { Row } from '../../../components/Row';
import { Sheet } from '../../../components/Sheet';
import { Text } from '../../../components/Text';
import { TextField } from '../../../components/TextField';
import { useLastShown } from '../../../components/use-presence';
import { leftToRight } from '../../../core/language/direction';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { useObservable } from '../../../core/state/observable';
import { hit, space } from '../../../core/theme';
import { startTyping } from '../../../platform/typing';
import { useCloseWhenAway } from '../../use-close-when-away';
import type { HostSignIn } from './host-sign-in';
import type { MeetingCard } from './meeting-card';

/**
 * The card and signIn must belong together, since signIn's changes are seen only through the card.
 * isHidden takes the sheet off the screen without closing the sign-in, so the step reached is
 * kept.
 */
type HostSignInSheetProps = { isHidden: boolean; card: MeetingCard; signIn: HostSignIn };

/** Asks a host for the e-mail address, then for the code that was sent to it. */
export function HostSignInSheet({ isHidden, card, signIn }: HostSignInSheetProps) {
  const { t } = useMeetTranslations();
  const look = useLook();
  const state = useObservable(card);
  // Visibility follows the live state. The remembered state below was taken while the sheet was
  // open, so its own signInOpen would stay true.
  const { signInOpen } = state;
  // A successful sign-in closes the sheet and sets codeSentTo back to null together. Drawn from
  // the live state, the departing sheet would turn back to the address step, so its contents come
  // from the last open state. The live state fills in as long as there is no such state.
  const shown = useLastShown(signInOpen ? state : null) ?? state;
  const { email, codeSentTo, code, creating, sendingCode, resendIn, signInError } = shown;
  const codeField = useRef<TextInput>(null);
  // Either request blocks sending again and changing the address, so that neither can pull the
  // step away from under an answer still to come.
  const isWorking = sendingCode || creating;
  useCloseWhenAway(signInOpen, signIn.close);
  // Both fields use submitBehavior "submit", which reports Enter without taking the focus away, so
  // one can go on typing after a refusal. The code step's button stays disabled below
  // EMAIL_OTP_LENGTH characters; the address step's only needs something other than spaces.
  return (
    <Sheet
      kind="dialog"
      visible={signInOpen && !isHidden}
      onClose={signIn.close}
      title={t('home.hostAuthTitle')}
      closeLabel={t('common.close')}
      modal
    >
      <Text color={look.mut} style={styles.hint}>
        {codeSentTo === null ? t('home.hostAuthHint') : t('home.hostCodeSentHint', { email: leftToRight(codeSentTo) })}
      </Text>
      {codeSentTo === null ? (
        <TextField
          ref={startTyping}
          placeholder={t('home.hostEmailPlaceholder')}
          value={email}
          onChangeText={signIn.typeEmail}
          ltr
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="email"
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={signIn.handleSendOtp}
        />
      ) : (
        <>
          <TextField
            ref={codeField}
            kind="code"
            placeholder={t('home.hostCodePlaceholder')}
            value={code}
            onChangeText={signIn.typeCode}
            inputMode="numeric"
            autoComplete="one-time-code"
            submitBehavior="submit"
            onSubmitEditing={signIn.submitCode}
            autoFocus
          />
          <Row wrap justify="space-between" style={styles.links}>
            {resendIn > 0 ? (
              <View style={styles.countdown}>
                <Text type="action" color={look.placeholder}>
                  {t('home.hostResendIn', { seconds: resendIn })}
                </Text>
              </View>
            ) : (
              <Button
                kind="text"
                label={t('home.hostResendCode')}
                disabled={isWorking}
                onPress={() => {
                  signIn.handleSendOtp();
                  // Pressing the button takes the focus from the field, and the button gives way
                  // to the countdown once a new code is sent. The focus therefore returns to the
                  // field at once, without waiting for the answer.
                  startTyping(codeField.current);
                }}
              />
            )}
            <Button kind="text" label={t('home.hostChangeEmail')} disabled={isWorking} onPress={signIn.changeEmail} />
          </Row>
        </>
      )}
      <Message style={codeSentTo === null && styles.error}>{signInError && t(signInError)}</Message>
      {codeSentTo === null ? (
        <Button
          kind="filled"
          size="large"
          label={t(sendingCode ? 'home.hostSendingCode' : 'home.hostSendCodeButton')}
          busy={isWorking}
          disabled={!email.trim()}
          onPress={signIn.handleSendOtp}
          style={styles.button}
        />
      ) : (
        <Button
          kind="filled"
          size="large"
          label={t(creating ? 'home.creatingMeeting' : 'home.hostSignInButton')}
          busy={creating}
          disabled={code.length < EMAIL_OTP_LENGTH}
          onPress={signIn.handleVerifyOtp}
          style={signInError ? styles.button : styles.buttonAfterLinks}
        />
      )}
    </Sheet>
  );
}

/**
 * The countdown is at least hit.bar high, so the line does not shrink to the height of its text.
 * The main button stands closer, at s1, when the line of links is directly above it, and goes back
 * to s4 when an error comes between.
 */
const styles = StyleSheet.create({
  hint: { marginBottom: space.s4 },
  links: { marginTop: space.s1 },
  countdown: { minHeight: hit.bar, justifyContent: 'center' },
  error: { marginTop: space.s2 },
  button: { marginTop: space.s4 },
  buttonAfterLinks: { marginTop: space.s1 },
});
