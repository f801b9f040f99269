import { router, useFocusEffect, useRoute, useUnstableGlobalHref } from 'expo-router';
import { routeForUnknownPath } from '../screens/system-links';

export default function UnknownRoute() {
  const rebuiltPath = useUnstableGlobalHref();
  // expo-router 57.0: it decodes the fragment of the path that it rebuilds, which would garble a pass there.
  const route = routeForUnknownPath(useRoute().path ?? rebuiltPath);
  // Back to the tabs that lie below: a plain redirect would put a second home screen, with its sheets, on top of them.
  useFocusEffect(() => router.dismissTo(route));
  return null;
}
