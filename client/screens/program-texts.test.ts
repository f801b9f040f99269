import { expect, test, vi } from 'vitest';
import { formatDate } from './program-texts';

const write = () => formatDate('2026-12-26T10:00:00Z', 'ky', { weekday: 'short', month: 'short', day: 'numeric' });

test('a date names its month, or stands in figures where the browser has no names', () => {
  expect(write()).toMatch(/дек/);

  vi.spyOn(Intl.DateTimeFormat, 'supportedLocalesOf').mockReturnValueOnce([]);
  expect(write()).toBe('26.12');

  const { prototype } = Intl.DateTimeFormat;
  const format = Object.getOwnPropertyDescriptor(prototype, 'format') ?? {};
  const namelessOnce = () => {
    Object.defineProperty(prototype, 'format', format);
    return () => 'M12';
  };
  Object.defineProperty(prototype, 'format', { configurable: true, get: namelessOnce });
  expect(write()).toBe('26.12');
});
