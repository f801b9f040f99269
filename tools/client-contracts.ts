import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const client = join(import.meta.dirname, '../client');
const notOurs = /(?:^|\/)(?:node_modules|dist|ios|android|\.expo)(?:\/|$)|\.test\.tsx?$/;
// An `import type` leaves no trace in what runs.
const contractImport = /^(?:import|export)\s(?!type\s)[^;]*?\sfrom '(@tallora\/contracts(?:\/[^']+)?)'/gm;

/** The modules of the contracts that the phone client loads, by the names it imports them with. */
export function contractsOfClient(): string[] {
  const modules = new Set<string>();
  for (const file of readdirSync(client, { recursive: true, encoding: 'utf8' })) {
    if (!/\.tsx?$/.test(file) || notOurs.test(file)) continue;
    for (const [, module = ''] of readFileSync(join(client, file), 'utf8').matchAll(contractImport))
      modules.add(module);
  }
  return [...modules].sort();
}
