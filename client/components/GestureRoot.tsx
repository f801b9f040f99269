import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Fills the screen, and takes the swipes that the phone doesn't handle itself. */
export const GestureRoot = ({ colour, children }: { colour: string; children: ReactNode }) => (
  <GestureHandlerRootView style={{ flex: 1, backgroundColor: colour }}>{children}</GestureHandlerRootView>
);
