/*
 * Follows a theme from its stored form through the choice of an override for a date to the CSS
 * text. The two fixtures are shared by the tests, which spread them into changed copies.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { parsePlatformTheme, resolvePlatformTheme, themeCssDeclarations, zThemeAssets } from './theme.ts';

const winter = {
  name: 'Winter',
  from: '2026-12-20',
  to: '2026-12-31',
  colors: { primary: { light: '#0000ff' } },
  assets: { mark: 'snow.svg' },
};

/**
 * Both overrides include 2026-12-31, and the first one, Winter, holds on that day.
 */
const theme = {
  app_title: 'Acme',
  colors: { primary: { light: '#112233', dark: '#445566' }, sidebar: { dark: '#000000' } },
  assets: { mark: 'brand/mark.svg', favicon: 'icon.png' },
  overrides: [winter, { name: 'New Year', from: '2026-12-31', to: '2027-01-02' }],
};

testChanges('a set of assets', zThemeAssets, theme.assets, [
  [{ mark: 'brand/../secret' }, ['mark: путь без ..']],
  [{ mark: '/mark.svg' }, ['mark: invalid_format']],
  [{ mark: 'https://elsewhere.example/mark.svg' }, ['mark: invalid_format']],
]);

// The role "border" is dropped before its value matters, so the 1 does no harm.
test('a stored theme loses its unknown roles and keeps the rest', () =>
  expect(parsePlatformTheme({ ...theme, colors: { ...theme.colors, border: 1 } })).toEqual(theme));

test.each([
  ['a colour that would end its declaration', { ...theme, colors: { accent: { dark: '#112233;top:0' } } }],
  ['a bad date in one override', { ...theme, overrides: [{ ...winter, to: '31.12.2026' }] }],
  ['JSON text', JSON.stringify(theme)],
])('%s gives the empty theme', (_, stored) => expect(parsePlatformTheme(stored)).toEqual({}));

// Dates are compared as text, which follows the calendar because year, month and day stand in that
// order with fixed widths.
test.each([
  ['2026-12-19', null],
  ['2026-12-20', 'Winter'],
  ['2026-12-31', 'Winter'],
  ['2027-01-02', 'New Year'],
  ['2027-01-03', null],
])('on %s the override in force is %s', (date, name) =>
  expect(resolvePlatformTheme(theme, date).active_override).toBe(name),
);

// Winter sets only a light primary, so the dark "#445566" goes too, while the favicon stays.
test('an override replaces whole roles and single assets', () =>
  expect(resolvePlatformTheme(theme, '2026-12-24')).toEqual({
    app_title: 'Acme',
    colors: { primary: { light: '#0000ff' }, sidebar: { dark: '#000000' } },
    assets: { mark: 'snow.svg', favicon: 'icon.png' },
    active_override: 'Winter',
  }));

// `toStrictEqual` also fails on an `app_title` that is present but undefined.
test('the empty theme resolves to no colours and no assets', () =>
  expect(resolvePlatformTheme({}, '2026-12-24')).toStrictEqual({ colors: {}, assets: {}, active_override: null }));

test.each([
  ['light', '--accent:#aaaaaa;--sidebar-accent:#aaaaaa;--background:#ffffff'],
  ['dark', '--accent:#aaaaaa;--sidebar-accent:#aaaaaa;--background:#111111;--sidebar:#000000'],
] as const)('dark falls back to light and never the reverse: the %s mode declares %s', (mode, declarations) => {
  // The roles stand out of order on purpose: the declarations follow `THEME_COLOR_ROLES`, not this
  // object.
  const colors = {
    sidebar: { dark: '#000000' },
    background: { light: '#ffffff', dark: '#111111' },
    accent: { light: '#aaaaaa' },
  };
  expect(themeCssDeclarations(colors, mode)).toBe(declarations);
});
