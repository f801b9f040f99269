import { useEffect, useRef, useState } from 'react';
import { announce } from '../platform/screen-reader';

const READING_MS = 5000;

/** Words that screen readers say when they appear. */
export function News({ children }: { children: string }) {
  const words = useRef<HTMLSpanElement>(null);
  // Old news would be said again whenever the room unfolds or a sheet closes.
  const [isNew, setIsNew] = useState(true);
  useEffect(() => {
    const place = words.current;
    const isSilent = !place || place.closest('[inert]') !== null || place.getClientRects().length === 0;
    if (isSilent) announce(children);
    const ageing = setTimeout(() => setIsNew(false), isSilent ? 0 : READING_MS);
    return () => clearTimeout(ageing);
  }, [children]);
  return (
    <span ref={words} {...(isNew && { role: 'alert', 'aria-live': 'polite' })}>
      {children}
    </span>
  );
}
