// Quantities are stored in base units, but read and typed in kilograms, litres, metres and pieces.
import type { ManufacturingUnit } from './catalogue/items.ts';
import { MAX_QUANTITY } from './quantity-limit.ts';
import { pack } from './supply/pack.ts';

/** The key of the word that follows a number. The caller has the words. */
export type ManufacturingQuantityLabel = 'kg' | 'l' | 'm' | 'pcs' | 'case' | 'pallet';

export type ManufacturingQuantityView = 'base' | 'cases' | 'pallets';

export interface ManufacturingDisplay {
  /** The base units in one display unit. */
  divisor: number;
  /** The fraction digits that the display unit can carry. */
  decimals: number;
}

const displayUnits: Record<ManufacturingUnit, ManufacturingDisplay & { label: ManufacturingQuantityLabel }> = {
  gram: { divisor: 1000, decimals: 3, label: 'kg' },
  unit: { divisor: 1, decimals: 0, label: 'pcs' },
  milligram: { divisor: 1_000_000, decimals: 6, label: 'kg' },
  milliliter: { divisor: 1000, decimals: 3, label: 'l' },
  millimeter: { divisor: 1000, decimals: 3, label: 'm' },
  milliunit: { divisor: 1000, decimals: 3, label: 'pcs' },
};

export function manufacturingDisplay(unit: ManufacturingUnit): ManufacturingDisplay {
  const { divisor, decimals } = displayUnits[unit];
  return { divisor, decimals };
}

export interface ManufacturingQuantityDisplayInput {
  /** In base units, of either sign. */
  quantity: number;
  unit: ManufacturingUnit;
  /** A figure counts only if it is a positive safe integer. */
  packaging?: { unitsPerCase?: number | null; casesPerPallet?: number | null } | null;
  /** Cases and pallets are for piece goods, and give way to the next smaller view where a figure is missing. */
  view?: ManufacturingQuantityView;
}

export interface ManufacturingQuantityPart {
  /** Never negative. */
  value: number;
  unit: ManufacturingQuantityLabel;
  maximumFractionDigits: number;
}

export interface ManufacturingQuantityParts {
  negative: boolean;
  /** The one that was used. */
  view: ManufacturingQuantityView;
  parts: ManufacturingQuantityPart[];
}

export interface ManufacturingQuantityFormatOptions {
  locale: string;
  labels: Readonly<Record<ManufacturingQuantityLabel, string>>;
}

function basePart(magnitude: number, unit: ManufacturingUnit): ManufacturingQuantityPart {
  const { divisor, decimals, label } = displayUnits[unit];
  const value = magnitude / divisor;
  // Three digits would show less than a gram as nothing.
  const isTiny = magnitude > 0 && value < 0.001;
  return { value, unit: label, maximumFractionDigits: isTiny ? decimals : Math.min(decimals, 3) };
}

const whole = (value: number, unit: ManufacturingQuantityLabel) => ({ value, unit, maximumFractionDigits: 0 });

function packedParts(magnitude: number, unitsPerCase: number, casesPerPallet?: number): ManufacturingQuantityPart[] {
  if (magnitude === 0) return [whole(0, casesPerPallet ? 'pallet' : 'case')];
  const { pallets, cases, units } = pack(magnitude, unitsPerCase, casesPerPallet);
  return [whole(pallets, 'pallet'), whole(cases, 'case'), whole(units, 'pcs')].filter(({ value }) => value > 0);
}

const counts = (figure?: number | null): figure is number =>
  figure != null && Number.isSafeInteger(figure) && figure > 0;

/** The numbers in which a quantity is shown. Throws a range error for one that is no safe integer. */
export function manufacturingQuantityParts(input: ManufacturingQuantityDisplayInput): ManufacturingQuantityParts {
  const { quantity, unit, packaging, view = 'base' } = input;
  if (!Number.isSafeInteger(quantity)) throw new RangeError('Quantity must be a safe integer');
  const negative = quantity < 0;
  const magnitude = Math.abs(quantity);
  const { unitsPerCase, casesPerPallet } = packaging ?? {};

  if (view === 'base' || unit !== 'unit' || !counts(unitsPerCase))
    return { negative, view: 'base', parts: [basePart(magnitude, unit)] };
  if (view === 'cases' || !counts(casesPerPallet))
    return { negative, view: 'cases', parts: packedParts(magnitude, unitsPerCase) };
  return { negative, view: 'pallets', parts: packedParts(magnitude, unitsPerCase, casesPerPallet) };
}

const MINUS_SIGN = '\u2212';
const NO_BREAK_SPACE = '\u00a0';

/** A quantity as "1.5 kg" or "1 pallet + 33 case + 4 pcs". Throws a range error for one that is no safe integer. */
export function formatManufacturingQuantity(
  input: ManufacturingQuantityDisplayInput,
  { locale, labels }: ManufacturingQuantityFormatOptions,
): string {
  const { negative, view, parts } = manufacturingQuantityParts(input);
  // As a text, for the divided number has lost the last digit of a large quantity.
  const exactValue = `${Math.abs(input.quantity)}e-${displayUnits[input.unit].decimals}` as `${number}`;
  const texts = parts.map(({ value, unit, maximumFractionDigits }) => {
    const number = new Intl.NumberFormat(locale, { maximumFractionDigits }).format(
      view === 'base' ? exactValue : value,
    );
    return number + NO_BREAK_SPACE + labels[unit];
  });
  return (negative ? MINUS_SIGN : '') + texts.join(' + ');
}

const MAX_TYPED_LENGTH = 64;

/**
 * The base units of a number typed in the display unit; null for a malformed, too precise or too large one.
 * A comma is always the decimal separator: "1,000" is one kilogram.
 */
export function parseManufacturingQuantity(typed: string, unit: ManufacturingUnit): number | null {
  if (typed.length > MAX_TYPED_LENGTH) return null;
  const [, integerDigits, fraction = ''] = /^(\d+)(?:[.,](\d*))?$/.exec(typed.trim()) ?? [];
  const fractionDigits = fraction.replace(/0+$/, '');
  const { decimals } = displayUnits[unit];
  if (!integerDigits || fractionDigits.length > decimals) return null;
  // Read as one whole number: 1.001 × 1000 is not 1001.
  const quantity = Number(integerDigits + fractionDigits.padEnd(decimals, '0'));
  return quantity <= MAX_QUANTITY ? quantity : null;
}
