import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Content that stays drawn but can be neither pressed nor read out while something else covers it. */
export function InertWhen({ covered, children }: { covered: boolean; children: ReactNode }) {
  return (
    <View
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
