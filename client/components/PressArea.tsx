import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type FocusEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { answerKey, keepOneStop } from './choice-keys';
import { keepFocus, type QuickPresses, takePress } from './double-press';
import { useLook } from './look';
import { useReading } from './reading';

export type PressAreaProps = Omit<PressableProps, 'style' | 'children' | 'disabled' | 'onPress'> & {
  onPress?: () => void;
  /** Works on something: looks alive, takes no second press. */
  busy?: boolean;
  disabled?: boolean;
  /**
   * Otherwise a double press is one press. With "each" every press counts. With "rows", whose buttons go with their row
   * when pressed, the next one counts only further up: elsewhere other rows have moved under the pointer.
   */
  quickPresses?: QuickPresses;
  /** Draws the focus mark within the edges, for rows of a list that would cut it off. */
  ringInside?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Browsers go on pressing while a key is held, also what has got the focus meanwhile. */
function ignoreHeldKey(event: KeyboardEvent): void {
  if (!event.repeat || ![' ', 'Enter'].includes(event.key)) return;
  event.preventDefault();
  event.stopPropagation();
}

/**
 * For words that answer a press: react-native-web 0.21 drops a press that marks a letter, and that takes a mouse only a
 * pixel. In a style sheet, for only there it adds the prefix that Safari needs.
 */
export const { unmarkable } = StyleSheet.create({
  unmarkable: { ...(Platform.OS === 'web' && { userSelect: 'none' }) },
});

/** What every control is made of: it answers a press, shows keyboard focus and says when it can't be used. */
export function PressArea({
  role = 'button',
  busy = false,
  disabled = false,
  quickPresses,
  ringInside = false,
  onPress,
  onFocus,
  onBlur,
  style,
  ...rest
}: PressAreaProps) {
  const look = useLook();
  const { isRtl } = useReading();
  const [hasRing, setHasRing] = useState(false);
  const area = useRef<View>(null);
  const isOff = busy || disabled;
  const keepStop = () => {
    if (Platform.OS === 'web' && area.current instanceof Element) keepOneStop(area.current);
  };
  useLayoutEffect(keepStop);
  const { accessibilityHint: hint = null, 'aria-checked': isChecked } = rest;
  useLayoutEffect(() => {
    if (Platform.OS !== 'web' || !(area.current instanceof Element)) return;
    // react-native-web 0.21: it would set `disabled` as well, and browsers take the focus from a button that has it.
    area.current.setAttribute('aria-disabled', String(isOff));
    // react-native-web 0.21: it drops the hint.
    area.current.ariaDescription = hint;
  }, [isOff, hint]);
  return (
    <Pressable
      {...rest}
      ref={area}
      {...(Platform.OS === 'web' && {
        tabIndex: 0,
        onMouseDown: keepFocus,
        onKeyDownCapture: ignoreHeldKey,
        // React Native itself answers keys on buttons.
        onKeyDown: role === 'button' ? undefined : (event: KeyboardEvent) => answerKey(event, isRtl),
      })}
      // An iPhone has no word for a tab: it calls the buttons in a tab bar so. Nor has it one for a radio button, and
      // there react-native 0.86 says "radio button, checked" in every language.
      role={Platform.OS === 'ios' && (role === 'tab' || role === 'radio') ? 'button' : role}
      {...(Platform.OS === 'ios' &&
        role === 'radio' && { 'aria-checked': undefined, 'aria-selected': isChecked === true })}
      aria-busy={busy}
      disabled={Platform.OS !== 'web' && isOff}
      onPress={(press) => {
        if (!isOff && takePress(press, quickPresses)) onPress?.();
      }}
      // Otherwise VoiceOver touches the middle of the control, and with it whatever lies over that.
      onAccessibilityTap={() => {
        if (!isOff) onPress?.();
      }}
      onFocus={(event) => {
        setHasRing(cameByKeyboard(event));
        keepStop();
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setHasRing(false);
        keepStop();
        onBlur?.(event);
      }}
      style={({ pressed }) => [
        unmarkable,
        // The browser's own ring is black on our dark surfaces; phones draw theirs themselves.
        Platform.OS === 'web' && {
          outlineStyle: 'solid',
          outlineWidth: hasRing ? 2 : 0,
          outlineOffset: ringInside ? -2 : 2,
          cursor: isOff ? 'auto' : 'pointer',
        },
        { outlineColor: look.accent },
        disabled && { opacity: look.disabledOpacity },
        style,
        busy && { opacity: 0.7 },
        pressed && !isOff && { opacity: look.pressedOpacity },
      ]}
    />
  );
}

function cameByKeyboard({ target }: FocusEvent): boolean {
  const element: unknown = target;
  return Platform.OS === 'web' && element instanceof Element && element.matches(':focus-visible');
}
