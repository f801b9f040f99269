import { type ReactNode, useMemo } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMeetStore } from '../core/state/meet-store';
import { space } from '../core/theme';

/** Height that the bar of a minimised room covers at the end of every page. */
const MINIMIZED_ROOM = 76;

/** The scrolling page of a tab. Its regions set the distances between themselves. */
export function Page({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const { activeRoom, roomMinimized } = useMeetStore();
  const clearance = activeRoom && roomMinimized ? MINIMIZED_ROOM : 0;
  const content = useMemo(
    () => [styles.content, { paddingTop: top + space.s3, paddingBottom: space.s6 + clearance }],
    [top, clearance],
  );
  return (
    <KeyboardAvoidingView style={styles.fill} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={content}>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: space.s4 },
});
