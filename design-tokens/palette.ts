/*
 * Holds the product's colours as OKLCH entries and turns them into hex palettes. `resolveQuenlet`
 * converts the entries of one mode, writes a tenant's accepted colours over the roles they govern,
 * and then derives four more colours from the outcome. The light map defines which roles exist,
 * and the dark map and the tenant mapping are typed against it.
 */
import { adjusted, mixOklab, oklHex, type PaletteEntry } from './colour.ts';

export type ColorMode = 'light' | 'dark';

/**
 * An entry is lightness from 0 to 1, chroma, hue in degrees and, where present, opacity.
 * `satisfies` checks the entries without widening the keys, which `QuenletRole` needs.
 */
const lightRoles = {
  background: [0.938, 0.003, 146],
  foreground: [0.209, 0.014, 154],
  card: [0.994, 0.001, 106],
  cardForeground: [0.209, 0.014, 154],
  popover: [0.994, 0.001, 106],
  popoverForeground: [0.209, 0.014, 154],
  primary: [0.494, 0.107, 156],
  primaryForeground: [0.975, 0.008, 155],
  secondary: [0.952, 0.003, 150],
  secondaryForeground: [0.209, 0.014, 154],
  muted: [0.952, 0.003, 150],
  mutedForeground: [0.52, 0.014, 157],
  accent: [0.947, 0.02, 160],
  accentForeground: [0.416, 0.089, 156],
  destructive: [0.5, 0.172, 25],
  destructiveForeground: [0.985, 0.005, 160],
  warning: [0.49, 0.128, 67],
  border: [0.924, 0.006, 154],
  input: [0.62, 0.008, 154],
  ring: [0.554, 0.112, 159],
  sidebar: [0.972, 0.002, 146],
  sidebarForeground: [0.209, 0.014, 154],
  sidebarPrimary: [0.494, 0.107, 156],
  sidebarPrimaryForeground: [0.975, 0.008, 155],
  sidebarAccent: [0.947, 0.02, 160],
  sidebarAccentForeground: [0.416, 0.089, 156],
  sidebarBorder: [0.924, 0.006, 154],
  sidebarRing: [0.554, 0.112, 159],
} satisfies Record<string, PaletteEntry>;

export type QuenletRole = keyof typeof lightRoles;

/**
 * The annotation makes the compiler reject a dark map that lacks a role or has one that the light
 * map does not know.
 */
const darkRoles: Record<QuenletRole, PaletteEntry> = {
  background: [0.16, 0.006, 155],
  foreground: [0.955, 0.005, 155],
  card: [0.225, 0.008, 155],
  cardForeground: [0.955, 0.005, 155],
  popover: [0.225, 0.008, 155],
  popoverForeground: [0.955, 0.005, 155],
  primary: [0.68, 0.11, 158],
  primaryForeground: [0.2, 0.03, 158],
  secondary: [0.26, 0.008, 155],
  secondaryForeground: [0.955, 0.005, 155],
  muted: [0.26, 0.008, 155],
  mutedForeground: [0.68, 0.012, 155],
  accent: [0.3, 0.035, 158],
  accentForeground: [0.92, 0.03, 158],
  destructive: [0.685, 0.16, 25],
  destructiveForeground: [0.2, 0.02, 25],
  warning: [0.75, 0.12, 75],
  border: [1, 0, 0, 0.09],
  input: [1, 0, 0, 0.34],
  ring: [0.68, 0.11, 158],
  sidebar: [0.19, 0.007, 155],
  sidebarForeground: [0.955, 0.005, 155],
  sidebarPrimary: [0.68, 0.11, 158],
  sidebarPrimaryForeground: [0.2, 0.03, 158],
  sidebarAccent: [0.3, 0.035, 158],
  sidebarAccentForeground: [0.92, 0.03, 158],
  sidebarBorder: [1, 0, 0, 0.09],
  sidebarRing: [0.68, 0.11, 158],
};

/** The product's own palette; the entries are the source of every hex colour. */
export const quenlet: Record<ColorMode, Readonly<Record<QuenletRole, PaletteEntry>>> = {
  light: lightRoles,
  dark: darkRoles,
};

/** Call colours, the same in both modes. */
export const fixedRoles = {
  callAccept: [0.62, 0.16, 150],
  callDecline: [0.6, 0.2, 25],
  callForeground: [1, 0, 0],
  callCanvas: [0.17, 0.012, 155],
} as const satisfies Record<string, PaletteEntry>;

/**
 * `Object.fromEntries` forgets the key names, so the cast restores them; it holds because the keys
 * pass through unchanged. The result is a new object at each call.
 */
function toHex<Role extends string>(roles: Readonly<Record<Role, PaletteEntry>>) {
  const colours = Object.entries<PaletteEntry>(roles).map(([role, entry]) => [role, oklHex(entry)]);
  return Object.fromEntries(colours) as Record<Role, string>;
}

export const fixedHex = toHex(fixedRoles);

/** The colours that a tenant may set. */
export const TENANT_COLOR_ROLES = [
  'primary',
  'primary_foreground',
  'accent',
  'accent_foreground',
  'background',
  'foreground',
  'sidebar',
  'sidebar_foreground',
] as const;
export type TenantColorRole = (typeof TENANT_COLOR_ROLES)[number];

/**
 * One tenant colour may fill several roles. Focus rings follow `primary`, so they need no setting
 * of their own.
 */
const rolesOfTenantColor: Record<TenantColorRole, readonly QuenletRole[]> = {
  primary: ['primary', 'sidebarPrimary', 'ring', 'sidebarRing'],
  primary_foreground: ['primaryForeground', 'sidebarPrimaryForeground'],
  accent: ['accent', 'sidebarAccent'],
  accent_foreground: ['accentForeground', 'sidebarAccentForeground'],
  background: ['background'],
  foreground: ['foreground'],
  sidebar: ['sidebar'],
  sidebar_foreground: ['sidebarForeground'],
};

export type TenantColors = Partial<Record<TenantColorRole, string>>;
export type TenantColorOverrides = Partial<Record<ColorMode, TenantColors>>;

/**
 * The four added names have no entry in `quenlet` and cannot be set by a tenant; they are computed
 * at the end of `resolveQuenlet`.
 */
export type ResolvedPalette = Record<QuenletRole | 'panel' | 'primarySoft' | 'primaryDeep' | 'hatch', string>;

/**
 * `panelWeight` is the share of the page background in its mix with white. In the light, 0.45 of
 * lightness 0.938 and 0.55 of white make about 0.972; in the dark, 0.96 keeps the panel close to
 * the background.
 */
const derivation = {
  light: { panelWeight: 0.45, soft: { l: 0.947, chroma: 0.19 }, hatch: [0.61, 0.019, 159] },
  dark: { panelWeight: 0.96, soft: { l: 0.3, chroma: 0.32 }, hatch: [0.52, 0.015, 158] },
} as const;

/** The palette as colour texts. A tenant's light colours also hold in the dark, unless it has dark ones. */
export function resolveQuenlet(mode: ColorMode, overrides: TenantColorOverrides = {}): ResolvedPalette {
  const colors = toHex(quenlet[mode]);
  // Dark colours are laid over light ones key by key, so a tenant with a dark `primary` alone
  // keeps its light `accent` in the dark. A dark key that is present but undefined hides the light
  // one, and the product's colour stays.
  const tenant: TenantColors = { ...overrides.light, ...(mode === 'dark' ? overrides.dark : {}) };
  for (const key of TENANT_COLOR_ROLES) {
    const color = tenant[key];
    // A value that is not "#" and six hex digits is passed over silently, and its roles keep the
    // product's colour.
    if (!color || !/^#[0-9a-f]{6}$/i.test(color)) continue;
    for (const role of rolesOfTenantColor[key]) colors[role] = color.toUpperCase();
  }

  // Has to follow the loop: panel, soft and deep colours are computed from roles that a tenant may
  // just have replaced.
  const { panelWeight, soft, hatch } = derivation[mode];
  return {
    ...colors,
    panel: mixOklab(colors.background, '#FFFFFF', panelWeight),
    primarySoft: adjusted(colors.primary, ({ c }) => ({ l: soft.l, c: c * soft.chroma })),
    primaryDeep: adjusted(colors.primary, ({ l, c }) => ({ l: l * 0.63, c: c * 0.6 })),
    hatch: oklHex(hatch),
  };
}
