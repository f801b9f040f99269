/*
 * Packs the contracts and the design tokens with npm, unpacks them into a temporary folder, and
 * tests them there as a consumer would have them. The setup installs both once, before the first
 * test. After that the tests either run a script in that folder, type-check sources in it, or
 * weigh a page bundled against it. They share the folder, so what one test writes is still there
 * for the next, and a file of the same name is overwritten. The folder goes when all tests are
 * done.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { transformSync } from 'esbuild';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { compressedPageBytes } from './page-size.ts';

const root = join(import.meta.dirname, '..');
/**
 * It has to lie outside the repository: Node looks for node_modules in every parent folder, and
 * would otherwise find the workspace's own packages and hide a dependency that is missing.
 */
const elsewhere = mkdtempSync(join(tmpdir(), 'tallora-packages-'));
const installed = join(elsewhere, 'node_modules');
afterAll(() => rmSync(elsewhere, { recursive: true, force: true }));

/** Packs a package and unpacks it as an installation elsewhere would have it. */
function install(name: string) {
  // npm prints an array with one entry for each packed package; the entry names the archive and
  // lists the files in it.
  const [packed] = JSON.parse(
    execFileSync('npm', ['pack', '--json', '--silent', '--pack-destination', elsewhere], {
      cwd: join(root, name),
      encoding: 'utf8',
      maxBuffer: Number.POSITIVE_INFINITY,
    }),
  );
  const folder = join(installed, '@tallora', name);
  mkdirSync(folder, { recursive: true });
  // npm puts everything in an archive under a folder `package/`; stripping one level places
  // package.json directly in the package's folder.
  execFileSync('tar', ['-xzf', join(elsewhere, packed.filename), '-C', folder, '--strip-components=1']);
  return packed.files.map(({ path }: { path: string }) => path) as string[];
}

let files: string[] = [];
beforeAll(() => {
  files = [...install('contracts'), ...install('design-tokens')];
  for (const name of ['zod', '@types']) symlinkSync(join(root, 'node_modules', name), join(installed, name));
}, 180_000);

/**
 * The .mjs ending allows imports and await at the top level. A script that exits with an error
 * makes execFileSync throw, which fails the test that ran it.
 */
function run(script: string): string {
  writeFileSync(join(elsewhere, 'script.mjs'), script);
  return execFileSync(process.execPath, ['script.mjs'], { cwd: elsewhere, encoding: 'utf8', stdio: 'pipe' });
}

/** Type-checks these sources, and gives what the compiler says. */
function compile(sources: Record<string, string>, ...options: string[]): string {
  for (const [name, source] of Object.entries(sources)) writeFileSync(join(elsewhere, name), source);
  const tsc = join(root, 'node_modules/.bin/tsc');
  const all = '--strict --module nodenext --lib es2022 --types node --pretty false'.split(' ').concat(options);
  // Unlike `run`, this doesn't throw when the program fails: tsc reports errors on its standard
  // output, and an empty string means it found none.
  return spawnSync(tsc, [...all, ...Object.keys(sources)], { cwd: elsewhere, encoding: 'utf8' }).stdout;
}

/**
 * Takes "3.mts" from "3.mts(5,7): error …". A file comes up once for each of its errors, and the
 * result is null when there are none.
 */
const placesOfErrors = (output: string) => output.match(/^\S+(?=\(\d+,\d+\): error)/gm);

const readme = readFileSync(join(root, 'contracts/README.md'), 'utf8');
const examples = [...readme.matchAll(/```ts\n(.*?)```/gs)].map(([, example = '']) => example);

describe('where only Node and their packages are', { timeout: 60_000 }, () => {
  test('the contracts and the tokens work', () => {
    expect(files).toEqual(expect.arrayContaining(['README.md', 'dist/index.d.ts']));
    expect(files.filter((path) => /\.test\.|testing\//.test(path) || /(?<!\.d)\.ts$/.test(path))).toEqual([]);
    const output = run(
      `import { zMoney } from '@tallora/contracts';
       import { normalizeCallLocale } from '@tallora/contracts/base-calls/languages';
       import { contrast } from '@tallora/design-tokens';
       console.log(JSON.stringify([zMoney.parse({ amount_minor: 5, currency: 'eur' }), normalizeCallLocale('de-AT'),
         Math.round(contrast('#000000', '#FFFFFF'))]));`,
    );
    // The lower-case currency comes out in capitals because the schema transforms it, and 21 is
    // the contrast of black on white, the highest there is.
    expect(JSON.parse(output)).toEqual([{ amount_minor: 5, currency: 'EUR' }, 'de', 21]);
  });

  test('a schema is one object through every entry, and the vocabulary stays inside', () => {
    const output = run(
      `const entries = ['', '/crm', '/crm/mailboxes/mail-address'];
       const [all, ...others] = await Promise.all(entries.map((entry) => import('@tallora/contracts' + entry)));
       console.log(others.every(({ zMailAddress }) => zMailAddress === all.zMailAddress),
         all.zTask.shape.id === all.zId, all.zCrmCompany.shape.id === all.zId,
         await import('@tallora/contracts/validation/vocabulary').catch(({ code }) => code));`,
    );
    // The first three compare object identity, not shape. The last is the code of Node's error for
    // a path that the package's `exports` don't offer.
    expect(output.trim()).toBe('true true true ERR_PACKAGE_PATH_NOT_EXPORTED');
  });

  // One import of the wrong kind in a shared module brings all of zod along, and trebles this.
  test('a page that takes one record from the flat index stays light', () => {
    const page = `import { zMeeting } from '@tallora/contracts'; console.log(zMeeting);`;
    expect(compressedPageBytes(page, elsewhere)).toBeLessThan(35_000);
  });

  test('a page that only shows quantities loads no schema', () => {
    const page = `import { formatManufacturingQuantity as format } from '@tallora/contracts'; console.log(format);`;
    expect(compressedPageBytes(page, elsewhere)).toBeLessThan(2000);
  });

  test("the examples of the contracts' README print what they say", () => {
    // Pins the number, so that an example whose fence changes can't drop out unnoticed. The file
    // names in the next test count on it too.
    expect(examples).toHaveLength(3);
    for (const example of examples) {
      // The text after each arrow, line break included, is one expected line; joined, they must
      // equal the whole output, so an unannounced line fails as well.
      const said = [...example.matchAll(/\/\/ → (.*\n)/g)].map(([, line]) => line);
      expect(run(transformSync(example, { loader: 'ts' }).code)).toBe(said.join(''));
    }
  });

  test('the examples compile, but not with a misspelt field or event type', () => {
    const misspelt = examples.map((code) =>
      code.replace('data.title', 'data.titel').replace("=== 'crm.deal_won'", "=== 'crm.deal_one'"),
    );
    // Files 0 to 2 are the examples as they stand, 3 to 5 their misspelt copies in the same order.
    // So 3.mts belongs to the first example and 5.mts to the third.
    const sources = Object.fromEntries([...examples, ...misspelt].map((code, at) => [`${at}.mts`, code]));
    expect(new Set(placesOfErrors(compile(sources, '--noEmit')))).toEqual(new Set(['3.mts', '5.mts']));
  });

  // The compiler drops them where a field's type went through a mapped type.
  test.each([
    ['surveys/admission/stored-records', 'a keyed digest'],
    ['base-calls/webinars/external-clients', 'Keep it out of logs'],
    ['manufacturing/accounting/documents', 'Null while `item_external_id`'],
  ])("the editor's hints on the fields of %s say: %s", (module, words) => {
    const declarations = readFileSync(join(installed, '@tallora/contracts/dist', `${module}.d.ts`), 'utf8');
    expect(declarations).toContain(words);
  });

  test('the functions take the records as they are under exactOptionalPropertyTypes', () => {
    // Compiled but never run, so `parse({})` merely supplies a value of the record's type.
    const service = `import * as all from '@tallora/contracts';
      all.manufacturingPurchaseOutstanding(all.zProcurementLine.parse({}));
      all.manufacturingPurchaseOutstanding(all.zManufacturingExpectedDelivery.parse({}));
      all.accountingAssignmentTargets(all.manufacturingCommands.assign_document.payload.parse({}));
      all.divisionColor(all.zOrgTransferUnit.parse({}));
      all.localize(all.zConnectStatCreate.parse({}).name, 'en');
      const texts = all.zManagementInput.parse({}).csw ?? {};
      all.missingJustification(all.DEFAULT_FP_REQUEST_JUSTIFICATION, texts);
      all.clearedJustification(all.DEFAULT_FP_REQUEST_JUSTIFICATION, texts, texts);`;
    expect(compile({ 'service.mts': service }, '--noEmit', '--exactOptionalPropertyTypes')).toBe('');
  });

  test("a form refines a record's fields in its own words", () => {
    // An empty name may break the record's own rule as well, so the last issue is read: the check
    // added by the form comes after those.
    const form = `import { zCrmCompany } from '@tallora/contracts/crm';
      const name = zCrmCompany.shape.name.min(2, 'Please enter a name');
      console.log(name.safeParse('').error?.issues.at(-1)?.message);`;
    expect(compile({ 'form.mts': form }, '--noEmit')).toBe('');
    expect(run(form)).toBe('Please enter a name\n');
  });

  test("a record keeps its type in another library's declarations, and brings no others along", () => {
    const library = `import { zCrmDealCard } from '@tallora/contracts/crm/deals/deal-card';
      export const card = zCrmDealCard;`;
    // Emitting into node_modules lets the apps below import the result as a package named library,
    // so this must be compiled before them.
    const options = ['--declaration', '--outDir', 'node_modules/library', '--listFiles'];
    const output = compile({ 'library.mts': library }, ...options);
    const readAs = (type: string) =>
      `import { card } from 'library/library.mjs'; export const id: ${type} = card.parse({}).deal.id;`;
    // If the declarations had lost the type and fallen back to any, wrong.mts would compile too;
    // its error proves that the id is still a string.
    const apps = { 'right.mts': readAs('string'), 'wrong.mts': readAs('number') };
    expect(placesOfErrors(compile(apps, '--noEmit'))).toEqual(['wrong.mts']);
    // With `--listFiles` the output names every file the compiler read. The flat index among them
    // would mean that one record pulled in all the others.
    expect(output.match(/(?<=contracts\/dist\/).*/g)).not.toContain('index.d.ts');
  });
});
