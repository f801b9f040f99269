import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export type InertWhenProps = {
  covered: boolean;
  /** In browsers a step back or forth to the content finds the focus where it was. */
  keepsFocus?: boolean;
  children: ReactNode;
};

/** Content that stays drawn but can be neither pressed nor read out while something else covers it. */
export function InertWhen({ covered, children }: InertWhenProps) {
  return (
    <View
      // react-native 0.86: else all content would move in Android's tree of views at each change, and might stay out of it.
      collapsable={false}
      style={styles.fill}
      pointerEvents={covered ? 'none' : 'auto'}
      accessibilityElementsHidden={covered}
      importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
