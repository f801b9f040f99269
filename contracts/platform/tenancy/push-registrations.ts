import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { oneOf, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';
import { LEGACY_TENANT_ID } from './tenants.ts';

/** The user, origin and session from which a device was registered. */
export const zTenantPushSource = z.object({
  source_user_id: zId.nullable(),
  source_origin: urlOfAnyScheme().nullable(),
  source_session_id: zId.nullable(),
  source_session_expires_at: zTimestamp.nullable(),
});
export type TenantPushSource = z.infer<typeof zTenantPushSource>;

/** A device that gets a tenant's push messages. */
export const zTenantDeviceRegistration = zTenantPushSource.extend({
  tenant_id: zId,
  user_id: zId,
  /** The push key, as `tenantPushTokenKey` makes it. */
  token: text(1),
  /** The device's own push token. */
  device_token: text(1),
  platform: oneOf(['ios', 'android', 'web']),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type TenantDeviceRegistration = z.infer<typeof zTenantDeviceRegistration>;

const SCOPED = 'tenant:';

/**
 * The key under which a tenant stores a device's push token; one of its own keys may be given in place of the token.
 * Throws on a tenant id that is none, on another tenant's key and on an empty token.
 */
export function tenantPushTokenKey(deviceToken: string, tenantId: string): string {
  const prefix = `${SCOPED}${zId.parse(tenantId)}:`;
  const token = deviceToken.startsWith(prefix) ? deviceToken.slice(prefix.length) : deviceToken;
  const key = tenantId === LEGACY_TENANT_ID ? token : prefix + token;
  // The key is tested too: the legacy tenant's is bare, so another tenant's prefix could hide behind its own.
  const isAnotherTenants = (text: string) => text.startsWith(SCOPED) && !text.startsWith(prefix);
  if (isAnotherTenants(deviceToken) || isAnotherTenants(key)) throw new Error('Push token namespace mismatch');
  if (token === '') throw new Error('Empty device token');
  return key;
}
