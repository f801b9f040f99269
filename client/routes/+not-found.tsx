import { router, useFocusEffect, useUnstableGlobalHref } from 'expo-router';
import { routeForUnknownPath } from '../screens/system-links';

export default function UnknownRoute() {
  const route = routeForUnknownPath(useUnstableGlobalHref());
  // Back to the tabs that lie below: a plain redirect would put a second home screen, with its sheets, on top of them.
  useFocusEffect(() => router.dismissTo(route));
  return null;
}
