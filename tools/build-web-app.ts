import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const root = join(import.meta.dirname, '..');
/** Where the built app lies. */
export const webAppFolder = join(root, 'client', 'dist', 'web');
const expo = createRequire(join(root, 'client', 'package.json')).resolve('expo/bin/cli');
const notSource = /^(?:node_modules|dist|ios|android|\..*)$/;

const newestChange = (path: string): number =>
  statSync(path).isDirectory()
    ? Math.max(0, ...readdirSync(path).map((name) => (notSource.test(name) ? 0 : newestChange(join(path, name)))))
    : statSync(path).mtimeMs;

/**
 * Builds the app for the browser, unless nothing has changed since the last time, and gives the folder. The app calls
 * the meeting service at the address that it came from.
 */
export function buildWebApp(): string {
  const page = join(webAppFolder, 'index.html');
  const builtAt = existsSync(page) ? statSync(page).mtimeMs : 0;
  const sources = ['client', 'contracts', 'design-tokens', 'package-lock.json'];
  if (sources.some((source) => newestChange(join(root, source)) > builtAt)) {
    console.log('Building the app for the browser…');
    exportApp(['--platform', 'web', '--output-dir', webAppFolder], { TALLORA_WEB_URL: '/' });
  }
  return webAppFolder;
}

/** Runs the bundler, which speaks up only when it fails. */
export function exportApp(options: string[], settings: Record<string, string> = {}, app = join(root, 'client')): void {
  const { status, stdout, stderr } = spawnSync(process.execPath, [expo, 'export', ...options], {
    cwd: app,
    encoding: 'utf8',
    env: { ...process.env, ...settings, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  if (status !== 0) throw new Error(`The app could not be built:\n${stdout}\n${stderr}`);
}
