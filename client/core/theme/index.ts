import { useColorScheme } from 'react-native';
import { coloursFor } from './colours';

export { hit, radius, space } from '@tallora/design-tokens/scale';
export { call, grabber, onMedia, onMediaA, scrim, studio, type ThemeColours, withAlpha } from './colours';
export { motion } from './motion';
export { type FontFace, fonts, type TypeName, tabular, typo } from './text-styles';

/** In a wide window everything stands in one centred column of at most this width. */
export const columnWidth = 560;

/** The colours of the system's current appearance; the same record as long as that stays. */
export const useTheme = () => coloursFor(useColorScheme());
