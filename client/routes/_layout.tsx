/*
 * Draws the frame of the app: the stack of screens, and after it the waiting sheet and the room.
 * The calls at module level run once on import and keep the splash screen up. The component then
 * draws nothing until the texts are loaded and the typefaces have either loaded or failed, and
 * hides the splash screen after that. While a room is in front, the stack counts as covered.
 */
import { useFonts } from 'expo-font';
import { Stack } from 'expo-router';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { InertWhen } from '../components/InertWhen';
import { ScreenLook } from '../components/look';
import { withoutMarks } from '../core/language/direction';
import { loadMeetLocale, useChosenLocale, useMeetLocale } from '../core/language/ui-language';
import { hydrateMeetStore, isRoomInFront, useMeetStore } from '../core/state/meet-store';
import { useTheme } from '../core/theme';
import { cleanCopiedText } from '../platform/copied-text';
import { presentNotificationsInForeground } from '../platform/notifications';
import { setPageLanguage } from '../platform/page-language';
import { LiveRoomHost } from '../room/host/LiveRoomHost';
import { WaitingSheet } from '../screens/home/waiting/WaitingSheet';
import { typefaces } from '../typefaces';

/**
 * Puts the tabs beneath a route that a link opens directly, so that there is a screen to go back
 * to.
 */
export const unstable_settings = { anchor: '(tabs)' };

// Called on import, because an effect could come too late: the splash screen might already have
// given way to an empty screen.
SplashScreen.preventAutoHideAsync();
presentNotificationsInForeground();
cleanCopiedText(withoutMarks);

export default function RootLayout() {
  const [fontsLoaded, fontError] = useFonts(typefaces);
  const [textsLoaded, setTextsLoaded] = useState(false);
  // Without its faces the app still works in the system's own.
  const ready = textsLoaded && (fontsLoaded || fontError !== null);
  const locale = useMeetLocale();
  const chosenLocale = useChosenLocale();
  const roomCoversScreen = useMeetStore(isRoomInFront);
  const theme = useTheme();

  useEffect(() => {
    loadMeetLocale().then(() => setTextsLoaded(true));
    // Not part of `ready`, so nothing drawn below may count on it having finished.
    hydrateMeetStore();
  }, []);
  useEffect(() => setPageLanguage(locale), [locale]);
  // An effect runs after React has committed the draw, so the splash screen gives way to the real
  // screens and not to the `null` from before.
  useEffect(() => {
    if (ready) SplashScreen.hideAsync();
  }, [ready]);

  // Has to stay below all the hooks, which React needs in the same order at each draw.
  if (!ready) return null;
  return (
    <View style={{ flex: 1, backgroundColor: theme.bg }}>
      <StatusBar style={roomCoversScreen || theme.isDark ? 'light' : 'dark'} />
      <ScreenLook>
        <InertWhen covered={roomCoversScreen}>
          {/* Drawn anew at the choice of a language. Its texts may come later, when somebody is typing. */}
          <Stack key={chosenLocale} screenOptions={{ headerShown: false, contentStyle: { backgroundColor: theme.bg } }}>
            <Stack.Screen name="(tabs)" />
          </Stack>
        </InertWhen>
        {/* Not among the screens, which another language draws anew: an iPhone would lose the sheet on the way. */}
        <WaitingSheet />
        <LiveRoomHost />
      </ScreenLook>
    </View>
  );
}
