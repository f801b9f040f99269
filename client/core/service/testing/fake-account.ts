import { vi } from 'vitest';
import type { Fields } from '../../state/fields';
import type { MeetState } from '../../state/meet-store';
import type { StaffHost } from '../../state/types';
import { createAccessRenewal } from '../access-renewal';
import type { refreshStaffHost } from '../host-account';

export const sampleHost: StaffHost = {
  accessToken: 'old',
  refreshToken: 'works once',
  displayName: 'Greta',
  workspaces: [{ tenantId: 'makers', name: 'Makers' }],
  selectedTenantId: 'makers',
};

/** The host's account in a test's store. Its access is renewed as in the app, once a test lets the service grant it. */
export function fakeAccount(store: Fields<MeetState>) {
  const account = {
    getMeetStore: store.get,
    setStaffHost: vi.fn(async (staffHost: MeetState['staffHost']) => store.change({ staffHost })),
    refreshStaffHost: vi.fn<typeof refreshStaffHost>(async () => ({ status: 'refused' })),
  };
  return { ...account, renewHostAccess: createAccessRenewal(account) };
}
