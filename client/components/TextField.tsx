import { type Ref, useEffectEvent, useId, useLayoutEffect, useState } from 'react';
import {
  Keyboard,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { inDirection } from '../core/language/direction';
import { fonts, hit, radius, space, typo, withAlpha } from '../core/theme';
import { isAtComputer, isHeldEnter } from '../platform/typing';
import { faceFor } from './faces';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { useReading } from './reading';
import { Text } from './Text';

export type TextFieldProps = Omit<TextInputProps, 'style' | 'placeholderTextColor' | 'defaultValue'> & {
  value: string;
  /** Stands above the box. Without it the placeholder names the field for screen readers. */
  label?: string;
  /** Stands below the box. */
  hint?: string;
  /** "code" is for the digits of a one-time code. */
  kind?: 'text' | 'search' | 'code';
  icon?: IconName;
  /** Codes, links and e-mail addresses are typed from the left in every language. */
  ltr?: boolean;
  ref?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
};

const ICON_SIZE = 20;

/** Whether somebody types, and so would lose the place to whatever takes the focus or scrolls. */
export const isTyping = (): boolean =>
  Platform.OS === 'web'
    ? document.activeElement?.matches('input, textarea') === true
    : TextInput.State.currentlyFocusedInput() !== null;

export function TextField({
  label,
  hint,
  kind = 'text',
  icon,
  ltr = kind === 'code',
  style,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) {
  const look = useLook();
  const { locale, isRtl } = useReading();
  const [focused, setFocused] = useState(false);
  const hintId = useId();
  const putKeyboardAway = useEffectEvent(() => {
    if (focused && Platform.OS !== 'web') Keyboard.dismiss();
  });
  // react-native 0.86: a field that goes still counts as the focused one, and on Android may leave its keyboard behind.
  useLayoutEffect(() => () => putKeyboardAway(), []);
  const isSearch = kind === 'search';
  const runsLeft = isRtl && !ltr;
  // react-native 0.86: an iPhone's field ends the word that is being composed when the look of its text changes.
  const face = input.value && Platform.OS !== 'ios' ? fonts.semibold : fonts.regular;
  // The wider border of the focused box takes its point from the padding, so that the text stays where it is.
  const border = focused ? 2 : 1;
  return (
    <View style={[styles.field, style]}>
      {label !== undefined && <Text type="fieldLabel">{label}</Text>}
      <View>
        <TextInput
          aria-label={label ?? input.placeholder}
          accessibilityHint={hint}
          // react-native-web 0.21: it drops the hint.
          {...(Platform.OS === 'web' && hint !== undefined && { 'aria-describedby': hintId })}
          onKeyPress={(press) => {
            if (!input.multiline && isHeldEnter(press.nativeEvent)) press.preventDefault();
          }}
          {...input}
          // react-native 0.86: Android has no `writingDirection`.
          placeholder={Platform.OS === 'android' ? inDirection(input.placeholder ?? '', isRtl) : input.placeholder}
          // Enter takes the focus to put a phone's keyboard away. react-native-web 0.21: it knows only this older name.
          {...((input.submitBehavior === 'submit' || isAtComputer()) && { blurOnSubmit: false })}
          placeholderTextColor={look.placeholder}
          selectionColor={look.accent}
          // react-native 0.86: Android lays just this colour behind marked letters, where they could hardly be read.
          {...(Platform.OS === 'android' && {
            selectionColor: withAlpha(look.accent, 0.35),
            selectionHandleColor: look.accent,
            cursorColor: look.accent,
          })}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          // It is the box itself, so that a press on the edge is one on the text.
          style={[
            styles.input,
            {
              minHeight: kind === 'code' ? 56 : hit.bar + space.s1,
              paddingHorizontal: space.s4 - border,
              borderWidth: border,
              borderColor: focused ? look.accent : isSearch ? look.searchLine : look.fieldLine,
              borderRadius: look.isRoom ? radius.input : radius.tap,
              backgroundColor: isSearch ? look.searchField : look.field,
            },
            icon && { [isRtl ? 'paddingRight' : 'paddingLeft']: space.s4 + ICON_SIZE + space.s2 - border },
            // A line height moves single lines off the middle on iPhones.
            { fontSize: typo.cardTitle.fontSize, color: look.ink },
            faceFor(face, locale),
            {
              textAlign: runsLeft ? 'right' : 'left',
              // The placeholder is in the reader's language, whatever is typed here.
              writingDirection: isRtl && !(ltr && input.value) ? 'rtl' : 'ltr',
            },
            kind === 'code' && styles.code,
            kind === 'code' && input.value !== '' && styles.spaced,
            input.multiline && {
              maxHeight: hit.inputMax + 2,
              paddingVertical: space.s3 + 1 - border,
              // A browser's scrollbar would else lie white over the round corners.
              ...(Platform.OS === 'web' && { scrollbarColor: `${look.mut} transparent` }),
            },
          ]}
        />
        {icon && (
          <View pointerEvents="none" style={[styles.icon, { [isRtl ? 'right' : 'left']: space.s4 }]}>
            <Icon name={icon} size={ICON_SIZE} color={look.mut} />
          </View>
        )}
      </View>
      {hint !== undefined && (
        <Text id={hintId} type="caption" color={look.mut}>
          {hint}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s1 },
  icon: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  input: {
    paddingVertical: 0,
    // The box shows the focus, and a browser's text area would neither start at one line nor grow.
    ...(Platform.OS === 'web' && { outlineStyle: 'solid', outlineWidth: 0, fieldSizing: 'content' }),
  },
  code: {
    fontSize: typo.numberLarge.fontSize,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    // Firefox loses digits that an input method composes.
    ...(Platform.OS === 'web' && { imeMode: 'disabled' }),
  },
  // For digits alone: it would pull the letters of a placeholder apart.
  spaced: { letterSpacing: 4 },
});
