/*
 * Pins down how formatDate writes one fixed moment in several languages and time zones, and what
 * it writes when the browser lacks a language's month names. Time zones are switched through the
 * environment, and gaps in Intl are imitated by mocks that last for one use.
 */
import { expect, test, vi } from 'vitest';
import { deviceTimeZone, formatDate } from './program-texts';

/**
 * The time zone is asked for at each call, so a changed one is noticed.
 */
const write = (locale: string, parts: Intl.DateTimeFormatOptions) =>
  formatDate('2026-12-26T10:00:00Z', locale, deviceTimeZone(), { month: 'short', day: 'numeric', ...parts });

test('a date follows the language, and the device into another time zone and back', () => {
  const writeIn = (place: string, locale: string) => {
    vi.stubEnv('TZ', place);
    return write(locale, { hour: '2-digit', minute: '2-digit' });
  };
  expect(writeIn('Europe/Paris', 'de')).toBe('26. Dez., 11:00');
  expect(writeIn('Asia/Tokyo', 'de')).toBe('26. Dez., 19:00');
  expect(writeIn('Asia/Tokyo', 'es')).toBe('26 dic, 19:00');
  // Back in the first zone, 10:00 UTC must read 11:00 again, not Tokyo's 19:00.
  expect(writeIn('Europe/Paris', 'de')).toBe('26. Dez., 11:00');
  vi.unstubAllEnvs();
});

test('a date names its month, or stands in figures where the browser has no names', () => {
  const parts = { weekday: 'short' } as const;
  expect(write('ky', parts)).toMatch(/дек/);

  vi.spyOn(Intl.DateTimeFormat, 'supportedLocalesOf').mockReturnValueOnce([]);
  expect(write('kk', parts)).toBe('26.12');

  const { prototype } = Intl.DateTimeFormat;
  const format = Object.getOwnPropertyDescriptor(prototype, 'format') ?? {};
  // The getter puts the real one back as soon as it is read, so just one formatter answers without
  // a month name.
  const namelessOnce = () => {
    Object.defineProperty(prototype, 'format', format);
    return () => 'M12';
  };
  Object.defineProperty(prototype, 'format', { configurable: true, get: namelessOnce });
  expect(write('uz', parts)).toBe('26.12');
});
