import { getWebinarLanguage, normalizeWebinarLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { useMemo, useSyncExternalStore } from 'react';
import { catalogueLoaders } from '../../i18n/catalogues';
import { type Catalogue, en } from '../../i18n/en';
import { createObservable, useObservable } from '../state/observable';
import { readValue, saveValue } from '../state/saved-values';
import { deviceLanguageTag } from './device-language';
import { type ShortKey, type TextKey, type TextNamespace, type TextParameters, translate } from './translate';

// The app's own language. It has a store of its own: whoever only shows texts is not redrawn by the room.

const savedUnder = 'tallora.locale.v1';

const catalogues = new Map<string, Catalogue>([['en', en]]);

const shown = createObservable<{ readonly locale: WebinarLang; readonly catalogue: Catalogue }>({
  locale: normalizeWebinarLocale(deviceLanguageTag()),
  catalogue: en,
});

async function loadCatalogue(locale: keyof typeof catalogueLoaders): Promise<void> {
  try {
    catalogues.set(locale, await catalogueLoaders[locale]());
  } catch {
    // English texts stand in, and the next switch to this language tries again.
  }
}

let latestSwitch = 0;

/** Shows a language as soon as its texts are there, at once when they are, unless another was wanted meanwhile. */
async function switchTo(locale: WebinarLang): Promise<void> {
  latestSwitch += 1;
  const thisSwitch = latestSwitch;
  if (locale !== 'en' && !catalogues.has(locale)) await loadCatalogue(locale);
  if (thisSwitch !== latestSwitch) return;
  const before = shown.get();
  const catalogue = catalogues.get(locale) ?? en;
  const same = before.locale === locale && before.catalogue === catalogue;
  shown.set(same ? before : { locale, catalogue });
}

export const getMeetLocale = (): WebinarLang => shown.get().locale;

export const useMeetLocale = (): WebinarLang => useSyncExternalStore(shown.subscribe, getMeetLocale, getMeetLocale);

const PATIENCE_MS = 3000;

/** Whoever waits for a language goes on after a while; on a stalled connection its texts may come later or never. */
async function withPatience(work: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const enough = new Promise((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS);
  });
  await Promise.race([work, enough]);
  clearTimeout(timer);
}

/** Changes the app's language to that of a language tag, and keeps it for the next start. */
export async function setMeetLocale(tag: string): Promise<WebinarLang> {
  const locale = normalizeWebinarLocale(tag);
  await withPatience(Promise.all([switchTo(locale), saveValue('values', savedUnder, locale)]));
  return locale;
}

/** Shows the language that was chosen before the last restart, else the device's. Resolves once its texts are there. */
export async function loadMeetLocale(): Promise<WebinarLang> {
  await withPatience(bringBackLanguage());
  return getMeetLocale();
}

async function bringBackLanguage(): Promise<void> {
  const switchesBefore = latestSwitch;
  const saved = await readValue('values', savedUnder);
  const locale = saved ? normalizeWebinarLocale(saved) : getMeetLocale();
  const chosenMeanwhile = latestSwitch !== switchesBefore;
  if (!chosenMeanwhile) await switchTo(locale);
}

export const isRtlLocale = (locale: string = getMeetLocale()): boolean => locale === 'ar';

/** The name of a language in that language. */
export const getLanguageAutonym = (tag: string): string => getWebinarLanguage(tag).label;

/** For code that draws nothing: screens use the hook below, and are redrawn when the language changes. */
export const meetText = (key: TextKey, parameters?: TextParameters, locale: string = getMeetLocale()): string =>
  translate(catalogues.get(locale) ?? en, key, parameters);

export interface MeetTranslations<Key extends string> {
  readonly locale: WebinarLang;
  readonly isRtl: boolean;
  readonly t: (key: Key, parameters?: TextParameters) => string;
}

/** The texts of the app's language: by full key ("room.leave"), or by short key ("leave") inside a namespace. */
export function useMeetTranslations(): MeetTranslations<TextKey>;
export function useMeetTranslations<Namespace extends TextNamespace>(
  namespace: Namespace,
): MeetTranslations<ShortKey<Namespace>>;
export function useMeetTranslations(namespace?: TextNamespace): MeetTranslations<string> {
  const language = useObservable(shown);
  return useMemo(() => translationsOf(language, namespace), [language, namespace]);
}

const translationsOf = (
  { locale, catalogue }: { readonly locale: WebinarLang; readonly catalogue: Catalogue },
  namespace?: TextNamespace,
): MeetTranslations<string> => ({
  locale,
  isRtl: isRtlLocale(locale),
  t: (key, parameters) => translate(catalogue, namespace ? `${namespace}.${key}` : key, parameters),
});
