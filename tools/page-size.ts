import { gzipSync } from 'node:zlib';
import { buildSync } from 'esbuild';

/** What a browser downloads of a script, bundled with the packages that can be found from `folder`. */
export function compressedPageBytes(script: string, folder: string): number {
  const stdin = { contents: script, resolveDir: folder };
  const { outputFiles } = buildSync({ stdin, bundle: true, minify: true, format: 'esm', write: false });
  return gzipSync(outputFiles[0]?.contents ?? '').length;
}
