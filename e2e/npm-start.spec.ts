/*
 * Runs the real `npm start` as a child process and uses the app it serves from two browser pages.
 * The `npmStart` fixture hands out terminals that collect the output; the test reads the address
 * and the meeting code from it, then lets both pages join with them. At the end Ctrl+C has to take
 * the server down, and the fixture presses it again for terminals that are still running.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { test as base, expect, type Page } from '@playwright/test';
import { join } from './tallora.ts';

interface Start {
  /** Runs `npm start` in a terminal of its own. */
  npmStart: (port: number) => Terminal;
}

interface Terminal {
  /** Waits until the terminal shows it, and gives the first group. */
  read(pattern: RegExp): Promise<string>;
  /**
   * Resolves once npm has exited, and at once if it is no longer running, so it may be called
   * repeatedly.
   */
  pressCtrlC(): Promise<void>;
}

const test = base.extend<Start>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern what a fixture needs
  npmStart: async ({}, use) => {
    const terminals: Terminal[] = [];
    await use((port) => {
      const env = { ...process.env, TALLORA_PORT: String(port) };
      // Detached, npm leads a process group of its own. That is what lets the negative process id
      // below reach its children without hitting the test runner.
      const npm = spawn('npm', ['start'], { env, detached: true, stdio: ['ignore', 'pipe', 'pipe'] });
      // Both streams end up in one string that is kept whole, so `read` also finds what was
      // printed before it was called.
      let shown = '';
      for (const output of [npm.stdout, npm.stderr]) output.on('data', (text) => (shown += text));
      const terminal: Terminal = {
        async read(pattern) {
          await expect.poll(() => shown).toMatch(pattern);
          return pattern.exec(shown)?.[1] ?? '';
        },
        async pressCtrlC() {
          if (npm.exitCode !== null || npm.signalCode !== null || npm.pid === undefined) return;
          // Listening starts before the signal goes out, so the exit can't be missed.
          const ended = once(npm, 'exit');
          // A terminal sends it to everything that the command has started.
          process.kill(-npm.pid, 'SIGINT');
          await ended;
        },
      };
      terminals.push(terminal);
      return terminal;
    });
    for (const terminal of terminals) await terminal.pressCtrlC();
  },
});

async function freePort(): Promise<number> {
  // Port 0 lets the system choose a free one. It is released again here, for the app to take.
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const address = server.address();
  server.close();
  return typeof address === 'object' && address ? address.port : 0;
}

test('a newcomer starts Tallora, meets himself in a second window, and stops it', async ({ npmStart, browser }) => {
  const port = await freePort();
  const terminal = npmStart(port);
  const address = await terminal.read(/App +(\S+)/);
  const code = await terminal.read(/Meeting code +([\w-]+)/);

  // The first start still holds the port, so the second has to name it in its message.
  const another = npmStart(port);
  await another.read(new RegExp(`Port ${port} is taken`));

  const enter = async (name: string): Promise<Page> => {
    const page = await browser.newPage({ permissions: ['microphone', 'camera'] });
    await page.goto(address);
    await join(page, { code, name });
    return page;
  };
  const [anna, ben] = await Promise.all([enter('Anna'), enter('Ben')]);
  await expect(anna.getByText('Ben').first()).toBeVisible();
  await expect(ben.getByText('Anna').first()).toBeVisible();
  await anna.getByRole('button', { name: 'Leave' }).click();
  await expect(anna.getByRole('heading', { name: 'Join a meeting or program' })).toBeVisible();
  await expect(ben.getByText('Anna')).toHaveCount(0);

  await terminal.pressCtrlC();
  // With nothing listening any more the request itself fails; an error page would still resolve.
  await expect(fetch(address)).rejects.toThrow();
  for (const page of [anna, ben]) await page.close();
});
