/*
 * Takes viewers of a webinar through the app's pages, while the test plays the other side:
 * `services` changes slides, plans answers, clears the stage and cuts connections. What a page
 * plays and whether its microphone is on the air is asked of `media`, as the screen alone doesn't
 * tell. A page has to join first, and most tests wait for a visible state before they change it.
 * For text under composition the last tests talk to the browser through a DevTools session.
 */
import { devices } from '@playwright/test';
import { expect, expectToBeTold, join, loseConnection, samples, test, textsIn } from './tallora.ts';

test('a viewer follows the slides, speaks on stage, and is off the air when he has left it', async ({
  openApp,
  media,
  services,
}) => {
  const [anna, ben] = await Promise.all([openApp(), openApp()]);
  await join(anna, { code: `tallora://w/${samples.webinar}`, name: 'Anna' });
  await join(ben, { code: `tallora://w/${samples.webinar}`, name: 'Ben' });
  await expect(anna.getByText('Ben').first()).toBeVisible();
  await media.expectToHear(ben, 'Demo speaker');
  await expect(ben.getByText('Write as you would to a neighbour')).toBeVisible();
  // Ben's page must show the first slide before this call, or the next check couldn't tell a
  // change from a slide that was there all along.
  services.meetingService.nextSlide();
  await expect(ben.getByText('Three messages after the first order')).toBeVisible();

  await ben.getByRole('button', { name: 'Participants' }).click();
  await anna.getByRole('button', { name: 'Raise hand' }).click();
  await expect(ben.getByLabel(/^Anna, Hand raised/)).toBeVisible();
  // Named by what it turns on in either position: "Audio only, off" would mean the opposite.
  const camera = anna.getByRole('switch', { name: 'With camera' });
  await camera.press('Space');
  await expect(camera).toBeChecked();
  await camera.press('Space');
  await expect(camera).not.toBeChecked();
  await anna.getByRole('button', { name: 'Join & turn on mic' }).click();
  // The optional part lets the check pass whether or not she counts as speaking at that moment.
  await expect(ben.getByLabel(/^Anna, (Speaking, )?Mic on/)).toBeVisible();
  await media.expectToHear(ben, 'Anna');

  loseConnection(services, 'Anna');
  await expect(anna.getByText('Reconnecting…')).toBeVisible();
  const leaveStage = anna.getByRole('button', { name: 'Leave stage' });
  await expect(leaveStage).toHaveAccessibleDescription(textsIn('en').room.leaveStage);
  // Pressed right after the page was seen reconnecting, so that leaving the stage has to hold
  // beyond the lost connection.
  await leaveStage.click();
  await expect(anna.getByText(/^Live · /)).toBeVisible();
  await expect(anna.getByRole('button', { name: 'Raise hand' })).toBeVisible();
  // Asked just once, without polling: by the time the page offers "Raise hand" again, the
  // microphone must already be off.
  expect(await media.isOnAir(anna)).toBe(false);
});

test('somebody on stage who joins again with the same seat is off the air', async ({ openApp, media, services }) => {
  const anna = await openApp({ at: `/w/${samples.webinar}` });
  // The wait begins before the join and is awaited after it, since the answer could otherwise pass
  // unnoticed.
  const answer = anna.waitForResponse(/tickets\/verify/);
  await join(anna, { name: 'Anna' });
  // The first join's own answer is planned for the next verification, which gives the second join
  // the same seat. It must be in place before that join.
  services.meetingService.planNextAnswer({ call: '/tickets/verify', body: await (await answer).json() });
  await anna.getByRole('button', { name: 'Raise hand' }).click();
  await anna.getByRole('button', { name: 'Join & turn on mic' }).click();
  await expect.poll(() => media.isOnAir(anna)).toBe(true);

  await anna.getByRole('button', { name: 'Minimize' }).click();
  await join(anna, { name: 'Anna' });
  await expect(anna.getByRole('button', { name: 'Raise hand' })).toBeVisible();
  await expect.poll(() => media.isOnAir(anna)).toBe(false);
  await expectToBeTold(anna, 'Mic off');
});

test('whoever lost the connection comes back to his invitation and the slide of now, and not onto a stage that was cleared', async ({
  openApp,
  media,
  services,
}) => {
  const [anna, ben] = await Promise.all([openApp(), openApp()]);
  await join(anna, { code: `tallora://w/${samples.webinar}`, name: 'Anna' });
  await join(ben, { code: `tallora://w/${samples.webinar}`, name: 'Ben' });
  const { mediaServer } = services;
  // Called further down without its object, so it must not depend on `this`.
  const { changeRights } = mediaServer;
  // The invitation comes while nobody has noticed yet that the line is gone.
  mediaServer.changeRights = (...invitation) => {
    // Put back first, so that only this one invitation is caught and later changes of rights go
    // straight through.
    mediaServer.changeRights = changeRights;
    // The line is cut before the rights are passed on. With the two calls swapped, the invitation
    // could still arrive over the old connection.
    loseConnection(services, 'Anna');
    changeRights(...invitation);
  };
  await anna.getByRole('button', { name: 'Raise hand' }).click();
  const accept = anna.getByRole('button', { name: 'Join & turn on mic' });
  await expect(accept).toBeVisible();
  await expect(anna.getByText(/^Live · /)).toBeVisible();
  await accept.click();
  await media.expectToHear(ben, 'Anna');

  loseConnection(services, 'Anna');
  // No await stands between the loss and these two changes, so the page has to learn of both when
  // it returns.
  services.meetingService.nextSlide();
  services.meetingService.clearStage(samples.webinar);
  await expect(anna.getByText('Three messages after the first order')).toBeVisible();
  await expect(anna.getByRole('button', { name: 'Leave stage' })).toBeHidden();
  await expect.poll(() => media.isOnAir(anna)).toBe(false);
});

test('an iPhone plays silence from the join on, or it would mute whoever speaks up later', async ({ openApp }) => {
  // Only the user agent is borrowed: the app takes the page for an iPhone, while the browser
  // engine stays the same.
  const page = await openApp({ at: `/w/${samples.webinar}`, userAgent: devices['iPhone 15'].userAgent });
  await join(page, { name: 'Anna' });
  // The locator finds only elements that stand in the document and fails on more than one, so
  // exactly one audio element may be there.
  await expect(page.locator('audio')).toHaveJSProperty('paused', false);
});

test('a tap starts the sound that the browser holds back', async ({ openApp, media }) => {
  const page = await openApp({ at: `/w/${samples.webinar}` });
  await join(page, { name: 'Anna' });
  await media.expectToHear(page, 'Demo speaker');
  // From here on `window.media.played` answers with zeros, as it skips paused players. Sound can
  // be found again only once a player has been restarted.
  await page.evaluate(() => window.media.holdBack());
  // An ordinary button on purpose: the press has to start the sound, wherever it lands.
  await page.getByRole('button', { name: 'Participants' }).click();
  await media.expectToHear(page, 'Demo speaker');
});

test('at a computer one joins and writes in the chat by the keyboard alone, and a refused text comes back', async ({
  openApp,
}) => {
  const page = await openApp({ at: `/w/${samples.webinar}`, hasTouch: false });
  const { keyboard } = page;
  const inputMethod = await page.context().newCDPSession(page);
  // Each call replaces the text under composition and puts the caret at its end: after "に", a call
  // with "にほん" leaves "にほん" and not both.
  const compose = (text: string) =>
    inputMethod.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  await page.getByLabel('Your name').press('Enter');
  await expect(page.getByText('Enter your display name.')).toBeVisible();
  // Typed without a click into the field, so the focus must still be there after the refused empty
  // name.
  await keyboard.type('Anna');
  await keyboard.press('Enter');

  const chat = page.getByRole('button', { name: 'Live chat' });
  const field = page.getByRole('textbox', { name: 'Message in English…' });
  const messages = page.getByRole('log');

  await chat.click();
  await expect(field).toBeFocused();
  await keyboard.type('Hello');
  await keyboard.press('Shift+Enter');
  await keyboard.type('everybody');
  await page.getByRole('button', { name: 'Message in English…' }).click();
  // The two characters are direction marks: U+2069 ends the isolation of the first line and U+2068
  // begins that of the second, with the line break between them.
  await expect(messages).toContainText(/Hello\u2069\s\u2068everybody/);
  await expect(field).toBeFocused();

  // Pressed with Command, a Mac doesn't tell when Enter is released.
  await keyboard.type('Hello from a Mac');
  // Only a keydown is sent, and no keyup follows. The next Enter, after the chat was closed and
  // opened again, must still send.
  await field.dispatchEvent('keydown', { key: 'Enter', metaKey: true });
  await keyboard.press('Meta');
  await keyboard.press('Escape');
  await chat.click();
  await expect(field).toBeFocused();
  await keyboard.type('Once more');
  await keyboard.press('Enter');
  await expect(messages).toContainText(/Hello from a Mac.*Once more/);

  // Held on the button, Enter goes on in the field, where its first repetition may pass for a new press.
  await keyboard.type('Half');
  await keyboard.press('Escape');
  await expect(chat).toBeFocused();
  await keyboard.down('Enter');
  await expect(field).toBeFocused();
  // An event made this way has `repeat` unset, so the field can't tell by that flag that the key
  // is still held.
  await field.dispatchEvent('keydown', { key: 'Enter' });
  await keyboard.up('Enter');
  // Nor is the second half of a double press meant for it.
  await keyboard.press('Enter');
  await keyboard.type(' a word');
  // Neither Enter may leave a trace: the text wasn't sent, and no line break stands between "Half"
  // and " a word".
  await expect(field).toHaveValue('Half a word');

  // The refusal comes while the next text is being composed, which a press that ends elsewhere hasn't sent.
  await page.route('**/chat', async (route) => {
    // All this happens while the request is still open: the composition begins, and the mouse goes
    // down on the button but up over the messages, which makes no click on the button.
    await compose('に');
    await page.getByRole('button', { name: 'Message in English…' }).hover();
    await page.mouse.down();
    await messages.hover();
    await page.mouse.up();
    await route.fulfill({ status: 429 });
  });
  const refusal = page.waitForResponse('**/chat');
  await keyboard.press('Enter');
  // The composition goes on only after the refusal has arrived, so that the returning text meets a
  // word that is half written.
  await (await refusal).finished();
  await compose('にほん');
  // This Enter belongs to the composition and must not send. The insertion after it puts "日本" in
  // place of "にほん".
  await inputMethod.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter' });
  await inputMethod.send('Input.insertText', { text: '日本' });
  // The refused text stands first, then a line break, then what was written meanwhile.
  await expect(field).toHaveValue('Half a word\n日本');
  await expect(messages).not.toContainText('Half');
});

test('a text that is sent from a phone within a composed word and refused comes back', async ({ openApp }) => {
  const page = await openApp({ at: `/w/${samples.webinar}` });
  await join(page, { name: 'Anna' });
  await page.route('**/chat', (route) => route.fulfill({ status: 429 }));
  await page.getByRole('button', { name: 'Live chat' }).tap();
  const field = page.getByRole('textbox', { name: 'Message in English…' });
  await field.tap();
  const inputMethod = await page.context().newCDPSession(page);
  // The composition is left open, with the caret after the fifth and last letter, so the tap on
  // the button falls within the word.
  await inputMethod.send('Input.imeSetComposition', { text: 'Hello', selectionStart: 5, selectionEnd: 5 });
  await page.getByRole('button', { name: 'Message in English…' }).tap();
  // The refused text returns with the line break that parts it from newer text, although nothing
  // was written after it.
  await expect(field).toHaveValue('Hello\n');
  await expect(field).toBeFocused();
});
