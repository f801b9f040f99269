import { useWindowDimensions } from 'react-native';

/** Narrower phones than this get smaller controls that stand closer together. */
export const NARROW = 360;

export function useNarrow(scale = 1): boolean {
  const { width } = useWindowDimensions();
  // Before the window is measured its width is 0.
  return width > 0 && width < NARROW * scale;
}

/** Whether words need the room beside them, too: on narrow phones, and with large letters on others. */
export const useTightWords = (): boolean => useNarrow(useWindowDimensions().fontScale);
