import type { TextStyle } from 'react-native';

/** The faces by role, under the names they are loaded with at start. */
export const fonts = {
  regular: 'Manrope_400Regular',
  medium: 'Manrope_500Medium',
  semibold: 'Manrope_600SemiBold',
  bold: 'Manrope_700Bold',
  display: 'Manrope_600SemiBold',
} as const;

export type FontFace = (typeof fonts)[keyof typeof fonts];

/** Digits of equal width, for numbers that change in place. */
export const tabular: TextStyle['fontVariant'] & object = ['tabular-nums'];

type TypeStyle = { fontFamily: FontFace; fontSize: number; lineHeight: number; fontVariant?: typeof tabular };

const style = (face: keyof typeof fonts, fontSize: number, lineHeight: number): TypeStyle => ({
  fontFamily: fonts[face],
  fontSize,
  lineHeight,
});

/** Text styles, ready to spread into a `style`. */
export const typo = {
  screenTitle: style('display', 26, 34),
  headerName: style('semibold', 17, 24),
  cardTitle: style('semibold', 16, 22),
  listName: style('semibold', 15, 22),
  body: style('regular', 15, 23),
  preview: style('regular', 14, 21),
  sectionTitle: style('semibold', 13, 18),
  action: style('semibold', 15, 20),
  caption: style('regular', 12, 18),
  fieldLabel: style('medium', 12, 18),
  tabLabel: style('medium', 11, 14),
  numberLarge: { ...style('medium', 20, 26), fontVariant: tabular },
};

export type TypeName = keyof typeof typo;
