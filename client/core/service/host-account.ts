import { readStaffHost } from '../state/records';
import type { StaffHost } from '../state/types';
import { callService, type ServiceAnswer, textField } from './call-service';

const postToken = (body: object) => callService('/api/v1/auth/staff-token', { body });

export async function requestStaffHostOtp(
  email: string,
): Promise<'sent' | 'rate_limited' | 'account_not_found' | 'error'> {
  const { ok, status, data } = await postToken({ action: 'send_otp', email: email.trim() });
  if (ok && data?.ok && data.otpSent) return 'sent';
  if (status === 429 || data?.error === 'rate_limited' || data?.error === 'otp_cooldown') return 'rate_limited';
  if (status === 404 || data?.error === 'account_not_found') return 'account_not_found';
  return 'error';
}

export type StaffHostCredentials =
  | { readonly email: string; readonly code: string }
  | { readonly email: string; readonly password: string };

export async function signInStaffHost(credentials: StaffHostCredentials): Promise<StaffHost | null> {
  const email = credentials.email.trim();
  const proof = 'code' in credentials ? { code: credentials.code.trim() } : { password: credentials.password };
  return accountFrom(await postToken({ email, ...proof }));
}

/** A new access token for a signed-in host; whatever the service leaves out stays as it was. */
export async function refreshStaffHost(host: StaffHost): Promise<StaffHost | null> {
  const { refreshToken, displayName, selectedTenantId } = host;
  if (!refreshToken) return null;
  return accountFrom(await postToken({ refreshToken }), { refreshToken, displayName, selectedTenantId });
}

function accountFrom({ ok, data }: ServiceAnswer, known: Partial<StaffHost> = {}): StaffHost | null {
  if (!ok || !data?.ok) return null;
  return readStaffHost({
    ...data,
    refreshToken: textField(data, 'refreshToken') ?? known.refreshToken,
    displayName: textField(data, 'displayName') ?? known.displayName,
    selectedTenantId: known.selectedTenantId,
  });
}
