import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

export const packageRoot = join(import.meta.dirname, '..');

/** The folders that have an entry of their own. */
export const domains = readdirSync(packageRoot).filter((folder) => existsSync(join(packageRoot, folder, 'index.ts')));
