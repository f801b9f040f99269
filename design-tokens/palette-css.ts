/*
 * Writes palette roles as CSS custom properties straight from their OKLCH entries, without the
 * rounding of hex, so `primary` becomes a `--primary` declaration in the order of the source map.
 */
import { oklCss, type PaletteEntry } from './colour.ts';
import { type ColorMode, fixedRoles, quenlet } from './palette.ts';

/** "cardForeground" as "card-foreground". */
export const hyphenated = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

const declarations = (roles: Readonly<Record<string, PaletteEntry>>) =>
  Object.entries(roles).map(([role, entry]) => `--${hyphenated(role)}: ${oklCss(entry)};`);

export const quenletCssDeclarations = (mode: ColorMode): string[] => declarations(quenlet[mode]);

export const fixedCssDeclarations = (): string[] => declarations(fixedRoles);
