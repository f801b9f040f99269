/*
 * Drives two or more steps of a call between two app pages, Anna's and Ben's, and checks both what
 * the screen says and what the media really does. Most of the tests start with `meet`, which hands
 * over two pages that already hear each other, so a later silence or missing picture comes from
 * the test's own steps. Connections are cut through `services`, from outside the page, and the
 * page has to notice by itself. The buttons for microphone and camera are named after the present
 * state: a click on "Mic on" mutes.
 */
import type { Page } from '@playwright/test';
import {
  chooseLanguage,
  expect,
  expectToBeTold,
  type Journey,
  join,
  loseConnection,
  loseConnectionForGood,
  samples,
  test,
} from './tallora.ts';

/**
 * The pages open side by side, but Anna joins before Ben. Hearing is checked in both directions,
 * as sound one way says nothing about the other.
 */
async function meet({ openApp, media }: Pick<Journey, 'openApp' | 'media'>) {
  const [anna, ben] = await Promise.all([openApp(), openApp()]);
  await join(anna, { code: samples.openMeeting, name: 'Anna' });
  await join(ben, { code: samples.openMeeting, name: 'Ben' });
  await media.expectToHear(anna, 'Ben');
  await media.expectToHear(ben, 'Anna');
  return { anna, ben };
}

async function write(page: Page, words: string) {
  const field = page.getByRole('textbox', { name: 'Message in English…' });
  await field.fill(words);
  // The field and its send button share one accessible name, so the role alone tells them apart.
  await page.getByRole('button', { name: 'Message in English…' }).click();
  // Else a phone would put its keyboard away.
  await expect(field).toBeFocused();
}

test('two people see each other, react and write', async ({ openApp, media }) => {
  const { anna, ben } = await meet({ openApp, media });
  await media.expectToSee(anna, 'Ben');
  await media.expectToSee(ben, 'Anna');

  await ben.getByRole('button', { name: 'Reactions' }).click();
  await ben.getByRole('button', { name: '👏' }).click();
  await expect(anna.getByText('👏')).toBeVisible();

  for (const page of [anna, ben]) await page.getByRole('button', { name: 'Live chat' }).click();
  await write(anna, 'Shall we begin?');
  await expect(ben.getByText('Shall we begin?')).toBeVisible();
  await expectToBeTold(ben, 'Shall we begin?');
  await write(ben, 'Yes, please.');
  await expect(anna.getByText('Yes, please.')).toBeVisible();
});

test('the microphone is off when the screen says so, also under the folded room', async ({ openApp, media }) => {
  const { anna, ben } = await meet({ openApp, media });
  expect(await media.isOnAir(anna)).toBe(true);
  await anna.getByRole('button', { name: 'Mic on' }).click();
  await expect(anna.getByRole('button', { name: 'Mic off' })).toBeVisible();
  expect(await media.isOnAir(anna)).toBe(false);

  await anna.getByRole('button', { name: 'Minimize' }).click();
  await anna.getByRole('tab', { name: 'Schedule' }).click();
  // The name is the state, so this click unmutes. Ben hearing Anna again shows that the button of
  // the folded room acts on the real microphone.
  await anna.getByRole('button', { name: 'Mic off' }).click();
  await media.expectToHear(ben, 'Anna');
  await media.expectToHear(anna, 'Ben');

  await anna.getByRole('button', { name: 'Return to call' }).click();
  await anna.getByRole('button', { name: 'Leave' }).click();
  await expect(anna.getByRole('heading', { name: 'Program schedule' })).toBeVisible();
  // The schedule may show before the microphone is released, hence a poll instead of a single
  // look.
  await expect.poll(() => media.isOnAir(anna)).toBe(false);
});

test('whoever comes back from a lost connection can mute himself before his slow camera is there', async ({
  openApp,
  media,
  services,
}) => {
  const { anna, ben } = await meet({ openApp, media });
  await anna.evaluate(() => {
    const { mediaDevices } = navigator;
    const start = mediaDevices.getUserMedia.bind(mediaDevices);
    // A request that includes video gets a promise that never settles, while one for sound alone
    // reaches the real function. That one had to be bound, since it refuses to run detached from
    // `mediaDevices`.
    mediaDevices.getUserMedia = (wanted) => (wanted?.video ? new Promise(() => {}) : start(wanted));
  });
  loseConnection(services, 'Anna');
  await expect(anna.getByText('Reconnecting…')).toBeVisible();
  await media.expectToHear(ben, 'Anna');
  await anna.getByRole('button', { name: 'Mic on' }).click();
  await expect(anna.getByRole('button', { name: 'Mic off' })).toBeVisible();
  expect(await media.isOnAir(anna)).toBe(false);
  // Still reconnecting at the end: the mute took effect while the camera was pending, not after
  // it.
  await expect(anna.getByText('Reconnecting…')).toBeVisible();
});

test('a lost connection comes back by itself, and the room says so meanwhile', async ({ openApp, media, services }) => {
  const { anna, ben } = await meet({ openApp, media });
  await anna.getByRole('button', { name: 'Minimize' }).click();
  const send = ben.getByRole('button', { name: 'Message in English…' });
  await ben.getByRole('button', { name: 'Live chat' }).click();
  await ben.getByRole('textbox', { name: 'Message in English…' }).fill('Still there?');
  // Offline comes before the cut. The other way round, the app could be back before the test has
  // seen the disabled button.
  await ben.context().setOffline(true);
  loseConnection(services, 'Ben');
  // The chat lies over the words.
  await expectToBeTold(ben, 'Reconnecting…');
  await expect(send).toBeDisabled();
  await ben.context().setOffline(false);
  // At the first frame that allows it: by itself a click tries again only every half second.
  await ben.waitForFunction((button) => button?.ariaDisabled !== 'true', await send.elementHandle());
  await send.click();
  await expect(ben.getByText(/^In call · 2/)).toBeVisible();
  await media.expectToHear(ben, 'Anna');
  await media.expectToHear(anna, 'Ben');
  // Anna's room has been folded since the beginning, so Ben's return must not make her load his
  // picture. It has to arrive once she unfolds the room.
  await media.expectToFetchNoPictures(anna);
  await anna.getByRole('button', { name: 'Return to call' }).click();
  await media.expectToSee(anna, 'Ben');
  await anna.getByRole('button', { name: 'Live chat' }).click();
  await expect(anna.getByText('Still there?')).toBeVisible();
});

test('a connection that breaks while joining costs a wait, one that is lost for good a tap, and the end is an end', async ({
  openApp,
  media,
  services,
}) => {
  const { mediaServer } = services;
  const anna = await openApp();
  // Subscribed before Anna joins, to catch her very first entry. It ends itself at that event;
  // otherwise her second attempt would be cut off as well.
  const unsubscribe = mediaServer.subscribe(({ type }) => {
    if (type !== 'joined') return;
    unsubscribe();
    loseConnection(services, 'Anna');
  });
  await join(anna, { code: samples.openMeeting, name: 'Anna' });
  await expect.poll(() => media.isOnAir(anna)).toBe(true);
  // This turns the camera off. After the new connection "Cam off" must still be there, so the
  // choice outlives the loss while the microphone comes back on.
  await anna.getByRole('button', { name: 'Cam on' }).click();

  const reconnect = await loseConnectionForGood(anna, services, 'Anna');
  const tryAgain = anna.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  expect(await media.isOnAir(anna)).toBe(false);
  // Lifts the lasting loss; the tap on the button comes after it and can succeed.
  await reconnect();
  await tryAgain.click();
  await expect(anna.locator('main h1:focus')).toBeVisible();
  await expect.poll(() => media.isOnAir(anna)).toBe(true);
  await expect(anna.getByRole('button', { name: 'Cam off' })).toBeVisible();

  for (const room of mediaServer.rooms()) mediaServer.endRoom(room);
  await expect(anna.getByText('Call ended').first()).toBeVisible();
});

test('the app changes its language in the middle of a call', async ({ openApp, media }) => {
  const { anna, ben } = await meet({ openApp, media });
  await ben.getByRole('button', { name: 'Minimize' }).click();
  await chooseLanguage(ben, 'Deutsch');
  await ben.getByRole('button', { name: 'Zurück zum Gespräch' }).click();
  await expect(ben.getByText(/^Im Gespräch · 2/)).toBeVisible();
  await media.expectToHear(anna, 'Ben');
  await media.expectToHear(ben, 'Anna');
  // Besides Ben's and Anna's own voices, the new language has to bring Ben the interpreter's
  // German track.
  await media.expectToHear(ben, 'Interpreter', 'audio_lang:de');
});
