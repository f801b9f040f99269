import { type KeyboardEvent, type ReactNode, useState } from 'react';
import {
  type FocusEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useLook } from './look';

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
  const [hasRing, setHasRing] = useState(false);
  return (
    <Pressable
      {...rest}
      {...(Platform.OS === 'web' && role !== 'button' && { onKeyDown: pressBySpaceBar })}
      role={role}
      aria-busy={busy}
      aria-disabled={busy || disabled}
      disabled={busy || disabled}
      onFocus={(event) => {
        setHasRing(cameByKeyboard(event));
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setHasRing(false);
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

/** In browsers React Native knows the space bar only on buttons; on a switch or a choice it would scroll the page. */
function pressBySpaceBar(event: KeyboardEvent<HTMLElement>): void {
  if (event.key !== ' ') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

function cameByKeyboard({ target }: FocusEvent): boolean {
  const element: unknown = target;
  return Platform.OS === 'web' && element instanceof Element && element.matches(':focus-visible');
}
