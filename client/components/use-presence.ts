import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Platform, useWindowDimensions } from 'react-native';
import { createObservable } from '../core/state/observable';
import { motion } from '../core/theme';
import { useReducedMotion } from './use-reduced-motion';

/** Whether something is drawn in a sheet. */
export const InSheet = createContext(false);

/** The sheet that is drawn, and those that wait for it to go. */
const queue = createObservable<readonly object[]>([]);

/** An iPhone never shows a sheet that comes while another is there, unless it is drawn in the other. */
function useTurn(wanted: boolean): boolean {
  const isInside = useContext(InSheet);
  const [self] = useState({});
  const isFirst = () => queue.get()[0] === self;
  const hasTurn = useSyncExternalStore(queue.subscribe, isFirst, isFirst);
  const waits = wanted && !isInside;
  useEffect(() => {
    if (!waits) return;
    queue.set([...queue.get(), self]);
    return () => queue.set(queue.get().filter((other) => other !== self));
  }, [waits, self]);
  return isInside || hasTurn;
}

/** Lets a sheet in and out, one after the other, and keeps it drawn until it has gone from sight. */
export function usePresence(visible: boolean, move: 'slide' | 'fade') {
  const screen = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  const [isDrawn, setIsDrawn] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const hasTurn = useTurn(visible || isDrawn);
  const isOpen = visible && hasTurn;
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: isOpen ? motion.base : motion.quick,
      easing: isOpen ? motion.enter : motion.exit,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !isOpen) setIsDrawn(false);
    });
    return () => animation.stop();
  }, [isOpen, progress]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [screen.height, 0] });
  const slides = move === 'slide' && !reducedMotion;
  return { isDrawn, progress, entrance: slides ? { transform: [{ translateY }] } : { opacity: progress } };
}
