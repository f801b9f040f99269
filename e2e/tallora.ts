import { type BrowserContextOptions, test as base, expect, type Page } from '@playwright/test';
import type { SignInCode } from '../local/meeting-service/index.ts';
import { buildWebApp } from '../tools/build-web-app.ts';
import { type LocalServices, startLocalServices } from '../tools/start-local-services.ts';

export { samples } from '../local/meeting-service/index.ts';
export { expect };

interface Person {
  /** A link or path to begin with. */
  at?: string;
  /** A device language other than English. */
  locale?: string;
  dark?: boolean;
}

interface Journey {
  /** Opens the app as one more person, in a browser of his own. */
  openApp: (person?: Person) => Promise<Page>;
}

interface Town {
  /** Everything that the app talks to, for all journeys of one worker. */
  services: LocalServices & { signInCodes: SignInCode[] };
}

/** Journeys through the real app, its real media client and the services for this machine. */
export const test = base.extend<Journey, Town>({
  services: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern what a fixture needs
    async ({}, use) => {
      const signInCodes: SignInCode[] = [];
      const services = await startLocalServices({
        webApp: buildWebApp(),
        onSignInCode: (sent) => signInCodes.push(sent),
      });
      await use({ ...services, signInCodes });
      await services.close();
    },
    { scope: 'worker' },
  ],
  openApp: async ({ browser, services, contextOptions }, use) => {
    const contexts: Awaited<ReturnType<typeof browser.newContext>>[] = [];
    const errors: string[] = [];
    await use(async ({ at = '/', locale = 'en-GB', dark = false } = {}) => {
      const options: BrowserContextOptions = {
        ...contextOptions,
        baseURL: services.meetingService.url,
        locale,
        colorScheme: dark ? 'dark' : 'light',
        permissions: ['microphone', 'camera', 'clipboard-read', 'clipboard-write'],
      };
      const context = await browser.newContext(options);
      contexts.push(context);
      const page = await context.newPage();
      page.on('pageerror', (error) => errors.push(error.message));
      await page.goto(at);
      return page;
    });
    services.meetingService.clearNextAnswers();
    for (const context of contexts) await context.close();
    expect(errors, 'errors that reached the page').toEqual([]);
  },
});
