import { useIsFocused } from 'expo-router';
import type { ReactNode, Ref } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '../components/AboveKeyboard';
import { InertWhen } from '../components/InertWhen';
import { useMeetStore } from '../core/state/meet-store';
import { columnWidth, space, useTheme } from '../core/theme';

const ROOM_BAR_SPACE = 76;

/** A tab's page: one column that scrolls, clear of the status bar, the keyboard and a minimised room. */
export function Page({ ref, children }: { ref?: Ref<ScrollView>; children: ReactNode }) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  const isInFront = useIsFocused();
  const isUnderRoomBar = useMeetStore(({ activeRoom, roomMinimized }) => activeRoom !== null && roomMinimized);
  const roomBarSpace = isUnderRoomBar ? ROOM_BAR_SPACE : 0;
  return (
    // expo-router 57.0: in browsers it keeps the other tabs' pages behind this one, where the Tab key would find them.
    <InertWhen keepsFocus covered={!isInFront}>
      <AboveKeyboard role="main" style={[styles.page, { backgroundColor: theme.bg }]}>
        <ScrollView
          ref={ref}
          keyboardShouldPersistTaps="handled"
          // Else a browser takes what lies behind the room's bar for visible, and doesn't scroll to it.
          style={{ flex: 1, ...(Platform.OS === 'web' && { scrollPaddingBottom: roomBarSpace }) }}
          contentContainerStyle={[
            styles.column,
            { paddingTop: insets.top + space.s3, paddingBottom: space.s6 + roomBarSpace },
          ]}
        >
          {children}
        </ScrollView>
      </AboveKeyboard>
    </InertWhen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { width: '100%', maxWidth: columnWidth, alignSelf: 'center', paddingHorizontal: space.s4 },
});
