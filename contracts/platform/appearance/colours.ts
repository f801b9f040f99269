// Colour arithmetic by WCAG 2, for text on backgrounds that users choose.

/** Normally from 0 to 255, but nothing clamps them. */
export type ColorTriple = readonly [red: number, green: number, blue: number];

export const INK_DARK = 'rgb(23,23,23)';
export const INK_LIGHT = 'rgb(250,250,250)';

const darkInk: ColorTriple = [23, 23, 23];
const lightInk: ColorTriple = [250, 250, 250];

const hexForm = /^#?([0-9a-f]{3}|[0-9a-f]{6})$/i;
const functionalForm = /rgba?\(\s*([\d.]+)[\s,]+([\d.]+)[\s,]+([\d.]+)/i;

function fromHex(digits: string): ColorTriple {
  const packed = Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16);
  return [packed >> 16, (packed >> 8) & 0xff, packed & 0xff];
}

/** Reads three or six hexadecimal digits, or "rgb(…)" and "rgba(…)" without the alpha. Null for names and percentages. */
export function parseColor(text: string): ColorTriple | null {
  const digits = hexForm.exec(text.trim())?.[1];
  if (digits) return fromHex(digits);
  const [, red, green, blue] = functionalForm.exec(text) ?? [];
  const triple = [Number(red), Number(green), Number(blue)] as const;
  return triple.every(Number.isFinite) ? triple : null;
}

function linear(channel: number): number {
  const share = channel / 255;
  return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
}

/** From 0 for black to 1 for white. */
export const relativeLuminance = ([red, green, blue]: ColorTriple) =>
  0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);

/** From 1 for equal colours to 21 for black and white, in either order. */
export function contrastRatio(one: ColorTriple, other: ColorTriple): number {
  const luminances = [relativeLuminance(one), relativeLuminance(other)];
  return (Math.max(...luminances) + 0.05) / (Math.min(...luminances) + 0.05);
}

/** The ink that reads better on a background; the dark one on a tie and on a text that is no colour. */
export function readableInk(background: string): typeof INK_DARK | typeof INK_LIGHT {
  const triple = parseColor(background);
  return triple && contrastRatio(triple, lightInk) > contrastRatio(triple, darkInk) ? INK_LIGHT : INK_DARK;
}
