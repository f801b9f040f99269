/*
 * Checks what two callers with the same expired token and a third one after them get, and how many
 * requests that costs.
 */
import { expect, test } from 'vitest';
import { createFields } from '../state/fields';
import { getMeetStore, type MeetState } from '../state/meet-store';
import type { HostAccess } from './host-account';
import { fakeAccount, sampleHost as host } from './testing/fake-account';

// A new access token or a refusal is kept for the latecomer, hence 1. The second row leaves the
// access token as it was, so the latecomer asks again, hence 2.
test.each<[HostAccess, number]>([
  [{ status: 'granted', host: { ...host, accessToken: 'new', refreshToken: 'next' } }, 1],
  [{ status: 'granted', host: { ...host, refreshToken: 'next' } }, 2],
  [{ status: 'refused' }, 1],
  [{ status: 'failed' }, 2],
  [{ status: 'network_error' }, 2],
])('two who ask at once and one who comes later get %o, from %i requests', async (access, requests) => {
  const account = fakeAccount(createFields<MeetState>({ ...getMeetStore(), staffHost: host }));
  account.refreshStaffHost.mockResolvedValue(access);
  const renew = () => account.renewHostAccess('old');
  expect(await Promise.all([renew(), renew()])).toEqual([access, access]);
  expect(await renew()).toEqual(access);
  expect(account.refreshStaffHost).toHaveBeenCalledTimes(requests);
  await account.setStaffHost(null);
  expect(await renew()).toEqual({ status: 'signed_out' });
});
