// Makes a fresh clone ready to work: installs the packages when the lock is newer than they are and, with --browser,
// finds the Chromium that the browser tests drive. Uses nothing but Node, for at first there is nothing else.
import { execFileSync, spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const root = join(import.meta.dirname, '..');
const changedAt = (path) => (existsSync(join(root, path)) ? statSync(join(root, path)).mtimeMs : 0);

// npm writes this file at the end of every complete installation.
if (changedAt('package-lock.json') > changedAt('node_modules/.package-lock.json')) {
  console.log('Installing packages…');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

const isRunnable = (path) => {
  try {
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
};

/** The browser named in TALLORA_CHROMIUM, else the first Chromium or Chrome on the PATH. */
export function findChromium() {
  if (process.env.TALLORA_CHROMIUM) return process.env.TALLORA_CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isRunnable);
}

if (process.argv.includes('--browser') && !findChromium()) {
  const canInstall = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  if (!canInstall) {
    console.error('The browser tests need Chromium: install it, or name its program in TALLORA_CHROMIUM.');
    process.exit(1);
  }
  console.log('Installing Chromium…');
  execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
  execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-core', 'fonts-noto-cjk'], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
