/*
 * Holds the exported colours and the colour arithmetic to known results. The first tests compare
 * whole resolved palettes with literal hex values, so a changed OKLCH entry or conversion shows up
 * as a differing role. The others feed tenant overrides, odd spellings and out-of-range colours
 * through the same functions, and finish with the CSS text written from the same entries.
 */
import { expect, test } from 'vitest';
import {
  bubbleMine,
  contrast,
  fixedCssDeclarations,
  fixedHex,
  hexToOklch,
  luminance,
  messengerPalette,
  mixOklab,
  oklchToHex,
  oklHex,
  palettes,
  quenletCssDeclarations,
  resolveQuenlet,
} from './index.ts';

test('the palette resolves to these colours', () => {
  // `toEqual` also fails on an extra key, so a new role has to be added here as well as to the
  // palette.
  expect(resolveQuenlet('light')).toEqual({
    background: '#E9EBE9',
    foreground: '#131A15',
    card: '#FDFDFC',
    cardForeground: '#131A15',
    popover: '#FDFDFC',
    popoverForeground: '#131A15',
    primary: '#1D7347',
    primaryForeground: '#F3F8F4',
    secondary: '#EEF0EE',
    secondaryForeground: '#131A15',
    muted: '#EEF0EE',
    mutedForeground: '#636B66',
    accent: '#E3F2E9',
    accentForeground: '#165A37',
    destructive: '#B0292C',
    destructiveForeground: '#F7FBF9',
    warning: '#885200',
    border: '#E3E7E4',
    input: '#838884',
    ring: '#26865A',
    sidebar: '#F5F6F5',
    sidebarForeground: '#131A15',
    sidebarPrimary: '#1D7347',
    sidebarPrimaryForeground: '#F3F8F4',
    sidebarAccent: '#E3F2E9',
    sidebarAccentForeground: '#165A37',
    sidebarBorder: '#E3E7E4',
    sidebarRing: '#26865A',
    panel: '#F5F6F5',
    primarySoft: '#E3F2E8',
    primaryDeep: '#0E3A22',
    hatch: '#7A877F',
  });
  // Eight digits carry the opacity in the last two: 0.09 × 255 rounds to 23, which is 17 in hex,
  // and 0.34 gives 57.
  expect(resolveQuenlet('dark')).toEqual({
    background: '#0B0E0C',
    foreground: '#EEF1EF',
    card: '#191D1A',
    cardForeground: '#EEF1EF',
    popover: '#191D1A',
    popoverForeground: '#EEF1EF',
    primary: '#56AD7E',
    primaryForeground: '#091A11',
    secondary: '#212522',
    secondaryForeground: '#EEF1EF',
    muted: '#212522',
    mutedForeground: '#939B95',
    accent: '#1E3327',
    accentForeground: '#D5EBDD',
    destructive: '#EC6C66',
    destructiveForeground: '#1E1311',
    warning: '#DAA24F',
    border: '#FFFFFF17',
    input: '#FFFFFF57',
    ring: '#56AD7E',
    sidebar: '#111512',
    sidebarForeground: '#EEF1EF',
    sidebarPrimary: '#56AD7E',
    sidebarPrimaryForeground: '#091A11',
    sidebarAccent: '#1E3327',
    sidebarAccentForeground: '#D5EBDD',
    sidebarBorder: '#FFFFFF17',
    sidebarRing: '#56AD7E',
    panel: '#121513',
    primarySoft: '#1E3327',
    primaryDeep: '#2D5A41',
    hatch: '#626C66',
  });
  expect(fixedHex).toEqual({
    callAccept: '#20A04E',
    callDecline: '#DE3B3D',
    callForeground: '#FFFFFF',
    callCanvas: '#0B110D',
  });
  // The light bubble equals `primary` because its lightness of 0.494 is already under the limit of
  // 0.52; the dark one is pulled down from 0.68 to 0.45.
  expect(bubbleMine).toEqual({ light: '#1D7347', dark: '#196541' });
  expect([palettes.light.read, palettes.dark.read, palettes.dark.readLight]).toEqual(['#22C55E', '#20C45D', '#A3F5B4']);
});

test("a tenant's colour reaches its roles and what is derived from them, in the dark too unless set apart", () => {
  // Just `primary` passes the six-digit check. The short form and the leading space make the other
  // two count as unset, so they leave no trace in the result.
  const light = { primary: '#abcdef', background: '#fff', accent: ' #112233' };
  const colors = resolveQuenlet('light', { light });
  const changed = { primary: '#ABCDEF', sidebarPrimary: '#ABCDEF', ring: '#ABCDEF', sidebarRing: '#ABCDEF' };
  // These two are copied from the result itself, so the comparison below says nothing about them;
  // the hue check after it covers `primaryDeep`.
  const { primarySoft, primaryDeep } = colors;
  expect(colors).toEqual({ ...resolveQuenlet('light'), ...changed, primarySoft, primaryDeep });
  // Zero digits allow a difference of less than half a degree, since rounding to whole channel
  // bytes shifts the hue a little.
  expect(hexToOklch(primaryDeep).h).toBeCloseTo(hexToOklch('#ABCDEF').h, 0);

  expect(resolveQuenlet('dark', { light }).primary).toBe('#ABCDEF');
  expect(resolveQuenlet('dark', { light, dark: { primary: '#123456' } }).primary).toBe('#123456');
  // Dark overrides have no effect on the light palette, although light ones carry over to the
  // dark.
  expect(resolveQuenlet('light', { dark: { primary: '#123456' } })).toEqual(resolveQuenlet('light'));
  expect(messengerPalette(colors, 'light').brand).toBe('#ABCDEF');
});

test('colours are read in either case, with and without the sign, and nothing else is', () => {
  // Spaces around the colour are accepted here, unlike in a tenant's override.
  const { l, c, h } = hexToOklch(' #1d7347 ');
  expect([l, c, h]).toEqual([expect.closeTo(0.4939, 4), expect.closeTo(0.1068, 4), expect.closeTo(156.04, 2)]);
  expect(hexToOklch('1D7347')).toEqual({ l, c, h });
  expect(oklchToHex({ l, c, h })).toBe('#1D7347');
  // A grey has no direction of its own, so its hue is expected to be exactly 0 and not rounding
  // noise.
  expect(hexToOklch('#808080').h).toBe(0);
  for (const wrong of ['#1D734780', '#abc', '', 'red']) {
    expect(() => luminance(wrong)).toThrow(`не цвет: ${wrong}`);
  }
});

test('colours beyond the screen keep their lightness', () => {
  expect(oklHex([0.49, 0.128, 67])).toBe('#885200');
  expect(oklchToHex({ l: 1.2, c: 0.1, h: 20 })).toBe('#FFFFFF');
  expect(oklchToHex({ l: -0.1, c: 0.1, h: 20 })).toBe('#000000');
  // The middle of OKLab is lightness 0.5, which is darker than the #808080 that averaging the
  // bytes would give.
  expect(mixOklab('#000000', '#FFFFFF', 0.5)).toBe('#636363');
});

test('contrast is the same in either order', () => {
  expect(contrast('#FFFFFF', '#000000')).toBeCloseTo(21, 10);
  expect(contrast('#000000', '#FFFFFF')).toBeCloseTo(21, 10);
  expect(contrast('#1D7347', '#1D7347')).toBe(1);
});

test('roles become CSS declarations', () => {
  expect(quenletCssDeclarations('light')).toContain('--card-foreground: oklch(0.209 0.014 154);');
  expect(quenletCssDeclarations('dark')).toContain('--border: oklch(1 0 0 / 9%);');
  expect(fixedCssDeclarations()[0]).toBe('--call-accept: oklch(0.62 0.16 150);');
});
