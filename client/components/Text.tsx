import type { Ref } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps, Platform } from 'react-native';
import { inDirection, runsFromRight } from '../core/language/direction';
import { isRtlLocale } from '../core/language/ui-language';
import { fonts, type TypeName, typo } from '../core/theme';
import { faceFor } from './faces';
import { useLook } from './look';
import { News } from './News';
import { pronouncedIn, useReading } from './reading';
import { useWholeLetters } from './use-whole-letters';

export type TextProps = NativeTextProps & {
  type?: TypeName;
  /** Another face than that of the type, for a word that stands out. */
  face?: keyof typeof fonts;
  color?: string;
  centred?: boolean;
  /** The text's own language where it isn't the interface's, such as a language's own name. */
  language?: string;
  /** Codes, links, addresses and time zones stay left to right in every language. */
  ltr?: boolean;
  /** For names, which run as their own first letter does: otherwise one that is cut would lose its beginning. */
  ownDirection?: boolean;
  /** Tells what just happened: screen readers say it when it appears or changes, whatever lies over it. */
  isNews?: boolean;
  ref?: Ref<NativeText>;
};

// Korean is broken between words. Browsers break it anywhere unless told.
const wholeWords = { ...(Platform.OS === 'web' && { wordBreak: 'keep-all' }) };

/** Text in one of the theme's styles, aligned and written in the direction of its language. */
export function Text({
  type = 'body',
  face,
  color,
  centred,
  language,
  ltr,
  ownDirection,
  isNews,
  style,
  children: given,
  ...rest
}: TextProps) {
  const look = useLook();
  const reading = useReading();
  const wholeLetters = useWholeLetters();
  const runsLeft =
    ownDirection && typeof given === 'string' ? runsFromRight(given) : !ltr && isRtlLocale(language ?? reading.locale);
  // react-native 0.86: Android has no `writingDirection`. Names, and what is cut or copied, do best without a mark.
  const isMarked = Platform.OS === 'android' && !ltr && !rest.numberOfLines && !rest.selectable;
  const children = isMarked && typeof given === 'string' ? inDirection(given, runsLeft) : given;
  return (
    <NativeText
      lineBreakStrategyIOS="hangul-word"
      {...(language && pronouncedIn(language))}
      {...rest}
      style={[
        typo[type],
        faceFor(face ? fonts[face] : typo[type].fontFamily, language ?? reading.locale),
        {
          color: color ?? look.ink,
          textAlign: centred ? 'center' : reading.isRtl ? 'right' : 'left',
          writingDirection: runsLeft ? 'rtl' : 'ltr',
          ...((language ?? reading.locale) === 'ko' && wholeWords),
        },
        style,
        rest.allowFontScaling !== false && wholeLetters,
      ]}
    >
      {isNews && typeof children === 'string' ? <News key={children}>{children}</News> : children}
    </NativeText>
  );
}
