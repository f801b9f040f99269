// Makes a fresh clone ready to work: installs the packages when the lock is newer than they are and, with --browser,
// sees to the Chromium that the browser tests drive. Uses nothing but Node, for at first there is nothing else.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './find-chromium.mjs';

const root = join(import.meta.dirname, '..');
const changedAt = (path) => (existsSync(join(root, path)) ? statSync(join(root, path)).mtimeMs : 0);

/** Whether a program did its work. */
function run(program, options, output = 'inherit') {
  const { status, error } = spawnSync(program, options, { cwd: root, stdio: ['ignore', output, output] });
  if (error) console.error(error.message);
  return status === 0;
}

// npm writes this file at the end of every complete installation.
if (changedAt('package-lock.json') > changedAt('node_modules/.package-lock.json')) {
  console.log('Installing packages…');
  if (!run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])) process.exit(1);
}

async function hasPlaywrightsChromium() {
  const { chromium } = await import('@playwright/test');
  return existsSync(chromium.executablePath());
}

function installChromium() {
  const isRoot = process.getuid?.() === 0;
  const packages = 'chromium fonts-noto-core fonts-noto-cjk';
  const onDebian = `grep -qsx ID=debian /etc/os-release && apt-get update -qq && apt-get install -y -qq ${packages}`;
  if (isRoot && run('sh', ['-c', onDebian])) return true;
  // Silent, for a download that fails prints a page.
  return run('npx', ['playwright', 'install', ...(isRoot ? ['--with-deps'] : []), 'chromium'], 'ignore');
}

if (process.argv.includes('--browser') && !findChromium() && !(await hasPlaywrightsChromium())) {
  console.log('Installing Chromium…');
  if (!installChromium()) {
    console.error('The browser tests need Chromium or Chrome: install it, or name its program in TALLORA_CHROMIUM.');
    process.exit(1);
  }
}
