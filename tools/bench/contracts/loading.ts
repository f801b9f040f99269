// What importing the contracts costs a program at its start, and a page in its download.
import { execFileSync } from 'node:child_process';
import { contractsOfClient } from '../../client-contracts.ts';
import { compressedPageBytes } from '../../page-size.ts';
import { ms, print } from './measure.ts';

/**
 * A new process has no modules loaded yet, so each import is paid in full. The working directory
 * decides where the package names are resolved from, and a script that fails makes this call
 * throw.
 */
const runFresh = (script: string) =>
  execFileSync(process.execPath, ['--expose-gc', '--input-type=module', '--eval', script], {
    cwd: import.meta.dirname,
    encoding: 'utf8',
  });

/** Loads the modules in a process of their own, as a program does at its start. */
function load(modules: readonly string[]): { time: number; heap: number } {
  // Put into the script's text, the array joins with commas and so becomes the list inside
  // Promise.all. The script collects garbage before both heap readings, so the difference is what
  // stays in use.
  const imports = modules.map((module) => `import(${JSON.stringify(module)})`);
  return JSON.parse(
    runFresh(`
      const heapUsed = () => (gc(), process.memoryUsage().heapUsed);
      const [before, start] = [heapUsed(), performance.now()];
      await Promise.all([${imports}]);
      console.log(JSON.stringify({ time: performance.now() - start, heap: heapUsed() - before }));`),
  );
}

function loadsZod(modules: readonly string[]): boolean {
  // Replaces every import whose name starts with "zod" by a tiny module that sets a flag.
  // Contracts that build schemas on the stub may fail, which is why the script waits with
  // allSettled and then reads the flag.
  const hook = `export const resolve = (name, context, next) => next(name.startsWith('zod') ? 'data:text/javascript,globalThis.hasZod=true;export const z={}' : name, context);`;
  const imports = modules.map((module) => `import(${JSON.stringify(module)})`);
  const script = `
    import { register } from 'node:module';
    register('data:text/javascript,' + encodeURIComponent(${JSON.stringify(hook)}));
    await Promise.allSettled([${imports}]);
    console.log(globalThis.hasZod === true);`;
  return runFresh(script).trim() === 'true';
}

const ofClient = contractsOfClient();
/**
 * Zod has to stay first: the ratios below divide by the entry at index 0.
 */
const programs = {
  'zod alone': ['zod'],
  everything: ['@tallora/contracts'],
  'the CRM': ['@tallora/contracts/crm'],
  'meetings, calls and chat': ['@tallora/contracts/base-calls'],
  'what the phone client uses': ofClient,
};

// In turns, so that whatever else the machine does meets them all alike.
const rounds = Array.from({ length: 9 }, () => Object.values(programs).map(load));
/**
 * The least time and the least heap are found separately and may come from different rounds.
 */
const least = (at: number, cost: 'time' | 'heap') => Math.min(...rounds.map((round) => round[at]?.[cost] ?? Infinity));
for (const [at, name] of Object.keys(programs).entries()) {
  const ratio = least(at, 'time') / least(0, 'time');
  print(
    `import: ${name}`,
    `${ms(least(at, 'time'))}, ${ratio.toFixed(1)} times zod's, ${(least(at, 'heap') / 1e6).toFixed(1)} MB of heap`,
  );
}
print('the phone client loads zod', loadsZod(ofClient) ? 'YES' : 'no');

const pageSize = (script: string) =>
  `${(compressedPageBytes(script, import.meta.dirname) / 1000).toFixed(1).padStart(7)} kB compressed`;

print('page: a record in zod alone', pageSize(`import * as z from 'zod'; console.log(z.object({ id: z.string() }));`));
for (const record of ['zMeeting', 'zCrmCompany', 'zSurveyStudy'])
  print(`page: ${record}`, pageSize(`import { ${record} } from '@tallora/contracts'; console.log(${record});`));
