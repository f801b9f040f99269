import { createContext, useContext, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { Animated, Platform, useWindowDimensions } from 'react-native';
import { createObservable } from '../core/state/observable';
import { motion } from '../core/theme';
import { useReducedMotion } from './use-reduced-motion';

type InnerSheet = 'open' | 'leaving' | null;

interface OuterSheet {
  /** False from the moment that it wants to go. */
  readonly visible: boolean;
  setInner(inner: InnerSheet): void;
}

/** The sheet that something is drawn in. */
export const InSheet = createContext<OuterSheet | null>(null);

/** The sheet that is drawn, and those that wait for it to go. */
const queue = createObservable<readonly object[]>([]);

/** react-native 0.86: a sheet that comes while another is there never shows on iPhones, unless it is drawn in that. */
function useTurn(wanted: boolean, isInside: boolean): boolean {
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

/** Calls back once no sheet is in sight: until it has gone, the last one takes every focus back. Returns the release. */
export function whenSheetsHaveGone(then: () => void): () => void {
  const look = () => {
    if (queue.get().length > 0) return;
    release();
    then();
  };
  const release = queue.subscribe(look);
  look();
  return release;
}

/** What a sheet shows, and after that what it showed, for as long as it fades. */
export function useLastShown<Shown>(shown: Shown | null): Shown | null {
  const [last, setLast] = useState(shown);
  if (shown !== null && shown !== last) setLast(shown);
  return shown ?? last;
}

export type Presence = ReturnType<typeof usePresence>;

/**
 * Lets a sheet in and out, one after the other, and keeps it drawn until it has gone from sight. A sheet inside it goes
 * first. react-native 0.86: of two that go together an iPhone keeps one, unseen and over everything.
 */
export function usePresence(visible: boolean, move: 'slide' | 'fade') {
  const screen = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  const outer = useContext(InSheet);
  const [inner, setInner] = useState<InnerSheet>(null);
  const [isDrawn, setIsDrawn] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const hasTurn = useTurn(visible || isDrawn, outer !== null);
  const isOpen = (visible && hasTurn && outer?.visible !== false) || inner !== null;
  if (isOpen && !isDrawn) setIsDrawn(true);

  const tellOuter = outer?.setInner;
  useEffect(() => {
    if (!isDrawn) return;
    tellOuter?.(isOpen ? 'open' : 'leaving');
    return () => tellOuter?.(null);
  }, [isDrawn, isOpen, tellOuter]);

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
  return {
    isDrawn,
    isOpen,
    isCovered: inner === 'open',
    asOuter: useMemo(() => ({ visible, setInner }), [visible]),
    progress,
    entrance: slides ? { transform: [{ translateY }] } : { opacity: progress },
  };
}
