import { device } from '../device';
import { shortLinkHost } from './product-hosts';
import { trimEndOf } from './uri';

/** Address of the meeting service, without a slash at its end. */
export function resolveBaseUrl(): string {
  const { webUrl, linkHost } = device().buildSettings();
  return trimEndOf(webUrl?.trim() || `https://${linkHost?.trim() || shortLinkHost}`, ['/']);
}
