import { type ReactNode, useLayoutEffect, useRef } from 'react';

/**
 * Content that stays in the page but leaves the tab order and the accessibility tree while something covers it. The
 * browser takes the focus from it, so it is given back.
 */
export function InertWhen({ covered, children }: { covered: boolean; children: ReactNode }) {
  const content = useRef<HTMLDivElement>(null);
  const lastFocus = useRef<Element | null>(null);
  useLayoutEffect(() => {
    if (covered) return;
    const { activeElement, body } = document;
    const isFocusFree = activeElement === body || activeElement?.closest('[inert]');
    // A text field would bring up a phone's keyboard.
    if (isFocusFree && lastFocus.current instanceof HTMLElement && !lastFocus.current.matches('input, textarea')) {
      lastFocus.current.focus({ preventScroll: true });
    }
    return () => {
      lastFocus.current = content.current?.contains(document.activeElement) ? document.activeElement : null;
    };
  }, [covered]);
  return (
    <div ref={content} inert={covered} style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
      {children}
    </div>
  );
}
