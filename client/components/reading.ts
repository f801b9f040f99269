import { isRtlLocale, useMeetLocale } from '../core/language/ui-language';

/** Lets screen readers pronounce a text in its own language, and leaves its looks alone. */
export const pronouncedIn = (language: string | undefined) => ({
  lang: language,
  accessibilityLanguage: language,
  // react-native-web 0.21: it would turn a row round for Arabic.
  dir: 'ltr',
});

/** In which language the app is read, and whether from the right: nothing in it mirrors by itself. */
export function useReading(): { locale: string; isRtl: boolean } {
  const locale = useMeetLocale();
  return { locale, isRtl: isRtlLocale(locale) };
}
