import { useSyncExternalStore } from 'react';

function followSize(onChange: () => void): () => void {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
}

/** How high the whole page is. react-native-web 0.21: it leaves out what a keyboard covers. */
export const usePageHeight = (): number =>
  useSyncExternalStore(followSize, () => document.documentElement.clientHeight);
