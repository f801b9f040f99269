import { EMAIL_OTP_LENGTH } from '@tallora/contracts/platform/sign-in-code';
import type { HomeApp } from '../home-app';
import { hostErrorTexts, type MeetingCard } from './meeting-card';

const RESEND_SECONDS = 60;

/** The zeros of the digits that our users' keyboards write: Latin, Arabic, Persian, Devanagari, Thai and full-width. */
const zeros = [0x30, 0x660, 0x6f0, 0x966, 0xe50, 0xff10];

function latinDigit(character: string): string {
  const digit = zeros.map((zero) => character.charCodeAt(0) - zero).find((value) => value >= 0 && value <= 9);
  return String(digit ?? '');
}

const digitsOf = (text: string) => (text.match(/\p{Nd}/gu) ?? []).map(latinDigit).join('');

export type HostSignIn = ReturnType<typeof createHostSignIn>;

/** Signs a host in with a code sent by e-mail. */
export function createHostSignIn(app: HomeApp, card: MeetingCard, onSignedIn: () => Promise<void>) {
  const { get, change } = card;
  let countdown: ReturnType<typeof setInterval> | undefined;

  /** By the clock: a phone stops the timers while its user looks for the code in the mail app. */
  function startCountdown(): void {
    const end = Date.now() + RESEND_SECONDS * 1000;
    clearInterval(countdown);
    change({ resendIn: RESEND_SECONDS });
    countdown = setInterval(() => {
      const resendIn = Math.max(0, Math.round((end - Date.now()) / 1000));
      change({ resendIn });
      if (resendIn === 0) clearInterval(countdown);
    }, 1000);
  }

  async function handleSendOtp(): Promise<void> {
    const email = get().email.trim();
    if (!email) return change({ signInError: 'home.hostAuthError' });
    if (get().sendingCode || get().creating) return;
    change({ sendingCode: true, signInError: null });
    const answer = await app.requestStaffHostOtp(email);
    change({ sendingCode: false });
    if (answer === 'sent') {
      change({ codeSentTo: email, code: '' });
      startCountdown();
    } else {
      change({ signInError: hostErrorTexts[answer] });
    }
  }

  async function handleVerifyOtp(): Promise<void> {
    const { code, codeSentTo: email, creating } = get();
    if (code.length < EMAIL_OTP_LENGTH) return change({ signInError: 'home.hostCodeInvalid' });
    if (!email || creating) return;
    change({ creating: true, signInError: null });
    const access = await app.signInStaffHost({ email, code });
    if (access.status !== 'granted') {
      const signInError = access.status === 'network_error' ? 'home.errorNetwork' : 'home.hostCodeInvalid';
      return change({ creating: false, signInError });
    }
    const account = access.host;
    await app.setStaffHost(account);
    if (!app.getMeetStore().displayName.trim()) await app.setDisplayName(account.displayName);
    change({ signInOpen: false, codeSentTo: null, code: '', creating: false });
    await onSignedIn();
  }

  return {
    typeEmail: (email: string) => change({ email, signInError: null }),

    /** A whole code, typed, pasted or filled in by the phone, is checked at once. */
    typeCode(text: string): void {
      const { code: known } = get();
      const digits = digitsOf(text);
      // Pasted beside a refused code, a whole one takes its place.
      const isPasted = digits.length >= 2 * EMAIL_OTP_LENGTH;
      const code = (isPasted ? digits.replace(known, '') : digits).slice(0, EMAIL_OTP_LENGTH);
      // Phones report a change for a seventh digit too, which must not send a wrong code again.
      if (code === known) return;
      change({ code, signInError: null });
      if (code.length === EMAIL_OTP_LENGTH) handleVerifyOtp();
    },

    handleSendOtp,
    handleVerifyOtp,
    /** By habit, Enter often follows the last digit, whose code may have been refused already, or the address once more. */
    submitCode(): void {
      const { code, signInError } = get();
      if (code && signInError !== 'home.hostCodeInvalid') handleVerifyOtp();
    },
    changeEmail: () => change({ codeSentTo: null, code: '', signInError: null }),
    close: () => change({ signInOpen: false }),

    chooseWorkspace(selectedTenantId: string): void {
      const { staffHost } = app.getMeetStore();
      if (staffHost) app.setStaffHost({ ...staffHost, selectedTenantId });
    },
    signOut: () => void app.setStaffHost(null),
  };
}
