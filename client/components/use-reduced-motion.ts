import { AccessibilityInfo } from 'react-native';
import { createObservable, useObservable } from '../core/state/observable';

const reducedMotion = createObservable(false);

AccessibilityInfo.isReduceMotionEnabled().then(reducedMotion.set, () => undefined);
// Once for the app. react-native-web 0.21: of several listeners, it could let go only of the last.
AccessibilityInfo.addEventListener('reduceMotionChanged', reducedMotion.set);

/** Whether the user asked the system for less motion; then things fade instead of moving. */
export const useReducedMotion = (): boolean => useObservable(reducedMotion);
