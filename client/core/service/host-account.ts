import { readStaffHost } from '../state/records';
import type { StaffHost } from '../state/types';
import { callService, type ServiceAnswer, textField } from './call-service';

const postToken = (body: object) => callService('/api/v1/auth/staff-token', { body });

export async function requestStaffHostOtp(
  email: string,
): Promise<'sent' | 'rate_limited' | 'account_not_found' | 'network_error' | 'error'> {
  const { ok, status, data } = await postToken({ action: 'send_otp', email: email.trim() });
  if (status === 0) return 'network_error';
  if (ok && data?.ok && data.otpSent) return 'sent';
  if (status === 429 || data?.error === 'rate_limited' || data?.error === 'otp_cooldown') return 'rate_limited';
  if (status === 404 || data?.error === 'account_not_found') return 'account_not_found';
  return 'error';
}

export type StaffHostCredentials =
  | { readonly email: string; readonly code: string }
  | { readonly email: string; readonly password: string };

/** Only a refusal decides: after a network error, or where the service failed, the same code or token may still do. */
export type HostAccess =
  | { readonly status: 'granted'; readonly host: StaffHost }
  | { readonly status: 'refused' | 'failed' | 'network_error' };

export async function signInStaffHost(credentials: StaffHostCredentials): Promise<HostAccess> {
  const email = credentials.email.trim();
  const proof = 'code' in credentials ? { code: credentials.code.trim() } : { password: credentials.password };
  const answer = await postToken({ email, ...proof });
  const host = accountFrom(answer);
  if (host) return { status: 'granted', host };
  return { status: answer.status === 0 ? 'network_error' : 'refused' };
}

/** A new access token for a signed-in host; whatever the service leaves out stays as it was. */
export async function refreshStaffHost(known: StaffHost): Promise<HostAccess> {
  const { refreshToken } = known;
  if (!refreshToken) return { status: 'refused' };
  const answer = await postToken({ refreshToken });
  const host = accountFrom(answer, known);
  if (host) return { status: 'granted', host };
  if (answer.status >= 500) return { status: 'failed' };
  return { status: isRefusal(answer) ? 'refused' : 'network_error' };
}

/** A lost answer and a busy service say nothing about the token, and a new one takes a code by e-mail. */
const isRefusal = ({ ok, status, data }: ServiceAnswer) => (ok ? data !== undefined : status >= 400 && status !== 429);

function accountFrom({ ok, data }: ServiceAnswer, known: Partial<StaffHost> = {}): StaffHost | null {
  if (!ok || !data?.ok) return null;
  return readStaffHost({
    accessToken: data.accessToken,
    refreshToken: textField(data, 'refreshToken') || known.refreshToken,
    displayName: textField(data, 'displayName') || known.displayName,
    workspaces: data.workspaces ?? known.workspaces,
    selectedTenantId: known.selectedTenantId,
  });
}
