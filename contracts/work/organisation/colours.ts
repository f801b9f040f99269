import { frozen, ownEntry } from '../../validation/constants.ts';
import { clamp } from '../../validation/plain-numbers.ts';

/** The strong tone of a division that has no colour of its own, by its number. */
export const FALLBACK_STRONG: Readonly<Record<string, string>> = frozen({
  1: '#B45309',
  2: '#6D28D9',
  3: '#BE185D',
  4: '#047857',
  5: '#1D4ED8',
  6: '#A16207',
  7: '#0369A1',
});

/** The pastel tone of a division that has no colour of its own, by its number. */
export const FALLBACK_PASTEL: Readonly<Record<string, string>> = frozen({
  1: '#FCD34D',
  2: '#C4B5FD',
  3: '#F9A8D4',
  4: '#6EE7B7',
  5: '#93C5FD',
  6: '#FDE68A',
  7: '#7DD3FC',
});

/** Both tones of a unit with neither a colour of its own nor the number of a division. */
export const DIVISION_UNKNOWN = '#A29C92';

/** The palette of units. Each pastel is `lightenHex` of its strong colour, except the fifth, which is chosen. */
export const ORG_COLOR_PAIRS = frozen([
  { strong: '#B45309', pastel: '#EACFBA' },
  { strong: '#6D28D9', pastel: '#D6C3F4' },
  { strong: '#BE185D', pastel: '#EDBED2' },
  { strong: '#047857', pastel: '#B9D9D0' },
  { strong: '#1E3A8A', pastel: '#3B82F6' },
  { strong: '#A16207', pastel: '#E5D3BA' },
  { strong: '#0369A1', pastel: '#B8D5E5' },
  { strong: '#B91C1C', pastel: '#EBBFBF' },
  { strong: '#C2410C', pastel: '#EECABB' },
  { strong: '#4D7C0F', pastel: '#CDDABC' },
  { strong: '#0F766E', pastel: '#BCD9D6' },
  { strong: '#7C3AED', pastel: '#DAC8FA' },
  { strong: '#A21CAF', pastel: '#E5BFE9' },
  { strong: '#334155', pastel: '#C6CACF' },
  { strong: '#78350F', pastel: '#D9C6BC' },
  { strong: '#3F6212', pastel: '#C9D3BD' },
  { strong: '#4B5563', pastel: '#CDCFD3' },
]);

const BRIGHTENING_STEP = 0.14;
const MAX_DEPARTMENT_STEPS = 7;

/** A colour "#rrggbb" with each channel changed, written in upper case. */
const mapChannels = (colour: string, change: (channel: number) => number) =>
  colour.replace(/[0-9a-f]{2}/gi, (digits) => {
    const channel = clamp(Math.round(change(Number.parseInt(digits, 16))), 0, 255);
    return channel.toString(16).padStart(2, '0').toUpperCase();
  });

const brighten = (colour: string, steps: number) =>
  mapChannels(colour, (channel) => channel * (1 + steps * BRIGHTENING_STEP));

/** The colour of a division such as "6", or of "6A", "6B" …, each a step brighter than the one before. */
function colourByNumber(number: unknown, fallbacks: Readonly<Record<string, string>>): string | undefined {
  const key = typeof number === 'string' ? number.trim().toUpperCase() : '';
  const [, division = '', letter] = /^(\d+)([A-Z])?$/.exec(key) ?? [];
  const colour = ownEntry(fallbacks, division);
  return colour && letter ? brighten(colour, letter.charCodeAt(0) - 'A'.charCodeAt(0) + 1) : colour;
}

/**
 * A unit's own colour in the tone, else that of its division; `department` brightens the strong tone by up to 7 steps.
 * An own colour is any text: set the result as a style value, never as markup.
 */
export function divisionColor(
  unit: {
    number?: string | null | undefined;
    color?: string | null | undefined;
    colorStrong?: string | null | undefined;
  },
  { tone, department = 0 }: { tone?: 'strong' | 'pastel'; department?: number } = {},
): string {
  if (tone !== 'strong') return unit.color?.trim() || colourByNumber(unit.number, FALLBACK_PASTEL) || DIVISION_UNKNOWN;

  const colour = unit.colorStrong?.trim() || colourByNumber(unit.number, FALLBACK_STRONG);
  if (!colour) return DIVISION_UNKNOWN;
  const steps = Number.isFinite(department) ? clamp(Math.trunc(department), 0, MAX_DEPARTMENT_STEPS) : 0;
  return steps > 0 && /^#[0-9a-f]{6}$/i.test(colour) ? brighten(colour, steps) : colour;
}

/** A colour mixed toward white by an amount from 0 to 1. What isn't six hexadecimal digits comes back as it is. */
export function lightenHex(colour: string, amount = 0.72): string {
  const digits = /^#?([0-9a-f]{6})$/i.exec(colour.trim())?.[1];
  return digits ? mapChannels(`#${digits}`, (channel) => channel + (255 - channel) * amount) : colour;
}
