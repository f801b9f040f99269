import { useLayoutEffect, useRef } from 'react';
import type { InertWhenProps } from './InertWhen';

/** Content that stays in the page but leaves the tab order and the accessibility tree while something covers it. */
export function InertWhen({ covered, keepsFocus = false, children }: InertWhenProps) {
  const content = useRef<HTMLDivElement>(null);
  const lastFocus = useRef<Element | null>(null);
  useLayoutEffect(() => {
    if (covered || !keepsFocus) return;
    const { activeElement, body } = document;
    const isFocusFree = activeElement === body || activeElement?.closest('[inert]');
    // React draws a step through the history while its event lasts. Whoever comes here in another way doesn't expect
    // that his next key presses something.
    const mayFocus = isFocusFree && window.event?.type === 'popstate';
    // A text field would bring up a phone's keyboard.
    if (mayFocus && lastFocus.current instanceof HTMLElement && !lastFocus.current.matches('input, textarea')) {
      lastFocus.current.focus({ preventScroll: true });
    }
    return () => {
      lastFocus.current = content.current?.contains(document.activeElement) ? document.activeElement : null;
    };
  }, [covered, keepsFocus]);
  return (
    <div ref={content} inert={covered} style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
      {children}
    </div>
  );
}
