// What the app costs its users, beside an empty app with the same router and the same media client.
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium, type Page } from '@playwright/test';
import { join as joinMeeting } from '../../e2e/tallora.ts';
import { watchMedia } from '../../e2e/watch-media.ts';
import { samples } from '../../local/meeting-service/index.ts';
import { exportApp } from '../build-web-app.ts';
import { findChromium } from '../find-chromium.mjs';
import { startLocalServices } from '../start-local-services.ts';

/**
 * An odd number, so the median is one of the measured values: the fourth of seven.
 */
const RUNS = 7;
const output = mkdtempSync(join(tmpdir(), 'tallora-bench-'));
const emptyApp = join(import.meta.dirname, 'empty-app');

function build(name: string, app?: string): string {
  const folder = join(output, name);
  // All three platforms go into one export, each as its own pair of arguments.
  const platforms = ['web', 'ios', 'android'].flatMap((platform) => ['--platform', platform]);
  exportApp([...platforms, '--output-dir', folder], { TALLORA_WEB_URL: '/' }, app);
  return folder;
}

/** Kilobytes of what a page or a phone loads at start: the largest bundle. */
function bundleSize(folder: string, platform: 'web' | 'ios' | 'android'): number {
  const scripts = join(folder, '_expo', 'static', 'js', platform);
  const sizes = readdirSync(scripts).map((name) => {
    const script = readFileSync(join(scripts, name));
    // The web bundle counts as compressed by gzip, the phone bundles at their size on disk.
    return platform === 'web' ? gzipSync(script, { level: 9 }).length : script.length;
  });
  return Math.max(...sizes) / 1000;
}

/**
 * Sorts the given array in place, which is harmless for the series above it since each is read
 * once. Seven values give index 3, an even count gives the upper of the middle two, and none gives
 * NaN.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** The median of each measure. They take turns, so that a busy spell of the machine slows all of them alike. */
async function inTurns(...measures: (() => Promise<number>)[]): Promise<number[]> {
  const series = measures.map((measure) => ({ measure, results: [] as number[] }));
  for (let run = 0; run < RUNS; run += 1) {
    // Each measure is awaited before the next starts, so two of them run as first, second, first,
    // second and never overlap.
    for (const { measure, results } of series) results.push(await measure());
  }
  return series.map(({ results }) => median(results));
}

/**
 * Every call gets a context of its own, so no cache or storage from an earlier run shortens a
 * later one. The context closes even when the work in the page fails.
 */
async function withPage<Result>(browser: Browser, url: string, use: (page: Page) => Promise<Result>): Promise<Result> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' });
  try {
    const page = await context.newPage();
    // The compiler marks functions with a helper that pages don't have.
    await page.addInitScript('globalThis.__name = (target) => target;');
    // Scripts added here run before the page's own, so they must be registered before goto. The
    // helper above comes first because the watchers may call it.
    await page.addInitScript(watchFields);
    await page.addInitScript(watchMedia);
    await page.goto(url);
    return await use(page);
  } finally {
    await context.close();
  }
}

declare global {
  interface Window {
    /** When the first field to type into stood in the page. */
    typingAt?: number;
  }
}

/**
 * Runs inside the page and looks once per frame until an input exists, so the time is exact to
 * about a frame. It counts from the start of the navigation.
 */
function watchFields() {
  const look = () => {
    if (document.querySelector('input')) window.typingAt = performance.now();
    else requestAnimationFrame(look);
  };
  look();
}

const timeToType = (browser: Browser, url: string) =>
  withPage(browser, url, async (page) => {
    // Waits until the page has set its own timestamp and returns that, so the delay of polling
    // from outside isn't part of the figure.
    const typingAt = await page.waitForFunction(() => window.typingAt);
    return (await typingAt.jsonValue()) ?? Number.NaN;
  });

/** Milliseconds until sound of the other side arrives in the page. */
const timeToSound = (page: Page) =>
  page.evaluate(async () => {
    // The clock starts when the caller has finished joining. Looking every 10 ms makes the result
    // late by about that much at most, plus the check itself.
    const started = performance.now();
    while (!(await window.media.hearsSomebody())) await new Promise((resolve) => setTimeout(resolve, 10));
    return performance.now() - started;
  });

/**
 * For 1200 and 800 kB this gives "1200 kB, 1.50 times the empty app's 800 kB". The ratio is taken
 * before rounding.
 */
const beside = (ours: number, empty: number, unit: string) =>
  `${Math.round(ours)} ${unit}, ${(ours / empty).toFixed(2)} times the empty app's ${Math.round(empty)} ${unit}`;

try {
  const [ours, empty] = [build('tallora'), build('empty', emptyApp)];
  for (const platform of ['web', 'ios', 'android'] as const) {
    const label = platform === 'web' ? 'first page in browsers, compressed' : `${platform} bundle`;
    console.log(`${label}: ${beside(bundleSize(ours, platform), bundleSize(empty, platform), 'kB')}`);
  }

  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      '--autoplay-policy=no-user-gesture-required',
    ],
  });
  const tallora = await startLocalServices({ webApp: ours });
  // The empty app gets the same local services, so the two pages differ in the app they load.
  const nothing = await startLocalServices({ webApp: empty });
  const { url } = tallora.meetingService;

  const [typing = Number.NaN, typingInEmpty = Number.NaN] = await inTurns(
    () => timeToType(browser, url),
    () => timeToType(browser, nothing.meetingService.url),
  );
  console.log(`from opening the page to typing: ${beside(typing, typingInEmpty, 'ms')}`);

  // Ben stays in the meeting through all runs as the side to be heard, and his joining is over
  // before the first one. Anna comes in a fresh page each time and leaves when it closes.
  await withPage(browser, url, async (ben) => {
    await joinMeeting(ben, { code: samples.openMeeting, name: 'Ben' });
    await ben.getByRole('button', { name: 'Mic on' }).waitFor();
    const [sound = Number.NaN] = await inTurns(() =>
      withPage(browser, url, async (anna) => {
        await joinMeeting(anna, { code: samples.openMeeting, name: 'Anna' });
        return timeToSound(anna);
      }),
    );
    console.log(`from pressing Join to hearing the other side: ${Math.round(sound)} ms`);
  });

  await browser.close();
  await tallora.close();
  await nothing.close();
} finally {
  // Removes both builds even when a measurement fails.
  rmSync(output, { recursive: true, force: true });
}
