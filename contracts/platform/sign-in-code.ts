/** Digits of the one-time code that is sent by e-mail. */
export const EMAIL_OTP_LENGTH = 6;
