import { getWebinarLanguage, normalizeWebinarLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { useMemo } from 'react';
import { catalogueLoaders } from '../../i18n/catalogues';
import { type Catalogue, en } from '../../i18n/en';
import { createObservable, useObservable } from '../state/observable';
import { readValue, saveValue } from '../state/saved-values';
import { deviceLanguageTag } from './device-language';
import { runsFromRight } from './direction';
import { type ShortKey, type TextKey, type TextNamespace, type TextParameters, translate } from './translate';

// The app's own language. It has a store of its own: whoever only shows texts is not redrawn by the room.

const savedUnder = 'tallora.locale.v1';

const PATIENCE_MS = 3000;
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

const catalogues = new Map<string, Catalogue>([['en', en]]);

const chosen = createObservable(normalizeWebinarLocale(deviceLanguageTag()));

/** Follows the chosen language once its texts are there, so that dates, titles and texts never differ in language. */
const shown = createObservable<{ readonly locale: WebinarLang; readonly catalogue: Catalogue }>({
  locale: 'en',
  catalogue: en,
});

let retry: ReturnType<typeof setTimeout> | undefined;

/**
 * Shows the chosen language, at once when its texts are there. Texts that can't be had are asked for ever more seldom:
 * a page that has outlived a new release of the app will never get them.
 */
async function showChosen(pauseMs = FIRST_PAUSE_MS): Promise<void> {
  const locale = chosen.get();
  if (locale !== 'en' && !catalogues.has(locale)) {
    const loaded = await catalogueLoaders[locale]().catch(() => null);
    if (loaded) catalogues.set(locale, loaded);
    if (locale !== chosen.get()) return;
  }
  clearTimeout(retry);
  const catalogue = catalogues.get(locale);
  if (!catalogue) retry = setTimeout(() => showChosen(Math.min(2 * pauseMs, LONGEST_PAUSE_MS)), pauseMs);
  else if (locale !== shown.get().locale) shown.set({ locale, catalogue });
}

/** The language that the user has chosen, for requests and preferences. The screens may still wait for its texts. */
export const getMeetLocale = chosen.get;

export const useChosenLocale = (): WebinarLang => useObservable(chosen);

/** The language that the screens speak now. */
export const useMeetLocale = (): WebinarLang => useObservable(shown).locale;

let hasChosen = false;

/** Changes the app's language to that of a language tag, and keeps it for the next start. Waits for no texts. */
export async function setMeetLocale(tag: string): Promise<WebinarLang> {
  const locale = normalizeWebinarLocale(tag);
  hasChosen = true;
  chosen.set(locale);
  showChosen();
  await saveValue('values', savedUnder, locale);
  return locale;
}

/**
 * Shows the language that was chosen before the last restart, else the device's. Resolves once its texts are there, or
 * after a while: on a stalled connection they may come later or never.
 */
export async function loadMeetLocale(): Promise<WebinarLang> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const enough = new Promise((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS);
  });
  await Promise.race([bringBackLanguage(), enough]);
  clearTimeout(timer);
  return getMeetLocale();
}

async function bringBackLanguage(): Promise<void> {
  const saved = await readValue('values', savedUnder);
  if (saved && !hasChosen) chosen.set(normalizeWebinarLocale(saved));
  await showChosen();
}

/** The name of a language in that language. */
export const getLanguageAutonym = (tag: string): string => getWebinarLanguage(tag).label;

export const isRtlLocale = (locale: string = shown.get().locale): boolean => runsFromRight(getLanguageAutonym(locale));

/**
 * For code that draws nothing: screens use the hook below, and are redrawn when the language changes. It loads no texts,
 * so it answers in English for a language that the app has not shown since it started.
 */
export const meetText = (key: TextKey, parameters?: TextParameters, locale: string = shown.get().locale): string =>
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
