/** Lightness from 0 (black) to 1 (white), chroma from 0 (grey), hue in degrees. */
export type Oklch = { l: number; c: number; h: number };

/** Lightness, chroma, hue and, where the colour is translucent, an opacity from 0 to 1. */
export type PaletteEntry = readonly [l: number, c: number, h: number, alpha?: number];

type Triple = [number, number, number];

const HUELESS_CHROMA = 0.000001;
const GAMUT_TOLERANCE = 0.0001;
const GAMUT_SEARCH_ROUNDS = 24;

/** Any accepted spelling of a colour ("1d7347", " #1D7347 ") as "#1D7347"; throws on everything else. */
export function normalizeHex(colour: string): string {
  const digits = /^#?([0-9a-f]{6})$/i.exec(colour.trim())?.[1];
  if (digits === undefined) throw new Error(`не цвет: ${colour}`);
  return `#${digits.toUpperCase()}`;
}

export const hexByte = (value: number) => Math.round(value).toString(16).toUpperCase().padStart(2, '0');

function decodedChannels(colour: string): Triple {
  const hex = normalizeHex(colour);
  const channel = (start: number) => {
    const value = Number.parseInt(hex.slice(start, start + 2), 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  };
  return [channel(1), channel(3), channel(5)];
}

function encodedByte(linear: number): string {
  const value = linear <= 0.0031308 ? 12.92 * linear : 1.055 * linear ** (1 / 2.4) - 0.055;
  return hexByte(Math.min(1, Math.max(0, value)) * 255);
}

// The matrices are the published ones of OKLab, digit for digit.
function linearToOklab([red, green, blue]: Triple): Triple {
  const l = Math.cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue);
  const m = Math.cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue);
  const s = Math.cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue);
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

function oklabToLinear([lightness, a, b]: Triple): Triple {
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ];
}

function oklabToOklch([l, a, b]: Triple): Oklch {
  const c = Math.hypot(a, b);
  const degrees = (Math.atan2(b, a) * 180) / Math.PI;
  return { l, c, h: c < HUELESS_CHROMA ? 0 : (degrees + 360) % 360 };
}

function oklchToOklab({ l, c, h }: Oklch): Triple {
  const angle = (h * Math.PI) / 180;
  return [l, c * Math.cos(angle), c * Math.sin(angle)];
}

export function hexToOklch(colour: string): Oklch {
  return oklabToOklch(linearToOklab(decodedChannels(colour)));
}

/** A colour that a screen can't show keeps its lightness and hue and loses as much chroma as it must. */
export function oklchToHex(colour: Oklch): string {
  const linearAt = (c: number) => oklabToLinear(oklchToOklab({ ...colour, c }));
  const isInGamut = (linear: Triple) =>
    linear.every((value) => value >= -GAMUT_TOLERANCE && value <= 1 + GAMUT_TOLERANCE);

  let linear = linearAt(colour.c);
  if (!isInGamut(linear)) {
    let low = 0;
    let high = colour.c;
    for (let round = 0; round < GAMUT_SEARCH_ROUNDS; round += 1) {
      const middle = (low + high) / 2;
      if (isInGamut(linearAt(middle))) low = middle;
      else high = middle;
    }
    linear = linearAt(low);
  }
  return `#${linear.map(encodedByte).join('')}`;
}

/** The colour with some of its OKLCH values changed. */
export function adjusted(colour: string, change: (from: Oklch) => Partial<Oklch>): string {
  const from = hexToOklch(colour);
  return oklchToHex({ ...from, ...change(from) });
}

/** Relative luminance as WCAG 2 defines it, from 0 to 1. */
export function luminance(colour: string): number {
  const [red, green, blue] = decodedChannels(colour);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Contrast ratio as WCAG 2 defines it, from 1 to 21. */
export function contrast(one: string, other: string): number {
  const [a, b] = [luminance(one), luminance(other)];
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
}

/** `weight` parts of the first colour and the rest of the second. */
export function mixOklab(first: string, second: string, weight: number): string {
  const [l1, a1, b1] = oklchToOklab(hexToOklch(first));
  const [l2, a2, b2] = oklchToOklab(hexToOklch(second));
  const mix = (one: number, other: number) => one * weight + other * (1 - weight);
  return oklchToHex(oklabToOklch([mix(l1, l2), mix(a1, a2), mix(b1, b2)]));
}

export function oklHex([l, c, h, alpha]: PaletteEntry): string {
  return oklchToHex({ l, c, h }) + (alpha === undefined ? '' : hexByte(alpha * 255));
}

export function oklCss([l, c, h, alpha]: PaletteEntry): string {
  const short = (value: number) => String(Number(value.toFixed(4)));
  return `oklch(${[l, c, h].map(short).join(' ')}${alpha === undefined ? '' : ` / ${short(alpha * 100)}%`})`;
}
