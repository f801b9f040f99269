import { useEffect } from 'react';
import { announce } from '../platform/screen-reader';

/** Words that screen readers say when they appear or change. */
export function News({ children }: { children: string }) {
  useEffect(() => announce(children), [children]);
  return children;
}
