/*
 * Pins the colours of units: own colour first, then the division's, then grey, with brightening by
 * letter and by department.
 */
import { expect, test } from 'vitest';
import { DIVISION_UNKNOWN, divisionColor, lightenHex, ORG_COLOR_PAIRS } from './colours.ts';

// Brightening rounds at every stage. For '2A' in department 1, the red channel 109 becomes 124 by
// the letter, then 141 (8D) by the department. Department 1.9 counts as 1, 99 as 7 and infinity as
// 0.
test.each([
  [{ number: '2' }, undefined, '#C4B5FD', '#6D28D9'],
  [{ number: '2' }, 1.9, '#C4B5FD', '#7C2EF7'],
  [{ number: ' 2a ' }, undefined, '#DFCEFF', '#7C2EF7'],
  [{ number: '2A' }, 1, '#DFCEFF', '#8D34FF'],
  [{ number: '1' }, 99, '#FCD34D', '#FFA412'],
  [{ number: '1' }, -2, '#FCD34D', '#B45309'],
  [{ number: '1' }, Number.POSITIVE_INFINITY, '#FCD34D', '#B45309'],
  [{ number: '1', color: ' #aabbcc ', colorStrong: ' ' }, 1, '#aabbcc', '#CD5F0A'],
  [{ number: '1', colorStrong: '#aabbcc' }, 2, '#FCD34D', '#DAEFFF'],
  [{ number: '8', colorStrong: '#aabbcc' }, 0, DIVISION_UNKNOWN, '#aabbcc'],
  [{ number: '1', colorStrong: '#abc' }, 2, '#FCD34D', '#abc'],
])('%o in department %s is %s and %s', (unit, department, pastel, strong) => {
  expect(divisionColor(unit, { department })).toBe(pastel);
  expect(divisionColor(unit, { tone: 'strong', department })).toBe(strong);
});

// '01' and '12B' have the right form but name no division in the tables.
test.each(['3.1', '8', '01', '12B', '2AB', 'constructor', null])(
  'the number %o is grey, and never brightens',
  (number) => {
    expect(divisionColor({ number })).toBe(DIVISION_UNKNOWN);
    expect(divisionColor({ number }, { tone: 'strong', department: 3 })).toBe(DIVISION_UNKNOWN);
  },
);

// Amounts outside 0 to 1 are held to white or black by the clamp on each channel.
test.each([
  ['#000000', undefined, '#B8B8B8'],
  [' abcdef ', undefined, '#E7F1FB'],
  ['0a0b0c', 0, '#0A0B0C'],
  ['#123456', 2, '#FFFFFF'],
  ['#123456', -1, '#000000'],
  [' #abc ', 0.5, ' #abc '],
])('%o lightened by %s is %o', (colour, amount, lightened) => expect(lightenHex(colour, amount)).toBe(lightened));

test('the pastels of the palette are its strong colours lightened, except the fifth', () => {
  const chosen = ORG_COLOR_PAIRS.filter(({ strong, pastel }) => lightenHex(strong) !== pastel);
  expect(chosen).toEqual([ORG_COLOR_PAIRS[4]]);
});
