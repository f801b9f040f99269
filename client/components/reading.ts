import { isRtlLocale, useMeetLocale } from '../core/language/ui-language';

/** In which language the app is read, and whether from the right: nothing in it mirrors by itself. */
export function useReading(): { locale: string; isRtl: boolean } {
  const locale = useMeetLocale();
  return { locale, isRtl: isRtlLocale(locale) };
}
