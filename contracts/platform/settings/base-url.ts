import { parseUrl, withoutTrailingSlashes } from '../../validation/parse-url.ts';
import { storedText } from '../../validation/stored-values.ts';

/** The public origin of the platform's application. */
export const APP_BASE_URL_KEY = 'app_base_url';

/** The public origin of the intake pages. */
export const INTAKE_BASE_URL_KEY = 'intake_base_url';

/** An https origin without user name and password. Null for an address with a path, a query or a fragment. */
export function parseBaseUrl(value: unknown): string | null {
  const url = parseUrl(withoutTrailingSlashes(storedText(value)));
  return url?.protocol === 'https:' && url.pathname === '/' && !url.search && !url.hash ? `https://${url.host}` : null;
}
