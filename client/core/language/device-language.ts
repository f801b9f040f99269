/** The language tag that the phone or the browser is set to; empty when it doesn't say. */
export function deviceLanguageTag(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().locale;
  } catch {
    return '';
  }
}

/** The device's language without its region, for the top of language lists; else the language of the app. */
export const detectDeviceLocale = (uiLocale: string): string => /^[^-_]*/.exec(deviceLanguageTag())?.[0] || uiLocale;
