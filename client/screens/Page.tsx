import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '../components/AboveKeyboard';
import { useMeetStore } from '../core/state/meet-store';
import { columnWidth, space, useTheme } from '../core/theme';

const ROOM_BAR_SPACE = 76;

/** A tab's page: one column that scrolls, clear of the status bar, the keyboard and a minimised room. */
export function Page({ children }: { children: ReactNode }) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  const isUnderRoomBar = useMeetStore(({ activeRoom, roomMinimized }) => activeRoom !== null && roomMinimized);
  return (
    <AboveKeyboard role="main" style={[styles.page, { backgroundColor: theme.bg }]}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.column,
          {
            paddingTop: insets.top + space.s3,
            paddingBottom: space.s6 + (isUnderRoomBar ? ROOM_BAR_SPACE : 0),
          },
        ]}
      >
        {children}
      </ScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { width: '100%', maxWidth: columnWidth, alignSelf: 'center', paddingHorizontal: space.s4 },
});
