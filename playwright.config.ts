import { defineConfig } from '@playwright/test';
import { findChromium } from './tools/find-chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/build-app.ts',
  // On a busy machine two browsers may take a minute to find each other.
  timeout: 300_000,
  expect: { timeout: 90_000 },
  // What breaks so many mostly breaks the others too, each after a long wait. `--max-failures 0` runs them all.
  maxFailures: 8,
  // Each journey has services of its own and two browsers that encode video.
  workers: '50%',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: process.env.CI ? 'line' : 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Else a click waits for a missing button until the journey's whole time is over.
    actionTimeout: 90_000,
    // A trace costs as much as the journey itself. `--trace on` makes one.
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--use-fake-ui-for-media-stream',
        // Enough to prove a picture, at little more than half the work.
        '--use-fake-device-for-media-stream=fps=5',
        '--autoplay-policy=no-user-gesture-required',
      ],
    },
  },
});
