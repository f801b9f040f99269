import { createElement, type ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '../../i18n/en';
import { translate } from './translate';

let deliverGerman = () => {};

// German texts come when a test delivers them, those of the other languages never do.
vi.mock('../../i18n/catalogues', () => {
  const offline = () => Promise.reject(new Error('offline'));
  const german = () =>
    new Promise((resolve) => {
      deliverGerman = () => resolve({ ...en, room: { ...en.room, leave: 'Verlassen' } });
    });
  return { catalogueLoaders: { de: german, ar: offline, fr: offline, kk: offline, pt: offline, 'sr-Latn': offline } };
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

async function start({ saved = {}, device = 'en-GB' }: { saved?: Record<string, string>; device?: string } = {}) {
  vi.resetModules();
  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function formatter() {
    return { resolvedOptions: () => ({ locale: device }) } as Intl.DateTimeFormat;
  });
  const { connectDevice, memoryStore } = await import('../device');
  const values = memoryStore(saved);
  connectDevice({ values });
  return { ...(await import('./ui-language')), savedLanguage: () => values.getItem('tallora.locale.v1') };
}

test.each([
  ['room.liveStatus', { count: 0 }, 'Live · 0 watching · {time}'],
  ['home.detectedMeeting', { code: "$& $' {code}" }, "Meeting detected: $& $' {code}"],
  ['home.detectedMeeting', {}, 'Meeting detected: {code}'],
  ['room', {}, 'room'],
  ['room.leave.length', {}, 'room.leave.length'],
  ['constructor.name', {}, 'constructor.name'],
  ['{a-b} {} {toString}', {}, '{a-b} {} {toString}'],
])('%s with %o reads "%s"', (key, parameters, text) => expect(translate(en, key, parameters)).toBe(text));

test('a chosen language shows once its texts are there, and is kept', async () => {
  const { getMeetLocale, meetText, savedLanguage, setMeetLocale, useMeetTranslations } = await start();
  const chosen = setMeetLocale('de-AT');
  expect(getMeetLocale()).toBe('en');
  deliverGerman();
  expect(await chosen).toBe('de');
  expect(await savedLanguage()).toBe('de');
  expect(meetText('room.leave')).toBe('Verlassen');
  expect(meetText('room.leave', {}, 'en')).toBe('Leave');

  const { renderToStaticMarkup } = await vi.importActual<{ renderToStaticMarkup(node: ReactNode): string }>(
    'react-dom/server',
  );
  const Screen = () => {
    const { locale, isRtl, t } = useMeetTranslations('room');
    return `${locale} ${isRtl} ${t('leave')}`;
  };
  expect(renderToStaticMarkup(createElement(Screen))).toBe('de false Verlassen');
});

test('the last choice stays, though an earlier one was slower to load', async () => {
  const { getMeetLocale, savedLanguage, setMeetLocale } = await start();
  const earlier = setMeetLocale('de');
  expect(await setMeetLocale('sr_RS')).toBe('sr-Latn');
  deliverGerman();
  await earlier;
  expect(getMeetLocale()).toBe('sr-Latn');
  expect(await savedLanguage()).toBe('sr-Latn');
});

test.each([
  ['the saved language', { saved: { 'tallora.locale.v1': 'pt-BR' } }, 'pt'],
  ["the device's language", { device: 'kk-KZ' }, 'kk'],
  ["the device's language instead of an empty entry", { saved: { 'tallora.locale.v1': '' }, device: 'fr' }, 'fr'],
  ['English instead of a language that nobody knows', { saved: { 'tallora.locale.v1': 'xx' }, device: 'fr' }, 'en'],
])('the app starts in %s', async (_, setting, locale) => {
  const { loadMeetLocale } = await start(setting);
  expect(await loadMeetLocale()).toBe(locale);
});

test('a start waits for the texts of its language, but not for ever', async () => {
  const { loadMeetLocale, meetText } = await start({ device: 'de-DE' });
  vi.useFakeTimers();
  const loaded = vi.fn();
  loadMeetLocale().then(loaded);
  await vi.advanceTimersByTimeAsync(1000);
  expect(loaded).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(loaded).toHaveBeenCalledWith('de');
  deliverGerman();
  await vi.advanceTimersByTimeAsync(0);
  expect(meetText('room.leave')).toBe('Verlassen');
});

test('a language whose texts fail to load shows English ones in its own direction', async () => {
  const { isRtlLocale, loadMeetLocale, meetText } = await start({ device: 'ar-EG' });
  expect(await loadMeetLocale()).toBe('ar');
  expect(isRtlLocale()).toBe(true);
  expect(meetText('room.leave')).toBe('Leave');
});
