import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type FocusEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { answerKey, keepOneStop } from './choice-keys';
import { useLook } from './look';
import { useReading } from './reading';

export type PressAreaProps = Omit<PressableProps, 'style' | 'children' | 'disabled'> & {
  /** Works on something: looks alive, takes no second press. */
  busy?: boolean;
  disabled?: boolean;
  /** Draws the focus mark within the edges, for rows of a list that would cut it off. */
  ringInside?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** What every control is made of: it answers a press, shows keyboard focus and says when it can't be used. */
export function PressArea({
  role = 'button',
  busy = false,
  disabled = false,
  ringInside = false,
  onFocus,
  onBlur,
  style,
  ...rest
}: PressAreaProps) {
  const look = useLook();
  const { isRtl } = useReading();
  const [hasRing, setHasRing] = useState(false);
  const area = useRef<View>(null);
  const keepFocusable = () => {
    if (Platform.OS !== 'web' || !(area.current instanceof Element)) return;
    // React Native adds it to `aria-disabled`, and the browser takes the focus from a button that has it.
    area.current.removeAttribute('disabled');
    keepOneStop(area.current);
  };
  useLayoutEffect(keepFocusable);
  const { accessibilityHint: hint = null } = rest;
  useLayoutEffect(() => {
    // React Native for the web drops the hint.
    if (Platform.OS === 'web' && area.current instanceof Element) area.current.ariaDescription = hint;
  }, [hint]);
  return (
    <Pressable
      {...rest}
      ref={area}
      {...(Platform.OS === 'web' && {
        tabIndex: 0,
        // React Native itself answers keys on buttons.
        onKeyDown: role === 'button' ? undefined : (event: KeyboardEvent) => answerKey(event, isRtl),
      })}
      // An iPhone has no word for a tab: it calls the buttons in a tab bar so.
      role={role === 'tab' && Platform.OS === 'ios' ? 'button' : role}
      aria-busy={busy}
      aria-disabled={busy || disabled}
      disabled={busy || disabled}
      onFocus={(event) => {
        setHasRing(cameByKeyboard(event));
        keepFocusable();
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setHasRing(false);
        keepFocusable();
        onBlur?.(event);
      }}
      style={({ pressed }) => [
        // The browser's own ring is black on our dark surfaces; phones draw theirs themselves.
        Platform.OS === 'web' && {
          outlineStyle: 'solid',
          outlineWidth: hasRing ? 2 : 0,
          outlineOffset: ringInside ? -2 : 2,
        },
        { outlineColor: look.accent },
        disabled && { opacity: look.disabledOpacity },
        style,
        busy && { opacity: 0.7 },
        pressed && { opacity: look.pressedOpacity },
      ]}
    />
  );
}

function cameByKeyboard({ target }: FocusEvent): boolean {
  const element: unknown = target;
  return Platform.OS === 'web' && element instanceof Element && element.matches(':focus-visible');
}
