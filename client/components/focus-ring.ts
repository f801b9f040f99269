import { Platform, type ViewStyle } from 'react-native';

/**
 * The browser decides when keyboard focus shows and sets the outline's style; this gives it our colour and place.
 * Phones draw their own mark, and would draw this one all the time.
 */
export const focusRing = (color: string): ViewStyle =>
  Platform.OS === 'web' ? { outlineColor: color, outlineWidth: 2, outlineOffset: 2 } : {};
