import { accessSync, constants, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
// On a Mac it isn't on the PATH.
const macChrome = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
}

/**
 * The browser named in TALLORA_CHROMIUM, else the first Chromium or Chrome that is installed. Where there is none,
 * Playwright launches the one that it downloaded.
 */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const candidates = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return process.env.TALLORA_CHROMIUM || [...candidates, macChrome].find(isProgram);
}
