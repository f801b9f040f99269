import { getMeetStore, setStaffHost } from '../state/meet-store';
import { readStaffHost } from '../state/records';
import type { StaffHost } from '../state/types';
import { type HostAccess, refreshStaffHost } from './host-account';

/** "signed_out" when the account is nobody's or somebody else's by now. */
export type AccessRenewal = HostAccess | { readonly status: 'signed_out' };

interface RenewalNeeds {
  getMeetStore(): { readonly staffHost: StaffHost | null };
  setStaffHost(host: StaffHost | null): Promise<void>;
  refreshStaffHost(host: StaffHost): Promise<HostAccess>;
}

/** The service may also prolong the same access, which then runs out once more. */
const isFinal = (access: HostAccess, { accessToken }: StaffHost) =>
  access.status === 'granted' ? access.host.accessToken !== accessToken : access.status === 'refused';

/** Gives the signed-in host new access for the expired one, once for all who ask. */
export function createAccessRenewal(app: RenewalNeeds) {
  // A refresh token works once, so whoever comes later with the same expired access gets the same answer.
  let newest: { readonly expired: string; readonly access: Promise<HostAccess> } | undefined;

  async function renew(host: StaffHost): Promise<HostAccess> {
    const access = await app.refreshStaffHost(host);
    const { staffHost } = app.getMeetStore();
    if (access.status === 'granted' && staffHost?.accessToken === host.accessToken) {
      const { selectedTenantId } = staffHost;
      await app.setStaffHost(readStaffHost({ ...access.host, selectedTenantId }));
    }
    if (!isFinal(access, host) && newest?.expired === host.accessToken) newest = undefined;
    return access;
  }

  return async (expired: string): Promise<AccessRenewal> => {
    const { staffHost } = app.getMeetStore();
    if (newest?.expired !== expired) {
      if (staffHost?.accessToken !== expired) return { status: 'signed_out' };
      newest = { expired, access: renew(staffHost) };
    }
    const access = await newest.access;
    const account = app.getMeetStore().staffHost;
    const valid = access.status === 'granted' ? access.host.accessToken : expired;
    if (account?.accessToken !== valid) return { status: 'signed_out' };
    return access.status === 'granted' ? { status: 'granted', host: account } : access;
  };
}

export const renewHostAccess = createAccessRenewal({ getMeetStore, setStaffHost, refreshStaffHost });

/** The service's answer, or why there is no access to ask it with. */
export type HostCall<Answer> =
  | { readonly access: 'granted'; readonly answer: Answer }
  | { readonly access: Exclude<AccessRenewal['status'], 'granted'>; readonly answer?: undefined };

/** Calls the service with a host's access, and once more with new access where that has run out. */
export async function callWithAccess<Answer extends { readonly status: string }>(
  renew: (expired: string) => Promise<AccessRenewal>,
  accessToken: string,
  call: (accessToken: string) => Promise<Answer>,
): Promise<HostCall<Answer>> {
  const answer = await call(accessToken);
  if (answer.status !== 'unauthorized') return { access: 'granted', answer };
  const access = await renew(accessToken);
  if (access.status !== 'granted') return { access: access.status };
  return { access: 'granted', answer: await call(access.host.accessToken) };
}
