/*
 * Runs answerFromWebApp against a real folder on disk and compares status and body for a handful
 * of paths. The folder is written once before the cases and removed with its parent afterwards.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { answerFromWebApp } from './web-app.ts';

let parent: string;
let folder: string;

beforeAll(async () => {
  parent = await mkdtemp(join(tmpdir(), 'tallora-web-'));
  folder = join(parent, 'dist');
  await mkdir(folder);
  // Lies beside the served folder, so a path that climbed out of it would show this text.
  await writeFile(join(parent, 'secret.json'), '"outside"');
  await writeFile(join(folder, 'index.html'), 'the app');
  await writeFile(join(folder, 'app.js'), 'run()');
});
afterAll(() => rm(parent, { recursive: true }));

test.each([
  ['/', 200, 'the app'],
  ['/m/k7m-9p2', 200, 'the app'],
  ['/app.js', 200, 'run()'],
  ['/missing.js', 404, 'the app'],
  ['/..%2Fsecret.json', 200, 'the app'],
])('%s is answered with %i and "%s"', async (path, status, body) => {
  const answer = await answerFromWebApp(folder, path);
  // The web build's body is read as bytes, so it becomes text before the comparison.
  expect({ ...answer, body: String(answer.body) }).toMatchObject({ status, body });
});
