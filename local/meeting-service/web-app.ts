import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import type { Answer } from './http.ts';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Serves the app's web build. Every path that names no file is one of the app's own, such as a join link. */
export async function answerFromWebApp(folder: string, path: string): Promise<Answer> {
  const root = resolve(folder);
  const file = resolve(join(root, decodeURIComponent(path)));
  const isAsset = extname(file) !== '' && file.startsWith(root + sep);
  const body = isAsset ? await readFile(file).catch(() => undefined) : undefined;
  if (body) return { status: 200, body, type: types[extname(file)] ?? 'application/octet-stream' };
  return { status: isAsset ? 404 : 200, body: await readFile(join(root, 'index.html')), type: types['.html'] ?? '' };
}
