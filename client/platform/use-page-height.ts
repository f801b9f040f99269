import { useWindowDimensions } from 'react-native';

/** How high the whole page is, also while a keyboard covers a part of it. */
export const usePageHeight = (): number => useWindowDimensions().height;
