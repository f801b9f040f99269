// The last step of building the contracts. Node spends half of an import on opening files, so `dist/node/` holds each
// domain joined into a few, and for every module a file that hands its names on from there: a schema stays one object
// whichever way it is imported. Bundlers go on reading the single modules of `dist/`, of which they drop the unused.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { posix, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin } from 'esbuild';

const { dirname, join, relative } = posix;
const dist = resolve(process.argv[2] ?? 'dist');
const source = (module: string) => readFileSync(resolve(dist, module), 'utf8');

const isZod = (path: string) => /^zod(?:\/|$)/.test(path);

const zodUsers = new Map<string, boolean>();
function needsZod(module: string): boolean {
  const known = zodUsers.get(module);
  if (known !== undefined) return known;
  const imports = [...source(module).matchAll(/^(?:import|export)\b[^;]*?\bfrom ['"](.+)['"];/gm)];
  const needs = imports.some(([, path = '']) => isZod(path) || needsZod(join(dirname(module), path)));
  zodUsers.set(module, needs);
  return needs;
}

function write(file: string, contents: string) {
  mkdirSync(resolve(dist, dirname(file)), { recursive: true });
  writeFileSync(resolve(dist, file), `${contents}\n`);
}

const pathBetween = (from: string, to: string) => `./${relative(dirname(from), to)}`;
const reexport = (names: string[], path: string) => `export { ${names.join(', ')} } from '${path}';`;

const modules = readdirSync(dist, { recursive: true, encoding: 'utf8' })
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => file.endsWith('.js') && file.includes('/') && !file.startsWith('validation/'));

/** What a domain's joined file exports under each name, and the line that does it. */
type JoinedExports = Map<string, { value: unknown; line: string }>;

const joined = new Map<string, JoinedExports>();
for (const [number, module] of modules.entries()) {
  const standIn = `node/${module}`;
  // These stay out of the joined files, so that whoever imports one of them still loads no zod.
  if (!needsZod(module)) {
    write(standIn, `export * from '${pathBetween(standIn, module)}';`);
    continue;
  }
  const [domain = ''] = module.split('/');
  const exports: JoinedExports = joined.get(domain) ?? new Map();
  joined.set(domain, exports);
  const handedOn = Object.entries(await import(pathToFileURL(resolve(dist, module)).href)).map(([name, value]) => {
    // Two modules may mean different things by a name that isn't public.
    const key = exports.has(name) && exports.get(name)?.value !== value ? `${name}$${number}` : name;
    exports.set(key, { value, line: reexport([`${name} as ${key}`], `./${module}`) });
    return `${key} as ${name}`;
  });
  write(standIn, reexport(handedOn, pathBetween(standIn, `node/${domain}.joined.js`)));
}
write('node/index.js', source('index.js'));

const domainsAsEntries: Plugin = {
  name: 'domains as entries',
  setup({ onResolve, onLoad }) {
    onResolve({ filter: /./ }, ({ kind, path, resolveDir }) => {
      if (kind === 'entry-point') return { path, namespace: 'domain' };
      if (isZod(path)) return { external: true };
      const module = relative(pathToFileURL(dist).pathname, pathToFileURL(resolve(resolveDir, path)).pathname);
      return needsZod(module) ? undefined : { path: `../${module}`, external: true };
    });
    onLoad({ filter: /./, namespace: 'domain' }, ({ path }) => ({
      contents: [...(joined.get(path)?.values() ?? [])].map(({ line }) => line).join('\n'),
      resolveDir: dist,
    }));
  },
};

await build({
  absWorkingDir: dist,
  entryPoints: [...joined.keys()].map((domain) => ({ in: domain, out: `${domain}.joined` })),
  plugins: [domainsAsEntries],
  bundle: true,
  // What two domains need goes into a file of its own, so that the CRM loads only its share of the platform.
  splitting: true,
  format: 'esm',
  outdir: 'node',
});
