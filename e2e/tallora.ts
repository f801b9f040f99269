import { createRequire } from 'node:module';
import { TrackSource } from '@livekit/protocol';
import { test as base, expect, type Locator, type Page } from '@playwright/test';
import type { Catalogue } from '../client/i18n/en.ts';
import type { SignInCode } from '../local/meeting-service/index.ts';
import { webAppFolder } from '../tools/build-web-app.ts';
import { type LocalServices, startLocalServices } from '../tools/start-local-services.ts';
import { watchMedia } from './watch-media.ts';
import { watchNews } from './watch-news.ts';

export { samples } from '../local/meeting-service/index.ts';
export { expect };

interface Person {
  /** A link or path to begin with. */
  at?: string;
  /** A device language other than English. */
  locale?: string;
  /** A screen other than the usual phone's. */
  viewport?: { width: number; height: number };
  /** False for a computer with a mouse. */
  hasTouch?: boolean;
  /** Another browser's name for itself. */
  userAgent?: string;
}

export interface Journey {
  /** Everything that the app talks to, as it is in its first minute. */
  services: LocalServices & { signInCodes: SignInCode[] };
  /** Opens the app as one more person, in a browser of his own. */
  openApp: (person?: Person) => Promise<Page>;
  media: Media;
}

type TrackWanted = 'microphone' | 'camera' | `audio_lang:${string}`;

/** What really goes to and fro, measured where the browsers play and send it. */
interface Media {
  /** How loud a page plays somebody, from 0 to 1. */
  volume(page: Page, speaker: string, track?: TrackWanted): Promise<number>;
  /** Whether the page's own microphone can be heard by others. */
  isOnAir(page: Page): Promise<boolean>;
  expectToHear(page: Page, speaker: string, track?: TrackWanted): Promise<void>;
  expectToSee(page: Page, person: string): Promise<void>;
  /** Expects a page with its camera on to fetch nobody's picture. */
  expectToFetchNoPictures(page: Page): Promise<void>;
}

/** Journeys through the real app, its real media client and the services for this machine. */
export const test = base.extend<Journey>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern what a fixture needs
  services: async ({}, use) => {
    const signInCodes: SignInCode[] = [];
    const services = await startLocalServices({
      webApp: webAppFolder,
      onSignInCode: (sent) => signInCodes.push(sent),
      // The tests turn the slides themselves.
      pace: { slideMs: 3_600_000, inviteMs: 500 },
    });
    await use({ ...services, signInCodes });
    await services.close();
  },

  openApp: async ({ browser, services }, use) => {
    const contexts: Awaited<ReturnType<typeof browser.newContext>>[] = [];
    const errors: string[] = [];
    await use(async ({ at = '/', locale = 'en-GB', ...screen } = {}) => {
      const context = await browser.newContext({
        baseURL: services.meetingService.url,
        locale,
        ...screen,
        permissions: ['microphone', 'camera', 'clipboard-read', 'clipboard-write'],
      });
      contexts.push(context);
      await context.addInitScript(watchMedia);
      await context.addInitScript(watchNews);
      // The oldest browsers that the app runs in lack these.
      await context.addInitScript(() => {
        for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with'])
          Reflect.deleteProperty(Array.prototype, name);
      });
      const page = await context.newPage();
      page.on('pageerror', (error) => errors.push(error.message));
      await page.goto(at);
      return page;
    });
    for (const context of contexts) await context.close();
    expect(errors, 'errors that reached the page').toEqual([]);
  },

  media: async ({ services: { mediaServer } }, use) => {
    const sources = new Map<TrackWanted, TrackSource>([
      ['microphone', TrackSource.MICROPHONE],
      ['camera', TrackSource.CAMERA],
    ]);

    function played(page: Page, name: string, wanted: TrackWanted) {
      const rooms = mediaServer.rooms().map((room) => mediaServer.participants(room));
      const tracks = rooms.flat().find((participant) => participant.name === name)?.tracks ?? [];
      const track = tracks.find((one) => one.name === wanted || one.source === sources.get(wanted));
      return page.evaluate((id) => window.media.played(id), track?.sid);
    }

    async function expectMore(what: string, read: () => Promise<number>) {
      // The browser counts on where the track before it ended.
      await expect.poll(read, what).toBeGreaterThan(0);
      const before = await read();
      await expect.poll(read, what).toBeGreaterThan(before);
    }

    await use({
      volume: async (page, speaker, track = 'microphone') => (await played(page, speaker, track)).volume,
      isOnAir: (page) => page.evaluate(() => window.media.sendsSound()),
      expectToHear: (page, speaker, track = 'microphone') =>
        expectMore(`sound of ${speaker}`, async () => {
          const { volume, sound } = await played(page, speaker, track);
          return volume > 0 ? sound : 0;
        }),
      expectToSee: (page, person) =>
        expectMore(`pictures of ${person}`, async () => (await played(page, person, 'camera')).pictures),
      async expectToFetchNoPictures(page) {
        const count = () => page.evaluate(() => window.media.countPictures());
        const fetchedMeanwhile = async () => {
          const before = await count();
          // Its own camera is the clock.
          await expect.poll(async () => (await count()).sent).toBeGreaterThan(before.sent + 20);
          return (await count()).fetched - before.fetched;
        };
        await expect.poll(fetchedMeanwhile, 'pictures that come in').toBe(0);
      },
    });
  },
});

/** Breaks somebody's connection to the media server off, so that the app has to join anew. */
export function loseConnection({ mediaServer }: LocalServices, name: string) {
  for (const room of mediaServer.rooms()) {
    const participant = mediaServer.participants(room).find((one) => one.name === name);
    if (participant) mediaServer.cutConnection(room, participant.identity, { forget: true });
  }
}

/** Also keeps the app from joining anew. Returns the way back. */
export async function loseConnectionForGood(page: Page, services: LocalServices, name: string) {
  // By itself the media client gives up only after most of a minute, but at once when its token is refused.
  const mediaAddress = `${services.mediaServer.url.replace('ws', 'http')}/**`;
  await page.route(mediaAddress, (route) => route.fulfill({ status: 401 }));
  await page.context().setOffline(true);
  loseConnection(services, name);
  return async () => {
    await page.unroute(mediaAddress);
    await page.context().setOffline(false);
  };
}

/** Lets a page believe that the user sees only a part of it, over a keyboard or zoomed in with two fingers. */
export const showPart = (page: Page, part: { height: number; scale: number }) =>
  page.evaluate(({ height, scale }) => {
    Object.defineProperties(window.visualViewport, {
      height: { value: height, configurable: true },
      scale: { value: scale, configurable: true },
    });
    window.visualViewport?.dispatchEvent(new Event('resize'));
  }, part);

// To Node the client's files are of the older kind of module, whose names an import can't see.
const require = createRequire(import.meta.url);

/** Expects a screen reader to have said this by itself, and only once. */
export const expectToBeTold = (page: Page, words: string) =>
  expect
    .poll(async () => (await page.evaluate(() => window.news)).filter((news) => news.includes(words)), words)
    .toHaveLength(1);

/** The app's texts, for journeys that are the same in several languages. */
export const textsIn = (language: 'en' | 'de' | 'ar'): Catalogue => require(`../client/i18n/${language}.ts`)[language];

/** Presses words as a hand does, which moves the mouse within their first letter and is in no hurry to let go. */
export async function pressByHand(words: Locator) {
  const { mouse } = words.page();
  await words.hover({ position: { x: 3, y: 8 } });
  await mouse.down();
  await words.hover({ position: { x: 8, y: 8 } });
  // Longer than what counts as a long press.
  await words.page().waitForTimeout(600);
  await mouse.up();
}

interface JoinCard {
  /** An opened link has filled it in already. */
  code?: string;
  name: string;
  t?: Catalogue;
}

export async function join(page: Page, { code, name, t = textsIn('en') }: JoinCard) {
  if (code) await page.getByLabel(t.home.codeLabel).fill(code);
  await page.getByLabel(t.home.nameLabel).fill(name);
  await page.getByRole('button', { name: t.home.joinButton, exact: true }).click();
}

/** Chooses the app's language on the home screen, while that speaks English. */
export async function chooseLanguage(page: Page, language: string) {
  await page.getByRole('button', { name: 'Your language' }).click();
  await page.getByRole('radio', { name: language }).click();
}

/** Hands a route to the running app from its home screen, as a phone does with a link. */
export async function openRoute(page: Page, route: string) {
  const announce = (path: string) => {
    history.replaceState(history.state, '', path);
    dispatchEvent(new PopStateEvent('popstate'));
  };
  // The router keeps its screens only for an address that lies further on in the history than the last one it heard of.
  await page.evaluate(announce, '/');
  await page.getByRole('tab').nth(1).click();
  await page.waitForURL('/schedule');
  await page.evaluate(announce, route);
}
