/*
 * Pins the exact colours of both appearances, the fallback to light and the hex arithmetic of
 * `withAlpha`. A change in the design tokens that alters one of these colours fails here too.
 */
import { expect, test } from 'vitest';
import { coloursFor, withAlpha } from './colours';

test('the light and the dark set take their colours from the palette', () => {
  expect(coloursFor('light')).toEqual({
    bg: '#F5F6F5',
    card: '#FDFDFC',
    ink: '#131A15',
    mut: '#636B66',
    acc: '#1D7347',
    accInk: '#F3F8F4',
    line: '#E3E7E4',
    isDark: false,
    danger: '#B0292C',
    onDanger: '#F7FBF9',
    warning: '#885200',
    ink3: '#636B66',
    brandSoft: '#E3F2E8',
    canvas2: '#EEF0EE',
  });
  expect(coloursFor('dark')).toEqual({
    bg: '#121513',
    card: '#191D1A',
    ink: '#EEF1EF',
    mut: '#939B95',
    acc: '#56AD7E',
    accInk: '#091A11',
    line: '#FFFFFF17',
    isDark: true,
    danger: '#EC6C66',
    onDanger: '#1E1311',
    warning: '#DAA24F',
    ink3: '#939B95',
    brandSoft: '#1E3327',
    canvas2: '#212522',
  });
});

// `toBe` asks for the very same object, not an equal one, so a repeated call gives no new record.
test.each([null, undefined, 'unspecified'])('the appearance %s is drawn light', (appearance) => {
  expect(coloursFor(appearance)).toBe(coloursFor('light'));
});

// 0.12 × 255 = 30.6 rounds to 31, hex 1F; 0 needs the padding to become 00. In the last row the
// colour's own 17 is replaced, not multiplied.
test.each([
  ['#1D7347', 0, '#1D734700'],
  ['#1D7347', 0.12, '#1D73471F'],
  ['#1D7347', 0.5, '#1D734780'],
  ['#1D7347', 1, '#1D7347FF'],
  ['#FFFFFF17', 0.5, '#FFFFFF80'],
])('%s at opacity %d is %s', (colour, alpha, result) => expect(withAlpha(colour, alpha)).toBe(result));
