/*
 * Checks the placeholder texts and the life of the app's language: choosing, saving, loading and
 * retrying. Each test calls `start` for a newly loaded module with its own saved values and device
 * language. It then steers the mocked catalogues through `deliverGerman` and `isOnline`, moves the
 * fake clock, and reads the result from a rendered screen.
 */
import { createElement, type ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { en } from '../../i18n/en';
import { translate } from './translate';

let deliverGerman = () => {};
let isOnline = false;
let requests = 0;

// German texts come when a test delivers them, those of the other languages only while there is a connection.
vi.mock('../../i18n/catalogues', () => {
  // A whole English catalogue with one text replaced, so the word for "leave" tells whose texts a
  // screen shows.
  const leaving = (leave: string) => ({ ...en, room: { ...en.room, leave } });
  const other = async () => {
    requests += 1;
    if (!isOnline) throw new Error('offline');
    return leaving('مغادرة');
  };
  const german = () =>
    new Promise((resolve) => {
      // Set only when the German loader is called, so a test must choose German before it
      // delivers.
      deliverGerman = () => resolve(leaving('Verlassen'));
    });
  return { catalogueLoaders: { de: german, ar: other, fr: other, kk: other, pt: other, 'sr-Latn': other } };
});

beforeEach(() => {
  // The patience at the start and the pauses between retries run on this clock, so minutes pass
  // without waiting.
  vi.useFakeTimers();
  isOnline = false;
  requests = 0;
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

async function start({ saved = {}, device = 'en-GB' }: { saved?: Record<string, string>; device?: string } = {}) {
  // The chosen language, the loaded catalogues and the pending retry live in module variables.
  // Without the reset they would leak from one test into the next.
  vi.resetModules();
  // Must come before the import below, because the module reads the device's language while it
  // loads. The mock is a plain function since it is called with `new`, which an arrow function
  // doesn't allow.
  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function formatter() {
    return { resolvedOptions: () => ({ locale: device }) } as Intl.DateTimeFormat;
  });
  // Imported after the reset, so that this is the same instance of the device module that the
  // language module gets.
  const { connectDevice, memoryStore } = await import('../device');
  const values = memoryStore(saved);
  connectDevice({ values });
  const language = await import('./ui-language');
  const { renderToStaticMarkup } = await vi.importActual<{ renderToStaticMarkup(node: ReactNode): string }>(
    'react-dom/server',
  );
  const Screen = () => {
    const { locale, isRtl, t } = language.useMeetTranslations('room');
    return `${locale} ${isRtl ? 'rtl' : 'ltr'} ${t('leave')}`;
  };
  return {
    ...language,
    savedLanguage: () => values.getItem('tallora.locale.v1'),
    screen: () => renderToStaticMarkup(createElement(Screen)),
  };
}

// Inserted values are taken literally: neither `$&` nor a `{code}` inside one is replaced again. A
// key that leads to no text, be it a whole namespace or an inherited member, is returned as it is.
test.each([
  ['room.liveStatus', { count: 0 }, 'Live · 0 watching · {time}'],
  ['home.detectedMeeting', { code: "$& $' {code}" }, "Meeting detected: $& $' {code}"],
  ['home.detectedMeeting', {}, 'Meeting detected: {code}'],
  ['room', {}, 'room'],
  ['room.leave.length', {}, 'room.leave.length'],
  ['constructor.name', {}, 'constructor.name'],
  ['{a-b} {} {toString}', {}, '{a-b} {} {toString}'],
])('%s with %o reads "%s"', (key, parameters, text) => expect(translate(en, key, parameters)).toBe(text));

test('a chosen language counts at once, shows when its texts are there, and is kept', async () => {
  const { getMeetLocale, meetText, savedLanguage, screen, setMeetLocale } = await start();
  const saving = setMeetLocale('de-AT');
  expect(getMeetLocale()).toBe('de');
  // Resolves although no German text has arrived: it waits for the saving only.
  expect(await saving).toBe('de');
  expect(await savedLanguage()).toBe('de');
  expect(screen()).toBe('en ltr Leave');
  deliverGerman();
  // Moves no time, but lets the waiting promises finish.
  await vi.advanceTimersByTimeAsync(0);
  expect(screen()).toBe('de ltr Verlassen');
  expect(meetText('room.leave')).toBe('Verlassen');
  expect(meetText('room.leave', {}, 'en')).toBe('Leave');
});

test('the last choice stays, though an earlier one was slower to load', async () => {
  const { savedLanguage, screen, setMeetLocale } = await start();
  isOnline = true;
  setMeetLocale('de');
  expect(await setMeetLocale('sr_RS')).toBe('sr-Latn');
  // The German texts arrive last. They are kept for later, but not shown, as German is no longer
  // the chosen language.
  deliverGerman();
  await vi.advanceTimersByTimeAsync(0);
  expect(screen()).toMatch(/^sr-Latn /);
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
  const loaded = vi.fn();
  loadMeetLocale().then(loaded);
  await vi.advanceTimersByTimeAsync(1000);
  expect(loaded).not.toHaveBeenCalled();
  // Now 11 seconds have passed, beyond the 3 seconds of patience, so the start goes on without the
  // texts.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(loaded).toHaveBeenCalledWith('de');
  deliverGerman();
  await vi.advanceTimersByTimeAsync(0);
  expect(meetText('room.leave')).toBe('Verlassen');
});

test('the screen stays English in every way until the texts of its language can be had', async () => {
  const { loadMeetLocale, screen } = await start({ device: 'ar-EG' });
  expect(await loadMeetLocale()).toBe('ar');
  await vi.advanceTimersByTimeAsync(600_000);
  // Requests go out at 0, 2, 6, 14 and 30 seconds and then every 30, about 24 in ten minutes.
  expect(requests).toBeLessThan(30);
  expect(screen()).toBe('en ltr Leave');
  isOnline = true;
  // The longest pause, so one more attempt surely falls into it.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(screen()).toBe('ar rtl مغادرة');
  // Neither a retry nor the patience timer may remain after success.
  expect(vi.getTimerCount()).toBe(0);
});
