import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';

const root = join(import.meta.dirname, '..');
const elsewhere = mkdtempSync(join(tmpdir(), 'tallora-packages-'));
const installed = join(elsewhere, 'node_modules');
afterAll(() => rmSync(elsewhere, { recursive: true, force: true }));

/** Packs a package and unpacks it as an installation elsewhere would have it. */
function install(name: string) {
  const [packed] = JSON.parse(
    execFileSync('npm', ['pack', '--json', '--silent', '--pack-destination', elsewhere], {
      cwd: join(root, name),
      encoding: 'utf8',
    }),
  );
  const folder = join(installed, '@tallora', name);
  mkdirSync(folder, { recursive: true });
  execFileSync('tar', ['-xzf', join(elsewhere, packed.filename), '-C', folder, '--strip-components=1']);
  return packed.files.map(({ path }: { path: string }) => path) as string[];
}

test('the contracts and the tokens work where only Node and their packages are', () => {
  const files = [...install('contracts'), ...install('design-tokens')];
  expect(files).toContain('dist/index.d.ts');
  expect(files.filter((path) => /\.test\./.test(path) || /(?<!\.d)\.ts$/.test(path))).toEqual([]);

  symlinkSync(join(root, 'node_modules', 'zod'), join(installed, 'zod'));
  const script = join(elsewhere, 'script.mjs');
  writeFileSync(
    script,
    `import { zMoney } from '@tallora/contracts';
     import { normalizeCallLocale } from '@tallora/contracts/base-calls/languages';
     import { contrast } from '@tallora/design-tokens';
     console.log(JSON.stringify([zMoney.parse({ amount_minor: 5, currency: 'eur' }), normalizeCallLocale('de-AT'),
       Math.round(contrast('#000000', '#FFFFFF'))]));`,
  );
  const output = execFileSync(process.execPath, [script], { encoding: 'utf8' });
  expect(JSON.parse(output)).toEqual([{ amount_minor: 5, currency: 'EUR' }, 'de', 21]);
}, 60_000);
