import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { recordOr } from '../../validation/stored-values.ts';
import { dayByForm, fields, hexColour, list, matching, text } from '../../validation/vocabulary.ts';

export const PLATFORM_THEME_KEY = 'platform_theme';

/** The CSS custom properties of the shell that each colour role sets. */
export const THEME_COLOR_ROLES = frozen({
  primary: ['--primary', '--sidebar-primary', '--ring', '--sidebar-ring'],
  primary_foreground: ['--primary-foreground', '--sidebar-primary-foreground'],
  accent: ['--accent', '--sidebar-accent'],
  accent_foreground: ['--accent-foreground', '--sidebar-accent-foreground'],
  background: ['--background'],
  foreground: ['--foreground'],
  sidebar: ['--sidebar'],
  sidebar_foreground: ['--sidebar-foreground'],
});
export type ThemeColorRole = keyof typeof THEME_COLOR_ROLES;

export const THEME_COLOR_ROLE_KEYS = frozen(Object.keys(THEME_COLOR_ROLES) as ThemeColorRole[]);

export const zThemeColor = hexColour;

export const zThemeRoleColors = z.object({
  light: zThemeColor.optional(),
  /** Absent means the light colour. */
  dark: zThemeColor.optional(),
});
export type ThemeRoleColors = z.infer<typeof zThemeRoleColors>;

export const zThemeColors = z.object(fields(THEME_COLOR_ROLE_KEYS, zThemeRoleColors.optional()));
export type ThemeColors = z.infer<typeof zThemeColors>;

/** A relative path that can't leave the storage of brand assets. */
export const zThemeAssetPath = matching(/^\w[\w./-]*$/, text(1, 300)).refine(
  (path) => !path.includes('..'),
  'путь без ..',
);

export const zThemeAssets = z.object(
  fields(['logo_light', 'logo_dark', 'mark', 'favicon'], zThemeAssetPath.optional()),
);
export type ThemeAssets = z.infer<typeof zThemeAssets>;

/** A period with a look of its own. Both its days count. */
export const zThemeOverride = z.object({
  name: text(1, 60),
  from: dayByForm,
  to: dayByForm,
  colors: zThemeColors.optional(),
  assets: zThemeAssets.optional(),
});
export type ThemeOverride = z.infer<typeof zThemeOverride>;

/** How a tenant's shell looks. */
export const zPlatformTheme = z.object({
  app_title: text(0, 80).optional(),
  colors: zThemeColors.optional(),
  assets: zThemeAssets.optional(),
  /** Where periods overlap, the first in the list holds. */
  overrides: list(zThemeOverride, 0, 20).optional(),
});
export type PlatformTheme = z.infer<typeof zPlatformTheme>;

/** One bad value anywhere gives the empty theme. */
export const parsePlatformTheme = recordOr(zPlatformTheme, {});

export interface ResolvedPlatformTheme {
  app_title?: string;
  colors: ThemeColors;
  assets: ThemeAssets;
  /** The name of the override in force. */
  active_override: string | null;
}

/** The look on a calendar date. A role that the override names is replaced whole, light and dark together. */
export function resolvePlatformTheme(theme: PlatformTheme, date: string): ResolvedPlatformTheme {
  const override = theme.overrides?.find(({ from, to }) => from <= date && date <= to);
  return {
    ...(theme.app_title !== undefined && { app_title: theme.app_title }),
    colors: { ...theme.colors, ...override?.colors },
    assets: { ...theme.assets, ...override?.assets },
    active_override: override?.name ?? null,
  };
}

/** The declarations for a style rule. Nothing is escaped, so hand in only colours that `parsePlatformTheme` has read. */
export const themeCssDeclarations = (colors: ThemeColors, mode: 'light' | 'dark') =>
  THEME_COLOR_ROLE_KEYS.flatMap((role) => {
    const { light, dark = light } = colors[role] ?? {};
    const colour = mode === 'dark' ? dark : light;
    return colour ? THEME_COLOR_ROLES[role].map((property) => `${property}:${colour}`) : [];
  }).join(';');
