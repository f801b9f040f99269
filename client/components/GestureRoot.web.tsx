import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Fills the page. Browsers handle gestures themselves, so the library for them stays out of the download. */
export const GestureRoot = ({ colour, children }: { colour: string; children: ReactNode }) => (
  <View style={{ flex: 1, backgroundColor: colour }}>{children}</View>
);
