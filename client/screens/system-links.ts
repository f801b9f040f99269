import { parseJoinInput } from '../core/links/join-input';
import { encodeUriPart } from '../core/links/uri';

const routeName = /^(schedule|room|outcomes)(?=[/?#]|$)/i;

const homeWithCode = (link: string) => `/?code=${encodeUriPart(link)}`;

/**
 * The route for a link that the system hands to the app. Join links open the home screen with the whole link in its
 * code field: people see what they are about to join, and press Join themselves.
 */
export function redirectSystemPath(link: string): string {
  const path = link.replace(/^tallora:\/\//i, '').replace(/^\/+/, '');
  const opensRoute = path === '' || path.startsWith('?') || routeName.test(path);
  return !opensRoute && parseJoinInput(link) ? homeWithCode(link) : `/${path}`;
}

/** Where a path leads that no route answers to: a join link opened in a browser, or a route in other letters. */
export function routeForUnknownPath(path: string): string {
  if (parseJoinInput(path)) return homeWithCode(path);
  const [, name] = routeName.exec(path.slice(1)) ?? [];
  const query = /\?[^#]*/.exec(path)?.[0] ?? '';
  return name ? `/${name.toLowerCase()}${query}` : '/';
}
