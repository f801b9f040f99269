/*
 * Follows people from a link, a pasted message, a QR code or a typed code into a meeting. The
 * tests watch what the app keeps and what it lets go through reloads, Back, new tabs and changes
 * of language. Scripts that the app loads later are held back or blocked by route, to see how it
 * behaves until they arrive. Where a request matters, the test starts to wait for it before the
 * step that sends it.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { chooseLanguage, expect, join, samples, showPart, test, textsIn } from './tallora.ts';

test('the very first screen speaks the language of the device', async ({ browser, services }) => {
  const page = await browser.newPage({ baseURL: services.meetingService.url, locale: 'ar' });
  await page.route(/\/ar-\w+\.js$/, async (slowTexts) => {
    // Half a second's delay would bring to light a first screen drawn in another language before
    // the Arabic texts are there.
    await wait(500);
    await slowTexts.continue();
  });
  await page.goto('/');
  // The text is read once, without the retries of an assertion on a locator, which would pass as
  // soon as a wrong first screen had been corrected.
  expect(await page.getByRole('heading').first().textContent()).toBe(textsIn('ar').home.title);
  // Codes are typed from the left, but the hint reads from the right.
  await expect(page.getByRole('textbox').first()).toHaveCSS('direction', 'rtl');
  // The page comes straight from the browser and not from `openApp`, so the test closes it itself.
  await page.close();
});

test('a link brings its pass and its language, also through a reload and into another browser', async ({ openApp }) => {
  const link = `/w/${samples.webinar}?t=${samples.programmePass}&lang=de`;
  const messenger = await openApp({ at: link });
  // The app moves the link into its own address. That address is what a messenger's browser hands
  // on to another one.
  await messenger.waitForURL('/?code=*');
  const page = await openApp({ at: messenger.url() });
  await expect(page.getByRole('textbox').first()).toHaveValue(link);
  await page.reload();
  await expect(page.getByRole('textbox').first()).toHaveValue(link);
  // A tab in the same context shares cookies and local storage with the first, so its empty field
  // shows that the link belongs to one tab.
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await expect(otherTab.getByRole('textbox').first()).toBeEmpty();
  await otherTab.close();

  await join(page, { name: 'Anna' });
  // The German heading shows that the language in the link was still known when Anna joined.
  await expect(page.getByRole('heading', { name: 'Mit Käufern in ihrer Sprache sprechen' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Hand heben' })).toBeVisible();
});

test('the link is kept for Back, but not for a newly opened address that names no meeting', async ({ openApp }) => {
  // Some mail programs take what stands behind a link for a part of it.
  const link = `/m/${samples.openMeeting}).`;
  const page = await openApp({ at: link });
  const field = page.getByRole('textbox').first();
  await expect(field).toHaveValue(link);
  // Leaving for a blank page and coming back has to restore the field just as it was.
  await page.goto('about:blank');
  await page.goBack();
  await expect(field).toHaveValue(link);

  await page.goto(`/meet/${samples.waitingRoomMeeting}`);
  await page.waitForURL('/');
  await expect(field).toBeEmpty();
  // The earlier link must not come back through a reload either, once the field has been emptied.
  await page.reload();
  await expect(field).toBeEmpty();
});

test('a pass in the fragment of a link stays whole', async ({ openApp }) => {
  // The pass is a+b, with its plus written as %2B. Decoded once it is right; decoded again as a
  // query it would become "a b".
  const page = await openApp({ at: '/w/Launch#t=a%2Bb' });
  const request = page.waitForRequest(/tickets\/verify/);
  await join(page, { name: 'Anna' });
  expect((await request).postDataJSON().pass_token).toBe('a+b');
});

test('the link that launched the app fills the field once, and again when it is opened again', async ({ openApp }) => {
  const link = `/?code=${samples.waitingRoomMeeting}`;
  const page = await openApp({ at: link });
  const field = page.getByRole('textbox').first();
  await expect(field).toHaveValue(samples.waitingRoomMeeting);
  // From here on the typed code counts, though the address still names the other meeting.
  await field.fill(samples.openMeeting);
  await page.reload();
  await expect(field).toHaveValue(samples.openMeeting);
  await chooseLanguage(page, 'Deutsch');
  await expect(page.getByLabel(textsIn('de').home.codeLabel)).toHaveValue(samples.openMeeting);
  // Back at the address that names the link, what was typed still counts more.
  const tab = (number: number) => page.getByRole('tab').nth(number);
  // The two changes of tab add two steps to the history, with a reload between them. The two calls
  // of `goBack` undo them and end at the address that launched the app.
  await tab(1).click();
  await page.reload();
  await tab(0).click();
  await page.goBack();
  await page.goBack();
  await expect(page).toHaveURL(link);
  await expect(field).toHaveValue(samples.openMeeting);
  // Opened anew, the same address is a fresh wish and replaces what was typed, which a reload or
  // Back must not do.
  await page.goto(link);
  await expect(field).toHaveValue(samples.waitingRoomMeeting);
});

test('a language chosen without a connection counts for the join, and shows once it can be had', async ({
  openApp,
}) => {
  const page = await openApp({ at: `/p/${samples.programme}` });
  const germanTexts = /\/de-\w+\.js$/;
  // The German texts are a script of their own, so blocking it leaves the rest of the app working.
  await page.route(germanTexts, (texts) => texts.abort());
  await chooseLanguage(page, 'Deutsch');
  const request = page.waitForRequest(/\/join$/);
  await join(page, { name: 'Anna' });
  expect((await request).postDataJSON().preferred_lang).toBe('de');
  await page.getByRole('button', { name: 'Minimize' }).click();
  await page.getByRole('tab', { name: 'Schedule' }).click();
  // The schedule is still in English although the join has already asked for German: the choice
  // and the texts on screen go separate ways until the script can be loaded.
  await expect(page.getByRole('heading', { name: 'Talking to buyers in their own language' })).toBeVisible();

  // The texts turn under the hands of whoever is typing.
  await page.getByRole('tab', { name: 'Join' }).click();
  await page.getByLabel('Your name').fill('Anna Ber');
  await page.unroute(germanTexts);
  // Nobody presses anything here. The German label can appear only if the app itself tries again
  // to load its texts.
  const name = page.getByLabel(textsIn('de').home.nameLabel);
  await expect(name).toBeVisible();
  // The keys go to whatever has the focus. "Anna Ber" and "ger" make "Anna Berger" only if the
  // field kept its focus, its text and the place of its cursor.
  await page.keyboard.type('ger');
  await expect(name).toHaveValue('Anna Berger');
  await page.getByRole('tab', { name: textsIn('de').tabs.schedule }).click();
  await expect(page.getByRole('heading', { name: textsIn('de').schedule.title })).toBeVisible();
});

test("whoever joins before the room's script can be had waits for it, through a new release too", async ({
  openApp,
}) => {
  const page = await openApp();
  const roomScript = /\/LiveRoomHost-\w+\.js$/;
  await page.route(roomScript, (script) => script.abort());
  // The route affects requests made from now on, so the reload gets rid of a script that the first
  // visit may have loaded.
  await page.reload();
  await join(page, { code: samples.openMeeting, name: 'Anna' });
  await expect(page.getByRole('heading', { name: 'Connecting…' })).toBeVisible();

  // The page reloads by itself, at a moment the test doesn't choose, so the listening starts
  // before the cause is set.
  const reload = page.waitForEvent('load');
  // A start page that names another script is how a new release looks to the app. It is served
  // once, so that the reload which follows gets the real page again.
  await page.route('/', (start) => start.fulfill({ body: '<script src="/newer.js"></script>' }), { times: 1 });
  await reload;
  // What was typed survives the reload, but the join doesn't: Join has to be pressed again.
  await expect(page.getByLabel('Meeting code or link')).toHaveValue(samples.openMeeting);
  await expect(page.getByLabel('Your name')).toHaveValue('Anna');
  await page.getByRole('button', { name: 'Join', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Connecting…' })).toBeVisible();
  // With the script within reach, the room has to open without another press.
  await page.unroute(roomScript);
  await expect(page.getByRole('heading', { name: 'Community health plan' })).toBeVisible();
});

test('a pasted message is searched for its link', async ({ openApp }) => {
  const page = await openApp();
  // The exclamation mark stands right behind the code and must not be taken for a part of it.
  await page.evaluate(
    (code) => navigator.clipboard.writeText(`Hi Anna, we meet at https://tallora.example/m/${code}!`),
    samples.openMeeting,
  );
  await page.getByRole('button', { name: 'Paste link' }).click();
  await expect(page.getByText('Meeting detected: K7M-9P2')).toBeVisible();
  await join(page, { name: 'Anna' });
  await expect(page.getByRole('heading', { name: 'Community health plan' })).toBeVisible();
});

test('a QR code opens its meeting at once, but asks a newcomer for his name first, and another one is refused', async ({
  openApp,
}) => {
  const page = await openApp();
  const meeting = `https://tallora.example/m/${samples.openMeeting}`;
  // Changes what the detector reads from then on, even while the scanner is open. It needs the
  // class that is put into the page below, so it can be called only after that.
  const show = (code: string) => page.evaluate((shows) => Object.assign(window.BarcodeDetector, { shows }), code);
  await page.evaluate(() => {
    // Whatever the camera shows, this detector finds one QR code with the text that was set last.
    const Detector = class {
      static shows = '';
      async detect() {
        return [{ format: 'qr_code', rawValue: Detector.shows, boundingBox: new DOMRect(), cornerPoints: [] }];
      }
    };
    Object.assign(window, { BarcodeDetector: Detector });
  });
  await show(meeting);
  await page.getByRole('button', { name: 'Scan QR code' }).click();
  await expect(page.getByText('Enter your display name.')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByLabel('Your name')).toBeFocused();
  // No click is needed, as the scanner has closed and the focus is in the field for the name.
  await page.keyboard.type('Anna');

  await show('https://elsewhere.example/menu');
  await page.getByRole('button', { name: 'Scan QR code' }).click();
  await expect(page.getByText('This QR code does not link to a Tallora meeting.')).toBeVisible();
  // The refused code left the scanner open, so the right one is read without another click. With
  // the name known, it leads straight into the meeting.
  await show(meeting);
  await expect(page.getByRole('heading', { name: 'Community health plan' })).toBeVisible();
});

// Each pair holds the end of a test's title and the step that spoils the scanner. Both tests
// expect the same advice.
for (const [what, prepare] of [
  [
    'whose camera is in use elsewhere',
    (page: Page) =>
      page.evaluate(() => {
        // Browsers report a camera that another program holds with this kind of error, even where
        // permission was given.
        navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('In use', 'NotReadableError'));
      }),
  ],
  ['for whom a new release took the scanner away', (page: Page) => page.route('**/*.wasm', (file) => file.abort())],
] as const)
  test(`somebody ${what} is told to paste the link`, async ({ openApp }) => {
    const page = await openApp();
    await prepare(page);
    await page.getByRole('button', { name: 'Scan QR code' }).click();
    await expect(page.getByText('paste the link manually')).toBeVisible();
  });

test("a browser that can't tell whether it may use the camera asks for it", async ({ openApp }) => {
  const page = await openApp();
  // Without `navigator.permissions` there is nobody to ask about the state of the permission, so
  // the app has to go on and open the camera.
  await page.evaluate(() => Object.defineProperty(navigator, 'permissions', { value: undefined }));
  await page.getByRole('button', { name: 'Scan QR code' }).click();
  await expect(page.locator('video')).toBeVisible();
});

test("a phone's keyboard leaves a sheet's field in view, and a zoomed page passes for none", async ({ openApp }) => {
  const page = await openApp();
  const search = page.getByPlaceholder('Search language…');
  const lowerEdge = () => search.evaluate((field) => field.getBoundingClientRect().bottom);
  await page.getByRole('button', { name: 'Your language' }).click();
  await search.click();
  const usual = await lowerEdge();
  // A keyboard makes the visible part lower without changing the scale, so the field has to move
  // up until it ends above 400.
  await showPart(page, { height: 400, scale: 1 });
  await expect.poll(lowerEdge).toBeLessThan(400);
  // At scale 2, a height of 422 covers 844 pixels of the unzoomed page. That is a zoom and not a
  // keyboard, so the field goes back to its usual place.
  await showPart(page, { height: 422, scale: 2 });
  await expect.poll(lowerEdge).toBe(usual);
});
