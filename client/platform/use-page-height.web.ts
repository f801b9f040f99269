import { useSyncExternalStore } from 'react';

function followSize(onChange: () => void): () => void {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
}

/** How high the whole page is, also while a keyboard covers a part of it: React Native leaves that part out. */
export const usePageHeight = (): number =>
  useSyncExternalStore(followSize, () => document.documentElement.clientHeight);
