import { vi } from 'vitest';
import type { Fields } from '../../state/fields';
import type { MeetState } from '../../state/meet-store';
import { createAccessRenewal } from '../access-renewal';
import type { refreshStaffHost } from '../host-account';

/** The host's account in a test's store. Its access is renewed as in the app, once a test lets the service grant it. */
export function fakeAccount(store: Fields<MeetState>) {
  const account = {
    getMeetStore: store.get,
    setStaffHost: vi.fn(async (staffHost: MeetState['staffHost']) => store.change({ staffHost })),
    refreshStaffHost: vi.fn<typeof refreshStaffHost>(async () => ({ status: 'refused' })),
  };
  return { ...account, renewHostAccess: createAccessRenewal(account) };
}
