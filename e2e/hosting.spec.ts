/*
 * Plays the host's part in browser pages: signing in by code, creating a meeting and deciding who
 * comes in. The tests plan how the meeting service answers a coming call, by a dropped connection,
 * a delay or a status, and do so before the action that is to meet it. Sign-in codes are read from
 * a list the services keep, in the order in which they were sent. The first test is one long story
 * in which each step builds on the state the steps before it left behind.
 */
import type { Page } from '@playwright/test';
import { chooseLanguage, expect, expectToBeTold, join, samples, test, textsIn } from './tallora.ts';

/** Returns the field for the code. */
async function askForCode(page: Page, email: string) {
  // Goes as far as the code and leaves it to the caller to type one in, so that a test can plan
  // the service's answer first.
  await page.getByRole('button', { name: 'Start a meeting' }).click();
  await page.getByRole('textbox', { name: 'Work email' }).fill(email);
  await page.getByRole('button', { name: 'Send code' }).click();
  const codeField = page.getByRole('textbox', { name: '6-digit code' });
  await expect(codeField).toBeVisible();
  return codeField;
}

test('a host signs in by code, creates a meeting and decides in the room who comes in', async ({
  openApp,
  media,
  services,
}) => {
  const [host, guest] = await Promise.all([openApp(), openApp()]);
  const { planNextAnswer } = services.meetingService;
  const t = textsIn('en').home;
  await host.getByRole('button', { name: 'Start a meeting' }).click();
  const addressField = host.getByRole('textbox', { name: 'Work email' });
  await addressField.fill('nobody@tallora.example');
  await addressField.press('Enter');
  // A refused address leaves the focus in its field, so that the next one can be typed at once.
  await expect(host.getByText(t.hostAuthError)).toBeVisible();
  await expect(addressField).toBeFocused();
  await addressField.fill(samples.hostEmail);
  await addressField.press('Enter');
  const codeField = host.getByRole('textbox', { name: '6-digit code' });
  await expect(codeField).toBeVisible();
  // The connection drops on the first exchange of the code. The code stays where it is, so that
  // Enter alone sends it again.
  planNextAnswer({ call: '/staff-token', disconnect: true });
  await codeField.fill(services.signInCodes[0]?.code ?? '');
  await expect(host.getByText(t.errorNetwork)).toBeVisible();
  await host.keyboard.press('Enter');

  // One more Enter, by habit, must not create another meeting.
  const shownLink = host.getByText(`${services.meetingService.url}/m/`);
  await expect(shownLink).toBeFocused();
  const enter = host.getByRole('button', { name: 'Enter room' });
  await expect(enter).toBeInViewport({ ratio: 1 });
  // Two seconds of delay keep the creation under way long enough to see its three buttons
  // disabled.
  planNextAnswer({ call: '/create', delay: 2000 });
  await host.getByRole('button', { name: 'Start a meeting' }).press('Enter');
  await expect(host.getByRole('button', { name: /^(Share|Cop|Enter)/, disabled: true })).toHaveCount(3);
  // Enabled again means that the second meeting has been created, so what follows concerns this
  // one.
  await expect(enter).toBeEnabled();

  const waitingRoom = host.getByRole('switch', { name: 'Waiting room' });
  // The change never gets its answer, so the switch has to fall back to off. The second press then
  // turns the waiting room on, which the guest's wait below depends on.
  planNextAnswer({ call: '/waiting', disconnect: true });
  await waitingRoom.press('Space');
  await expect(host.getByText(t.errorNetwork)).toBeVisible();
  await expect(waitingRoom).not.toBeChecked();
  await waitingRoom.press('Space');
  await host.getByRole('button', { name: 'Copy link' }).click();
  // Read from the clipboard, the link is the very one a host would pass on, and the guest and the
  // colleague both use it.
  const link = await host.evaluate(() => navigator.clipboard.readText());
  // The first try to enter fails, and the host must be able to repeat it with the same button.
  planNextAnswer({ call: 'GET /api/v1/meetings', disconnect: true });
  await enter.click();
  await expect(host.getByText(t.errorNetwork)).toBeVisible();
  await enter.click();

  // The link's language redraws every screen while the guest is on his way in.
  await guest.goto(`${link}?lang=de`);
  await join(guest, { name: 'Ben' });
  await expect(guest.getByRole('heading', { name: 'Warten auf den Gastgeber' })).toBeVisible();
  await expectToBeTold(host, '1 waiting in lobby');
  await host.getByRole('button', { name: /^Participants: \d$/ }).click();
  const tryAgain = guest.getByRole('button', { name: 'Erneut versuchen' });
  const lock = host.getByRole('switch', { name: 'Lock' });
  await lock.click();
  await expect(guest.getByRole('heading', { name: 'Meeting gesperrt' })).toBeVisible();
  // Else the guest might ask before the service has unlocked it.
  const unlocked = host.waitForResponse((answer) => answer.request().postDataJSON()?.enabled === false);
  await lock.click();
  // The listening began before the click, as a quick answer could otherwise be over before anybody
  // waited for it.
  await unlocked;
  await tryAgain.click();
  // The guest has asked again by now, so there is a new request to decline.
  await host.getByRole('button', { name: 'Decline: Ben' }).click();
  await host.getByRole('button', { name: 'Close' }).click();
  await expect(guest.getByRole('heading', { name: 'Anfrage abgelehnt' })).toBeVisible();

  // He is let in while he looks through the languages: both sheets have to go.
  await tryAgain.click();
  await guest.getByRole('dialog').getByRole('button', { name: 'Ihre Sprache' }).click();
  // Two sheets are open and the lower one is inert. What remains must be a single element, and its
  // name shows that the languages lie on top.
  await expect(guest.locator('[aria-modal]:not([inert])')).toHaveAccessibleName('Ihre Sprache');
  // Meanwhile the host's access has run out, and the guest's hotel wants him to sign in to its network.
  const call = `/api/v1/meetings/${link.split('/').at(-1)}`;
  // The host clicks Admit just once, so the app itself has to get over the 401 and repeat the
  // call.
  planNextAnswer({ call: `POST ${call}/waiting`, status: 401 });
  // The guest gets a web page where an answer in JSON is due. That must not pass for a refusal;
  // with `times: 1` his next request reaches the service.
  await guest.route('**/join', (route) => route.fulfill({ status: 403, body: '<!DOCTYPE html>' }), { times: 1 });
  await host.getByRole('button', { name: 'Admit' }).click();
  // Hearing each other proves that both are in the room, which the screens alone would not.
  await media.expectToHear(host, 'Ben');
  await media.expectToHear(guest, 'Greta Holm');
  await expect(guest.locator('[aria-modal]')).toHaveCount(0);
  // Whoever can't see the room hears that he is in it.
  await expect(guest.locator('main h1:focus')).toBeVisible();

  // A colleague waits with his account, not with a pass.
  const colleague = await openApp();
  const colleaguesCode = await askForCode(colleague, samples.colleagueEmail);
  // The host's code stands at 0, so the colleague's is the second in the list.
  await colleaguesCode.fill(services.signInCodes[1]?.code ?? '');
  await expect(colleague.getByRole('button', { name: 'Enter room' })).toBeEnabled();
  await join(colleague, { code: link, name: 'Rowan' });
  await host.getByRole('button', { name: /^Participants: \d$/ }).click();
  await host.getByRole('button', { name: 'Decline: Rowan' }).click();
  await expect(colleague.getByRole('heading', { name: t.deniedTitle })).toBeVisible();
  // The lobby has been on since before the host entered. Once it is off, trying again leads
  // straight into the room, with nobody to admit him.
  await host.getByRole('switch', { name: 'Lobby' }).click();
  await colleague.getByRole('button', { name: 'Try again' }).click();
  await expect(colleague.getByRole('button', { name: /^Participants: \d$/ })).toBeVisible();
});

test('a host signs in at a computer without looking for the fields, also after a change of language', async ({
  openApp,
  services: { signInCodes },
}) => {
  const page = await openApp({ hasTouch: false });
  const t = textsIn('de').home;
  // The clock has to be installed before the test can move it forward or stop it further down.
  await page.clock.install();
  await page.getByRole('button', { name: 'Start a meeting' }).focus();
  // The key stays down until `up` below, so that the second `down` reaches the page as the repeat
  // of a held key.
  await page.keyboard.down('Enter');
  await expect(page.getByRole('textbox', { name: 'Work email' })).toBeFocused();
  // Still held, it must not send an empty address.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await expect(page.getByText(textsIn('en').home.hostAuthError)).toHaveCount(0);
  await page.keyboard.type(samples.hostEmail);
  await page.getByRole('button', { name: 'Close' }).click();
  await chooseLanguage(page, 'Deutsch');
  // The second click of a double click must not undo the first. The address typed before the sheet
  // was closed must be there still, in spite of the new language.
  await page.getByRole('button', { name: t.newMeetingButton }).dblclick({ delay: 50 });
  await expect(page.getByRole('textbox', { name: t.hostEmailPlaceholder })).toHaveValue(samples.hostEmail);
  await page.keyboard.press('Enter');
  const codeField = page.getByRole('textbox', { name: t.hostCodePlaceholder });
  await expect(codeField).toBeFocused();
  // Moves the page's clock on by a minute instead of waiting for it, so that another code can be
  // asked for.
  await page.clock.fastForward('01:00');
  await page.getByRole('button', { name: t.hostResendCode }).click();
  await expect.poll(() => signInCodes.length).toBe(2);
  await expect(codeField).toBeFocused();

  // While the sheet fades, one more Enter must not ask for another code.
  await page.clock.pauseAt(Date.now() + 3_600_000);
  // With the page's clock stopped, the sheet is still there after the code has been accepted. The
  // clock stops an hour ahead because it can't be set back, and it has already run ahead by a
  // minute. The code is the second one, as the first was replaced on request.
  await page.keyboard.type(signInCodes[1]?.code ?? '');
  await expect(page.getByText(`${t.workspaceLabel}:`)).toBeAttached();
  await expect(codeField).toBeFocused();
});

test("a workspace's name keeps to its box, however long its words", async ({
  openApp,
  services: { meetingService },
}) => {
  const page = await openApp();
  const codeField = await askForCode(page, samples.hostEmail);
  const name = 'Gesundheitsversorgungsstrukturgesetzgebungsausschuss';
  // One name is a single word without a place to break, the other a short one to stand beside it.
  const workspaces = [name, 'Health'].map((one) => ({ tenantId: one, name: one }));
  const account = { ok: true, accessToken: 'token', displayName: 'Greta Holm', workspaces };
  meetingService.planNextAnswer({ call: 'staff-token', body: account });
  // The invented token is good for no meeting, so the creation is refused whatever the page asks
  // for.
  meetingService.planNextAnswer({ call: '/create', status: 503 });
  // Six digits of any kind will do, since the answer to them is planned.
  await codeField.fill('123456');
  await page.getByText(name).scrollIntoViewIfNeeded();
  // A ratio of 1 asks for the whole element, so a name wider than the screen can't pass.
  await expect(page.getByText(name)).toBeInViewport({ ratio: 1 });
});
