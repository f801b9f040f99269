/*
 * Passes the path that opened the app to `routeFor`, whose answer is the route.
 */
import { redirectSystemPath as routeFor } from '../screens/system-links';

export const redirectSystemPath = ({ path }: { path: string }) => routeFor(path);
