/*
 * Writes the messenger's style sheet as one string of `--msg-` custom properties. Colours that the
 * page already defines are passed on as `var()` references, while read marks, bubble fills and the
 * scales go in as literal values. A light block comes first, then a dark block that overrides four
 * properties, then a block that computes the bubble fill from the live brand colour.
 */
import { BUBBLE_MINE_RULE, bubbleMine, bubbleMineInk, bubbleMineMut, palettes } from './messenger-palette.ts';
import { hyphenated } from './palette-css.ts';
import { PATTERN_DARK_FACTOR } from './patterns.ts';
import { cssEasing, duration, gap, hit, radius, space, typo } from './scale.ts';

const declaration = (name: string, value: string | number) => `  --msg-${name}: ${value};`;

// What the page itself defines, so that a tenant's colours reach the messenger.
const pageVariables = {
  'family-display': 'font-sans',
  'family-text': 'font-sans',
  'family-mono': 'font-mono',
  ink: 'foreground',
  'ink-2': 'muted-foreground',
  'ink-3': 'muted-foreground',
  line: 'border',
  surface: 'card',
  canvas: 'panel',
  'canvas-2': 'muted',
  brand: 'primary',
  'brand-soft': 'primary-soft',
  'brand-ink': 'primary-foreground',
  danger: 'destructive',
  warning: 'warning',
};

/**
 * `sameAuthor: 8` under the prefix `gap` becomes `--msg-gap-same-author: 8px`.
 */
const scale = (prefix: string, tokens: Readonly<Record<string, number>>, unit: string) =>
  Object.entries(tokens).map(([key, value]) => declaration(`${prefix}-${hyphenated(key)}`, `${value}${unit}`));

/**
 * A type style yields two properties, the whole `font` shorthand and the bare size. The shorthand
 * names its family through `--msg-family-…`, so a `family` key used in `typo` needs a matching
 * entry in `pageVariables`.
 */
const scaleDeclarations = () => [
  ...scale('space', space, 'px'),
  ...scale('gap', gap, 'px'),
  ...scale('radius', radius, 'px'),
  ...scale('hit', hit, 'px'),
  ...scale('t', duration, 'ms'),
  ...(['enter', 'exit', 'emph', 'spring'] as const).map((name) => declaration(`e-${name}`, cssEasing(name))),
  ...Object.entries(typo).flatMap(([key, { family, size, weight }]) => [
    declaration(`font-${hyphenated(key)}`, `${weight} ${size}px/1.35 var(--msg-family-${family})`),
    declaration(`size-${hyphenated(key)}`, `${size}px`),
  ]),
];

/** The messenger's custom properties for everything inside `scope`; ".dark" on or above it selects the dark ones. */
export function messengerCss(scope = '.messenger-scope'): string {
  // Expects a single selector: with a comma in `scope`, the part after it would match without any
  // ".dark".
  const darkScope = `.dark ${scope}, ${scope}.dark`;
  const { lightMaxL, darkL, darkChroma } = BUBBLE_MINE_RULE;
  const ownBubble = (selector: string, colour: string) =>
    `  ${selector} { --msg-bubble-mine: oklch(from var(--primary) ${colour}); }`;
  return [
    `${scope} {`,
    ...Object.entries(pageVariables).map(([name, variable]) => declaration(name, `var(--${variable})`)),
    declaration('bubble-mine-ink', bubbleMineInk),
    declaration('bubble-mine-mut', bubbleMineMut),
    declaration('call-accept', 'var(--call-accept)'),
    declaration('call-decline', 'var(--call-decline)'),
    declaration('read', palettes.light.read),
    declaration('read-light', palettes.light.readLight),
    declaration('bubble-mine', bubbleMine.light),
    declaration('pattern-k', 1),
    ...scaleDeclarations(),
    '}',
    `${darkScope} {`,
    declaration('read', palettes.dark.read),
    declaration('read-light', palettes.dark.readLight),
    declaration('bubble-mine', bubbleMine.dark),
    declaration('pattern-k', PATTERN_DARK_FACTOR),
    '}',
    // Where relative colours are understood, one's own bubbles follow the brand colour that the page has right now.
    '@supports (color: oklch(from red min(l, 0.5) calc(c * 1) h)) {',
    ownBubble(scope, `min(l, ${lightMaxL}) c h`),
    ownBubble(darkScope, `${darkL} calc(c * ${darkChroma}) h`),
    '}',
  ].join('\n');
}
