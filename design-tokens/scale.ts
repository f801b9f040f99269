// Lengths are layout units, durations milliseconds. The style sheet writes every map in the order it has here.

export const space = { s1: 4, s2: 8, s3: 12, s4: 16, s5: 20, s6: 24 } as const;

/**
 * The keys become part of property names such as `--msg-gap-composer-top`, so renaming one breaks
 * the styles that read it.
 */
export const gap = {
  sameAuthor: 8,
  otherAuthor: 16,
  thread: 16,
  bubbleY: 10,
  bubbleX: 16,
  composerTop: 8,
  composerSide: 12,
  composerBottom: 10,
} as const;

/**
 * 999 exceeds half of any avatar size in `hit`, and browsers shrink such a radius to fit, so a
 * square box becomes a circle. The `input` radius of 21 is half of `inputMin`, which gives a field
 * of that height fully round ends.
 */
export const radius = {
  tap: 14,
  bubble: 20,
  bubbleTail: 7,
  avatar: 999,
  avatarSquare: 15,
  card: 16,
  cardLarge: 20,
  input: 21,
  sheet: 24,
} as const;

/** Sizes of what is pressed. */
export const hit = {
  bar: 44,
  avatarHeader: 44,
  avatarRow: 46,
  plus: 42,
  send: 42,
  inputMin: 42,
  inputMax: 104,
  flat: 38,
  play: 46,
  aa: 34,
  call: 58,
  presence: 12,
  callAvatar: 124,
} as const;

/**
 * Written with the prefix `t`, so `quick` is read as `--msg-t-quick: 160ms`.
 */
export const duration = { instant: 90, quick: 160, base: 240, slow: 380, ambient: 900 } as const;

/** Control points x1, y1, x2, y2 of cubic Bézier curves. */
export const easing = {
  enter: [0.16, 1, 0.3, 1],
  exit: [0.4, 0, 1, 1],
  emph: [0.2, 0, 0, 1],
  spring: [0.34, 1.4, 0.5, 1],
} as const;

/**
 * CSS rejects a curve whose x values leave 0 to 1, while y may do so: the 1.4 in `spring` carries
 * the motion past its end before it settles.
 */
export const cssEasing = (name: keyof typeof easing) => `cubic-bezier(${easing[name].join(', ')})`;

/**
 * The keys matter to the style sheet, which points `--msg-family-text` and `--msg-family-mono` at
 * the page's fonts and does not write these names.
 */
export const fontFamily = { text: 'Manrope', mono: 'JetBrains Mono' } as const;

/**
 * `numeric` is either true or absent, so a plain truth test is enough.
 */
export type TypeStyle = { family: keyof typeof fontFamily; size: number; weight: number; numeric?: true };

/** `numeric` asks for digits of equal width. */
export const typo = {
  screenTitle: { family: 'text', size: 28, weight: 600 },
  headerName: { family: 'text', size: 17, weight: 600 },
  listName: { family: 'text', size: 15, weight: 600 },
  listNameUnread: { family: 'text', size: 15, weight: 700 },
  message: { family: 'text', size: 15, weight: 400 },
  preview: { family: 'text', size: 14, weight: 400 },
  orgCaption: { family: 'text', size: 12, weight: 500 },
  postCode: { family: 'mono', size: 12, weight: 400 },
  timestamp: { family: 'text', size: 12, weight: 400, numeric: true },
  transcript: { family: 'text', size: 14.5, weight: 400 },
  sectionTitle: { family: 'text', size: 13, weight: 600 },
  action: { family: 'text', size: 15, weight: 600 },
  caption: { family: 'text', size: 12, weight: 400 },
  fieldLabel: { family: 'text', size: 12, weight: 500 },
  cardTitle: { family: 'text', size: 16, weight: 600 },
  numberLarge: { family: 'text', size: 20, weight: 500, numeric: true },
} as const satisfies Record<string, TypeStyle>;
