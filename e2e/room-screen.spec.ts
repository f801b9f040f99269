import type { Page } from '@playwright/test';
import {
  expect,
  type Journey,
  join,
  loseConnectionForGood,
  openRoute,
  pressByHand,
  samples,
  showPart,
  test,
} from './tallora.ts';

/** Anna in a meeting on a small phone. */
async function enter({ openApp, services: { mediaServer } }: Pick<Journey, 'openApp' | 'services'>) {
  const page = await openApp({ viewport: { width: 320, height: 640 } });
  await join(page, { code: samples.openMeeting, name: 'Anna' });
  await expect(page.getByRole('button', { name: 'Mic on' })).toBeVisible();
  const [room = ''] = mediaServer.rooms();
  return {
    page,
    room,
    mediaServer,
    button: (name: string) => page.getByRole('button', { name, exact: true }),
    receiveChat: (message: object) =>
      mediaServer.sendData(room, {
        topic: 'kvd.deck.state',
        payload: JSON.stringify({ type: 'chat_message', ...message }),
      }),
  };
}

test('a busy chat opens at its newest message and follows, unless the reader has scrolled away', async ({
  openApp,
  services,
}) => {
  const { page, button, receiveChat } = await enter({ openApp, services });
  let sent = 0;
  const message = (number: number) => page.getByText(`Message ${number}.`);
  function receive(count: number) {
    for (const last = sent + count; sent < last; ) {
      sent += 1;
      receiveChat({
        body: `Message ${sent}. It goes on for a line or two on a narrow screen, and for one on a wide one.`,
      });
    }
  }
  async function scrollToFirst() {
    await page.getByRole('group', { name: 'Live chat' }).press('Home');
    await expect(message(1)).toBeInViewport();
  }

  receive(60);
  await button('Live chat').click();
  await expect(message(60)).toBeInViewport();
  for (const viewport of [
    // A laptop at 300 %.
    { width: 455, height: 256 },
    { width: 640, height: 320 },
    { width: 320, height: 640 },
  ]) {
    await page.setViewportSize(viewport);
    await expect(message(60)).toBeInViewport({ ratio: 1 });
  }
  while (sent < 80) {
    receive(1);
    await expect(message(sent)).toBeInViewport();
  }

  await scrollToFirst();
  receive(1);
  await expect(message(sent)).toBeAttached();
  await expect(message(1)).toBeInViewport();

  // End catches up with a chat that runs on.
  const talking = setInterval(() => receive(1), 50);
  await page.keyboard.press('End');
  await expect(message(sent + 20))
    .toBeAttached()
    .finally(() => clearInterval(talking));
  await expect(message(sent)).toBeInViewport();

  await scrollToFirst();
  await button('Close').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  receive(1);
  await button('Live chat').click();
  await expect(message(sent)).toBeInViewport();

  await scrollToFirst();
  const composer = page.getByRole('textbox', { name: 'Message in English…' });
  await composer.fill('word '.repeat(14_000));
  expect(await composer.inputValue()).toHaveLength(4000);
  await composer.fill('Sorry!');
  await button('Message in English…').click();
  await expect(page.getByText('Sorry!')).toBeInViewport();

  // More than the chat keeps.
  receive(500);
  await expect(message(sent)).toBeInViewport();
  receive(1);
  await expect(message(sent)).toBeInViewport();

  // Over a phone's keyboard.
  await showPart(page, { height: 360, scale: 1 });
  await expect(message(sent - 1)).toBeInViewport();
});

const supportTold: Record<string, Record<string, boolean>> = {
  Safari: { 'overflow-anchor': false },
  Firefox: { 'overflow-anchor': true, '-moz-orient': true },
};
for (const [browser, answers] of Object.entries(supportTold)) {
  test(`in ${browser}, which holds no place, the chat scrolls past longer texts without a jump`, async ({
    openApp,
    services,
  }) => {
    const { page, button, receiveChat } = await enter({
      services,
      openApp: async (person) => {
        const page = await openApp(person);
        await page.addInitScript((answers) => {
          const { supports } = CSS;
          CSS.supports = (...rule: [string]) => answers[rule[0]] ?? supports(...rule);
        }, answers);
        await page.reload();
        await page.addStyleTag({ content: '* { overflow-anchor: none }' });
        return page;
      },
    });
    for (let sent = 1; sent <= 20; sent += 1) {
      receiveChat({ body: `${sent}: ${'今日は皆さんとお会いできて嬉しいです。'.repeat(20)}` });
    }
    await button('Live chat').click();
    await expect(page.getByText('20: ')).toBeInViewport();
    const moves = await page.getByRole('group', { name: 'Live chat' }).evaluate(async (list) => {
      const drawn = () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
      const textInMiddle = () => {
        const { left, top, height } = list.getBoundingClientRect();
        const text = document.elementFromPoint(left + 40, top + height / 2);
        return list.contains(text) ? text : null;
      };
      // The sheet may still be on its way up.
      while (!textInMiddle()) await drawn();
      const moves: number[] = [];
      while (moves.length < 30) {
        const text = textInMiddle() ?? list;
        const place = () => text.getBoundingClientRect().top - list.getBoundingClientRect().top;
        const before = place();
        list.scrollTop -= 100;
        await drawn();
        moves.push(Math.round(place() - before));
      }
      return moves;
    });
    expect(new Set(moves)).toEqual(new Set([100]));
  });
}

test('a text of the chat can be copied and dragged, and a click shows what a translation was made from', async ({
  openApp,
  services,
}) => {
  const { page, button, receiveChat } = await enter({ openApp, services });
  const [body, en] = ['Mirad https://a.example/oferta', 'See https://a.example/offer'];
  receiveChat({ body, lang: 'es', translations: { en } });
  await button('Live chat').click();
  const translation = page.getByRole('log').getByText(en);
  await translation.click({ clickCount: 3 });
  await page.keyboard.press('ControlOrMeta+C');
  expect((await page.evaluate(() => navigator.clipboard.readText())).trim()).toBe(en);
  const composer = page.getByRole('textbox', { name: 'Message in English…' });
  await translation.dragTo(composer);
  await expect.poll(async () => (await composer.inputValue()).trim()).toBe(en);

  await pressByHand(translation);
  await expect(page.getByText(body)).toBeVisible();
  await button('Show translation').press('Enter');
  await expect(translation).toBeVisible();
  await expect(button('Translated from Español')).toBeFocused();
});

test("captions and volumes go on changing under the browser's page translation", async ({ openApp, services }) => {
  const { page, room, mediaServer, button } = await enter({ openApp, services });
  await page.evaluate(() => {
    // It puts elements of its own in the place of all texts.
    const translate = () => {
      const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
      for (let text = texts.nextNode(); text; text = texts.nextNode()) {
        if (text.parentElement?.closest('font, script, textarea')) continue;
        const translation = document.createElement('font');
        translation.textContent = text.textContent;
        texts.currentNode = translation;
        text.parentNode?.replaceChild(translation, text);
      }
    };
    translate();
    new MutationObserver(translate).observe(document.body, { childList: true, characterData: true, subtree: true });
  });
  const ben = mediaServer.addAgent(room, { identity: 'ben', name: 'Ben', isPerson: true });
  for (const text of ['We begin', 'We begin with a question.']) {
    ben.sendCaption('ben', { id: '1', text, language: 'en', final: false });
    await expect(page.getByText(text)).toBeVisible();
  }

  await button('Translate · EN').click();
  await page.getByRole('tab', { name: 'Audio' }).click();
  await page.getByRole('radiogroup', { name: 'Overall volume' }).getByRole('radio', { name: '50%' }).click();
  await expect(page.getByText(/^Overall volume: .?50%/)).toBeVisible();
});

test('on a small phone the newest words of long captions stay in sight', async ({ openApp, services }) => {
  const { page, room, mediaServer } = await enter({ openApp, services });
  await page.setViewportSize({ width: 375, height: 553 });
  for (const name of ['Chen', 'Dana']) mediaServer.addAgent(room, { identity: name, name, isPerson: true });
  const ben = mediaServer.addAgent(room, { identity: 'ben', name: 'Ben', isPerson: true });
  for (let count = 2; count <= 12; count += 2) {
    const text = `${'We have a lot to say today. '.repeat(count)}Part ${count}.`;
    ben.sendCaption('ben', { id: 'SG-1', text, language: 'en', final: false });
    const caption = page.getByText(text);
    const seesItsEnd = () =>
      caption.evaluate((element) => {
        const range = document.createRange();
        range.selectNodeContents(element);
        const { right, bottom } = [...range.getClientRects()].at(-1) ?? new DOMRect();
        return element.contains(document.elementFromPoint(right - 5, bottom - 5));
      });
    await expect.poll(seesItsEnd, text).toBe(true);
    const rowsInSight = await caption.evaluate((element) => {
      const { height } = element.closest('div:not([dir])')?.getBoundingClientRect() ?? new DOMRect();
      return height / Number.parseFloat(getComputedStyle(element).lineHeight);
    });
    expect(rowsInSight).toBeCloseTo(Math.round(rowsInSight));
  }
});

test('in a crowded room the emojis open above their button, and a mouse reaches everybody', async ({
  openApp,
  services,
}) => {
  const { page, room, mediaServer, button } = await enter({ openApp, services });
  const people = ['Ben', 'Chen', 'Dana', 'Zoe'].map((name) => {
    const agent = mediaServer.addAgent(room, { identity: name, name, isPerson: true });
    return (text: string) => agent.sendCaption(name, { id: name, text, language: 'en', final: true });
  });
  async function expectAllToSay(text: string) {
    for (const say of people) say(text);
    await expect(page.getByText(text).last()).toBeAttached();
  }
  const longCaption = 'We have a lot to say today. '.repeat(4).trim();
  await expectAllToSay(longCaption);
  await page.getByRole('group', { name: 'Participants' }).hover();
  await page.mouse.wheel(0, 600);
  await expect(page.getByRole('group', { name: 'Participants' }).getByText('Zoe')).toBeInViewport();

  for (const viewport of [
    { width: 320, height: 640 },
    { width: 375, height: 553 },
  ]) {
    await page.setViewportSize(viewport);
    await expect(button('Reactions')).toBeInViewport({ ratio: 1 });
    const place = await button('Reactions').boundingBox();
    await button('Reactions').click();
    await expect(button('👏')).toBeInViewport({ ratio: 1 });
    expect(await button('Reactions').boundingBox()).toEqual(place);
    await button('👏').click();
  }

  // So low that all of it scrolls as one: whoever has scrolled to the buttons keeps them.
  await page.setViewportSize({ width: 640, height: 230 });
  await button('Reactions').hover();
  await expect(async () => {
    await expectAllToSay('Yes.');
    await page.mouse.wheel(0, 600);
    const place = await button('Reactions').boundingBox();
    await expectAllToSay(longCaption);
    expect(await button('Reactions').boundingBox()).toEqual(place);
  }).toPass();
  const place = await button('Reactions').boundingBox();
  await button('Reactions').click();
  await expect(button('👏')).toBeAttached();
  await expect.poll(() => button('Reactions').boundingBox()).toEqual(place);
});

test('a language can be found and chosen on a screen as low as a keyboard or a zoom of 200 % leaves it', async ({
  openApp,
  services,
}) => {
  const { page } = await enter({ openApp, services });
  await page.getByRole('button', { name: 'Translate' }).click();
  const search = page.getByRole('textbox', { name: 'Search language…' });
  const box = search.locator('..');
  await box.click({ position: { x: 4, y: 20 } });
  await expect(search).toBeFocused();
  await showPart(page, { height: 300, scale: 1 });
  await page.keyboard.type('fr');
  const french = page.getByRole('radio', { name: 'Français' });
  await expect.poll(() => french.evaluate((row) => row.getBoundingClientRect().bottom)).toBeLessThan(300);
  await page.setViewportSize({ width: 640, height: 400 });
  await showPart(page, { height: 400, scale: 1 });
  await page.keyboard.type('an');
  await french.scrollIntoViewIfNeeded();
  await expect(french).toBeInViewport({ ratio: 0.9 });
  await pressByHand(french.getByText('Français'));
  await expect(page.getByText('Listen in Français')).toBeVisible();
  const interpretation = page.getByRole('switch', { name: 'Live interpretation' });
  await expect(interpretation).toHaveAccessibleDescription(/Français/);
  await pressByHand(interpretation.getByText('Live interpretation'));
  await expect(interpretation).not.toBeChecked();
});

test('in a window as low as that of a phone held sideways, nothing in the room covers a button', async ({
  openApp,
  services,
}) => {
  const page = await openApp({ at: `/w/${samples.webinar}`, viewport: { width: 640, height: 330 } });
  await join(page, { name: 'Anna' });
  await page.getByRole('button', { name: 'Raise hand' }).click();
  await expect(page.getByRole('button', { name: 'Join & turn on mic' })).toBeVisible();
  await loseConnectionForGood(page, services, 'Anna');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  const room = page.getByRole('main').last();
  for (const button of await room.getByRole('button').all()) await button.click({ trial: true, timeout: 10_000 });
  await expect(room.getByRole('button', { name: 'Leave' }).last()).toBeInViewport({ ratio: 1 });
});

test("Escape closes one thing after the other, the browser's Back turns the tab, and the call stays", async ({
  openApp,
  services,
  media,
}) => {
  const { page, room, mediaServer, button } = await enter({ openApp, services });
  const stay = () => mediaServer.participants(room).find(({ name }) => name === 'Anna')?.sid;
  const wholeStay = stay();
  const tab = (name: string) => page.getByRole('tab', { name });
  async function expectTab(name: string, address: string) {
    await expect(page).toHaveURL(address);
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true');
    await expect(button('Return to call')).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
  }

  await button('Translate · EN').click();
  // The browser's own key for going on.
  await tab('Voice').press('Alt+ArrowRight');
  await expect(tab('Voice')).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(button('I speak: EN English Choose from 27 languages')).toBeVisible();
  await pressByHand(tab('Audio').getByText('Audio'));
  await page.getByRole('dialog').getByRole('button', { name: 'Audio output' }).click();
  await expect(page.getByRole('dialog', { name: 'Audio output' })).toBeVisible();
  // Held for longer than a sheet takes to go.
  await page.keyboard.press('Escape', { delay: 500 });
  await expect(page.getByRole('dialog', { name: 'Translation & audio' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await button('Live chat').click();
  await page.getByRole('textbox', { name: 'Message in English…' }).focus();
  const inputMethod = await page.context().newCDPSession(page);
  await inputMethod.send('Input.imeSetComposition', { text: 'に', selectionStart: 1, selectionEnd: 1 });
  // The browser has kept the press, which closed its find bar.
  await page.keyboard.up('Escape');
  // This one closes the input method's list of words.
  await page.keyboard.press('Escape');
  await inputMethod.send('Input.imeSetComposition', { text: '', selectionStart: 0, selectionEnd: 0 });
  await page.keyboard.press('Escape', { delay: 500 });
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button('Minimize')).toBeVisible();
  await page.keyboard.press('Escape');
  await expectTab('Join', '/');
  expect(await media.isOnAir(page)).toBe(true);

  await pressByHand(tab('Schedule').getByText('Schedule'));
  await button('Return to call').click();
  await button('Live chat').click();
  await page.goBack();
  await expectTab('Join', '/');
  await page.goForward();
  await expectTab('Schedule', '/schedule');
  await tab('Join').click();
  await expectTab('Join', '/');
  await page.goBack();
  await expectTab('Schedule', '/schedule');
  await page.goBack();
  await expectTab('Join', '/');

  // With nothing left to close the browser asks, and whoever stays is still in the call.
  const question = page.waitForEvent('dialog');
  await page.evaluate('setTimeout(() => history.back())');
  await (await question).dismiss();
  await button('Return to call').click();
  await media.expectToHear(page, 'Demo speaker');
  expect(await media.isOnAir(page)).toBe(true);
  expect(stay()).toBe(wholeStay);
});

test('a double click is one press, and so is a key held down, but the microphone counts each click', async ({
  openApp,
  services,
}) => {
  const { page, button } = await enter({ openApp, services });
  await button('Minimize').dblclick();
  await button('Return to call').dblclick();
  // Else the next key would press what the second click has met.
  await expect(page.locator('button:focus')).toHaveCount(0);
  await button('Raise hand').dblclick();
  await button('Translate · EN').dblclick();
  await page.getByRole('switch', { name: 'Live interpretation' }).dblclick();
  await expect(page.getByRole('switch', { name: 'Live interpretation' })).not.toBeChecked();
  // A banner that offers the interpreter again has one, too.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).dblclick();
  await button('Mic on').dblclick();
  await expect(button('Mic on')).toBeVisible();

  await button('Hand raised').focus();
  // The second time as a repetition.
  for (const key of ['Enter', 'Enter']) await page.keyboard.down(key);
  await page.keyboard.up('Enter');
  await expect(button('Raise hand')).toBeVisible();
  await button('Leave').dblclick();
  await expect(button('Leave')).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Join' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.locator('a:focus, button:focus')).toHaveCount(0);
});

test('a link to the room brings it back every time', async ({ openApp, services }) => {
  const { page, button } = await enter({ openApp, services });
  for (let time = 0; time < 2; time += 1) {
    await button('Minimize').click();
    await openRoute(page, '/room');
    await expect(button('Minimize')).toBeVisible();
  }
});

/** Gives the app the pictures of a phone that is held upright, and of one that lies on its side after "orientationchange". */
const holdUpright = (page: Page) =>
  page.evaluate(() => {
    const { mediaDevices } = navigator;
    const start = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      if (!wanted?.video) return start(wanted);
      const stream = await start({ ...wanted, video: { width: 270, height: 480 } });
      const [camera] = stream.getVideoTracks();
      addEventListener('orientationchange', () => {
        // The app has opened one before, to ask for the permission.
        if (camera?.readyState === 'live') camera.applyConstraints({ width: 480, height: 270 });
      });
      return stream;
    };
  });

/** Which part of each picture of the others is in sight. */
const partsInSight = (page: Page) =>
  page.locator('video:not([style*="scaleX(-1)"])').evaluateAll((videos) =>
    videos.map((video) => {
      if (!(video instanceof HTMLVideoElement) || !video.videoWidth) return null;
      const { paddingLeft, paddingRight } = getComputedStyle(video);
      const width = video.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight);
      const scale = Math.max(width / video.videoWidth, video.clientHeight / video.videoHeight);
      return (width / scale / video.videoWidth) * (video.clientHeight / scale / video.videoHeight);
    }),
  );

test('whoever holds his phone upright is seen with his face: large, side by side, in the strip and after a turn', async ({
  openApp,
}) => {
  const laptop = await openApp({ viewport: { width: 1280, height: 800 }, hasTouch: false });
  await join(laptop, { code: samples.openMeeting, name: 'Anna' });
  for (const [index, name] of ['Ben', 'Cleo', 'Dina'].entries()) {
    const phone = await openApp();
    await holdUpright(phone);
    await join(phone, { code: samples.openMeeting, name });
    const upright = Array(index + 1).fill(expect.closeTo(0.6));
    await expect.poll(() => partsInSight(laptop), `${name} and whoever came before`).toEqual(upright);
    if (index < 2) continue;
    await phone.evaluate(() => dispatchEvent(new Event('orientationchange')));
    await expect.poll(async () => Math.max(...(await partsInSight(laptop)).map(Number))).toBeGreaterThan(0.7);
  }
});
