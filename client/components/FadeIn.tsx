import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { motion, space } from '../core/theme';
import { useReducedMotion } from './use-reduced-motion';

type FadeInProps = {
  /** Comes from a little above or below as well. */
  from?: 'above' | 'below';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lets what appears while one looks at the screen come in instead of jumping up. */
export function FadeIn({ from, style, children }: FadeInProps) {
  const reducedMotion = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: motion.quick,
      easing: motion.enter,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    return () => animation.stop();
  }, [progress]);
  const start = from === 'above' ? -space.s2 : space.s2;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [start, 0] });
  const moves = from !== undefined && !reducedMotion;
  return (
    <Animated.View style={[style, { opacity: progress }, moves && { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}
