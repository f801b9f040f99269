/*
 * Checks the slide palettes both by exact colours and by the promise behind them, that text keeps
 * the minimum contrast. Literal values cover the themes, brand colours and picture veils, and a
 * sweep over extreme accents tests every theme's text pairs. The last tests cover authors' tokens
 * and the fallback when no shade fits.
 */
import { expect, test } from 'vitest';
import {
  contrast,
  fitContrast,
  SLIDE_MIN_CONTRAST,
  SLIDE_THEME_IDS,
  slideContrastPairs,
  slideCustomColors,
  slideOnImageColors,
  slideThemeColors,
  slideTokensContrastIssues,
} from './index.ts';

test('the company theme without brand colours', () => {
  expect(slideThemeColors('company')).toEqual({
    mode: 'light',
    bg: '#FFFFFF',
    surface: '#EFF5F2',
    surfaceStrong: '#E0EAE6',
    fg: '#16201C',
    muted: '#646967',
    border: '#DADBDB',
    accent: '#1F6B4C',
    accentFg: '#FFFFFF',
    warning: '#925800',
    destructive: '#B91C1C',
    info: '#1D4ED8',
  });
});

/**
 * The dark background alone switches the company theme to dark mode, which then takes the dark
 * `primary`.
 */
const company = { background: { light: '#101820' }, primary: { light: '#1D4ED8', dark: '#93c5fd' } };

test.each([
  ['dark', {}, { accent: '#73A38A', accentFg: '#14171A', warning: '#FACC15', destructive: '#F87171', info: '#93C5FD' }],
  ['accent', {}, { mode: 'dark', bg: '#1F6B4C', fg: '#FFFFFF', accent: '#FFFFFF', accentFg: '#1F6B4C' }],
  ['accent', { accent: 'facc15' }, { mode: 'light', bg: '#FACC15', fg: '#14171A' }],
  [
    'gradient',
    {},
    {
      bg: '#1A6748',
      bgImage: 'linear-gradient(135deg, #1A6748 0%, #00140A 100%)',
      accent: '#A8E9C8',
      accentFg: '#00140A',
    },
  ],
  ['company', { company }, { mode: 'dark', bg: '#101820', fg: '#F2F3F5', accent: '#93C5FD' }],
  ['heading', {}, { accent: '#1F6B4C', heading: '#1F6B4C', band: '#1F6B4C' }],
] as const)('the %s theme with %o', (id, options, colors) => {
  // `toMatchObject` compares just the listed keys, so the rows name what is particular to a theme.
  expect(slideThemeColors(id, options)).toMatchObject(colors);
});

test.each(SLIDE_THEME_IDS)('every text on a slide of the theme %s can be read, whatever the accent', (id) => {
  // Both ends of lightness, two strong hues and a middle grey, on which neither ink stands out
  // strongly.
  for (const accent of ['#FFFF00', '#0000FF', '#808080', '#FFFFFF', '#000000']) {
    for (const [label, text, background] of slideContrastPairs(slideThemeColors(id, { accent }))) {
      expect(contrast(text, background), `${label} with ${accent}`).toBeGreaterThanOrEqual(SLIDE_MIN_CONTRAST);
    }
  }
});

test('colours over a picture follow its veil', () => {
  const colors = { bg: '#666666', surface: '#424242', surfaceStrong: '#333333', border: '#949494' };
  // A veil of 0.6 over white leaves 0.4 × 255 = 102, or 66 in hex.
  expect(slideOnImageColors(0.6)).toMatchObject(colors);
  expect(slideOnImageColors(0.85).bg).toBe('#262626');
});

test("an author's own colours are taken in any spelling and made readable", () => {
  const tokens = {
    bg: 'fafafa',
    surface: '#ffffff',
    fg: '#222222',
    muted: '#bbbbbb',
    accent: '#1d4ed8',
    border: 'DDDDDD',
  };
  expect(slideTokensContrastIssues(tokens)).toEqual(['muted/bg', 'muted/surface']);
  const colors = slideCustomColors(tokens);
  expect(colors).toMatchObject({ mode: 'light', bg: '#FAFAFA', border: '#DDDDDD', accent: '#1D4ED8' });
  // `surfaceStrong` is not among the author's tokens, so this shows that texts are fitted to the
  // derived background too.
  expect(contrast(colors.muted, colors.surfaceStrong)).toBeGreaterThanOrEqual(SLIDE_MIN_CONTRAST);
  expect(slideCustomColors(tokens, '#b91c1c').accent).toBe('#B91C1C');
  // The border takes no part in the contrast checks but still has to be a colour.
  expect(() => slideCustomColors({ ...tokens, border: 'none' })).toThrow('не цвет: none');
});

test('a colour that cannot be fitted gives way to an ink', () => {
  // With no backgrounds any colour counts as readable and is merely normalised.
  expect(fitContrast('abcdef', [], 'darker')).toBe('#ABCDEF');
  // A colour's contrasts with black and with white multiply to 21, so no colour can reach 7
  // against both, and the search ends in an ink.
  expect(fitContrast('#777777', ['#000000', '#FFFFFF'], 'darker', 7)).toBe('#14171A');
  expect(fitContrast('#777777', ['#000000', '#FFFFFF'], 'lighter', 7)).toBe('#FFFFFF');
});
