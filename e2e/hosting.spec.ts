import { expect, join, samples, test } from './tallora.ts';

test('a host signs in by code, creates a meeting and lets a guest in from the room', async ({
  openApp,
  media,
  services,
}) => {
  const [host, guest] = await Promise.all([openApp(), openApp()]);
  await host.getByRole('switch', { name: 'Waiting room' }).press('Space');
  await host.getByRole('button', { name: 'Start a meeting' }).click();
  await host.getByRole('textbox', { name: 'Work email' }).fill(samples.hostEmail);
  await host.getByRole('button', { name: 'Send code' }).click();
  const codeField = host.getByRole('textbox', { name: '6-digit code' });
  await expect(codeField).toBeVisible();
  await codeField.fill(services.signInCodes[0]?.code ?? '');
  await host.getByRole('button', { name: 'Copy link' }).click();
  const link = await host.evaluate(() => navigator.clipboard.readText());
  await host.getByRole('button', { name: 'Enter room' }).click();

  // The link's language redraws every screen while the guest is on his way in.
  await guest.goto(`${link}?lang=de`);
  await join(guest, { name: 'Ben' });
  await expect(guest.getByRole('heading', { name: 'Warten auf den Gastgeber' })).toBeVisible();
  await host.getByRole('button', { name: 'Participants' }).click();
  await host.getByRole('button', { name: 'Decline: Ben' }).click();
  await host.getByRole('button', { name: 'Close' }).click();
  await expect(guest.getByRole('heading', { name: 'Zutritt abgelehnt' })).toBeVisible();

  await guest.getByRole('button', { name: 'Erneut versuchen' }).click();
  await host.getByRole('button', { name: 'Admit' }).click();
  await media.expectToHear(host, 'Ben');
  await media.expectToHear(guest, 'Greta Holm');
});
