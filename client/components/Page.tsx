import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { space, useTheme } from '../core/theme';

const ROOM_BAR_SPACE = 76;

type PageProps = {
  /** A minimised room lies over the lower end, so the content ends above it. */
  underRoomBar: boolean;
  children: ReactNode;
};

/** A tab's screen: one column that scrolls, clear of the status bar, the keyboard and a minimised room. */
export function Page({ underRoomBar, children }: PageProps) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.page, { backgroundColor: theme.bg }]}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.column,
          {
            paddingTop: insets.top + space.s3,
            paddingBottom: space.s6 + (underRoomBar ? ROOM_BAR_SPACE : 0),
          },
        ]}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: space.s4 },
});
