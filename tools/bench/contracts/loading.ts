// What importing the contracts costs a program at its start.
import { execFileSync } from 'node:child_process';
import { contractsOfClient } from '../../client-contracts.ts';
import { fastest, ms, print } from './measure.ts';

const runFresh = (script: string) =>
  execFileSync(process.execPath, ['--input-type=module', '--eval', script], {
    cwd: import.meta.dirname,
    encoding: 'utf8',
  });

/** Loads the modules in a process of their own, as a program does at its start. */
function importTime(modules: readonly string[]): number {
  const imports = modules.map((module) => `import(${JSON.stringify(module)})`);
  const script = `const start = performance.now(); await Promise.all([${imports}]); console.log(performance.now() - start);`;
  return fastest(5, () => Number(runFresh(script)));
}

function loadsZod(modules: readonly string[]): boolean {
  const hook = `export const resolve = (name, context, next) => next(name === 'zod' ? 'data:text/javascript,globalThis.hasZod=true;export const z={}' : name, context);`;
  const imports = modules.map((module) => `import(${JSON.stringify(module)})`);
  const script = `
    import { register } from 'node:module';
    register('data:text/javascript,' + encodeURIComponent(${JSON.stringify(hook)}));
    await Promise.allSettled([${imports}]);
    console.log(globalThis.hasZod === true);`;
  return runFresh(script).trim() === 'true';
}

const ofClient = contractsOfClient();
print('import: everything', ms(importTime(['@tallora/contracts'])));
print('import: meetings, calls and chat', ms(importTime(['@tallora/contracts/base-calls'])));
print(
  'import: what the phone client uses',
  `${ms(importTime(ofClient))}, ${loadsZod(ofClient) ? 'LOADS ZOD' : 'without zod'}`,
);
