import { Redirect, useUnstableGlobalHref } from 'expo-router';
import { routeForUnknownPath } from '../screens/system-links';

export default function UnknownRoute() {
  return <Redirect href={routeForUnknownPath(useUnstableGlobalHref())} />;
}
