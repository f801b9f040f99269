/*
 * Checks how colour texts are read and how luminance and contrast lead to the choice of ink.
 */
import { expect, test } from 'vitest';
import { contrastRatio, INK_DARK, INK_LIGHT, parseColor, readableInk, relativeLuminance } from './colours.ts';

// "50%" breaks the pattern, so the search moves on to the second colour. "1.2.3" fits it but is no
// number, which gives null without another search.
test.each([
  ['#ABC', [170, 187, 204]],
  ['abc', [170, 187, 204]],
  [' #a1b2c3 ', [161, 178, 195]],
  ['rgba(10, 20, 30, 0.5)', [10, 20, 30]],
  ['color: RGB( 1 2.5 3%)', [1, 2.5, 3]],
  ['rgb(300,0,0)', [300, 0, 0]],
  ['rgb(50%, 0, 0) rgb(1, 2, 3)', [1, 2, 3]],
  ['rgb(1.2.3, 0, 0) rgb(1, 2, 3)', null],
  ['#abcd', null],
  ['red', null],
])('"%s" is read as %j', (text, triple) => expect(parseColor(text)).toEqual(triple));

test('luminance weighs the channels, and is linear near black', () => {
  // 10 / 255 is about 0.0392, just within the linear part.
  expect(relativeLuminance([255, 0, 10])).toBeCloseTo(0.2126 + (0.0722 * 10) / 255 / 12.92, 10);
  expect(relativeLuminance([0, 128, 0])).toBeCloseTo(0.15438, 5);
});

test('contrast runs from 1 to 21 in either order', () => {
  expect(contrastRatio([0, 0, 0], [255, 255, 255])).toBeCloseTo(21);
  expect(contrastRatio([255, 255, 255], [0, 0, 0])).toBeCloseTo(21);
  expect(contrastRatio([1, 2, 3], [1, 2, 3])).toBe(1);
});

// These neighbouring greys enclose the point where the better ink changes.
test.each([
  ['#7a7a7a', INK_DARK],
  ['#797979', INK_LIGHT],
  ['no colour', INK_DARK],
])('the ink on %s is %s', (background, ink) => expect(readableInk(background)).toBe(ink));
