import { duration, easing } from '@tallora/design-tokens/scale';
import { Easing } from 'react-native';

/** Durations in milliseconds and easing functions for `Animated`. */
export const motion = {
  ...duration,
  enter: Easing.bezier(...easing.enter),
  exit: Easing.bezier(...easing.exit),
  emph: Easing.bezier(...easing.emph),
};
