// What holds for every exported schema. New ones are found by themselves; `vitest run schemas -t crm` tries one domain.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Ajv2020 } from 'ajv/dist/2020.js';
import { beforeAll, describe, expect, test } from 'vitest';
import * as z from 'zod';
import { domains, packageRoot } from './testing/domains.ts';
import { hostileValues, hugeTexts, schemasWithin } from './testing/hostile-values.ts';

/** The schemas among exported values by name, those in tables too. */
function schemasIn(values: object, prefix = ''): [name: string, schema: z.ZodType][] {
  return Object.entries(values).flatMap(([key, value]): [string, z.ZodType][] => {
    if (value instanceof z.ZodType) return [[prefix + key, value]];
    return typeof value === 'object' && value !== null ? schemasIn(value, `${prefix}${key}.`) : [];
  });
}

/** What each try threw, with the name of its schema. */
const failuresOf = (schemas: [string, z.ZodType][], attempt: (schema: z.ZodType) => void) =>
  schemas.flatMap(([name, schema]) => {
    try {
      attempt(schema);
      return [];
    } catch (error) {
      return [`${name}: ${error instanceof Error ? error.stack?.split('\n', 3).join(' ') : error}`];
    }
  });

const ajv = new Ajv2020();

/** Parts of records that nobody needs alone. */
const internal = ['zMailMessageId', 'zManufacturingTenantRecord'];

describe.each(domains)('the schemas of %s', { timeout: 120_000 }, (domain) => {
  let schemas: [string, z.ZodType][] = [];
  beforeAll(async () => {
    schemas = schemasIn(await import(`./${domain}/index.ts`));
  }, 120_000);

  test('are all named in its index.ts', async () => {
    const files = readdirSync(join(packageRoot, domain), { recursive: true, encoding: 'utf8' });
    const modules = files.filter((file) => /(?<!\.test)\.ts$/.test(file));
    const names = await Promise.all(modules.map(async (file) => Object.keys(await import(`./${domain}/${file}`))));
    const exported = await import(`./${domain}/index.ts`);
    const missing = names.flat().filter((name) => /^z[A-Z]/.test(name) && !(name in exported));
    expect(missing.filter((name) => !internal.includes(name))).toEqual([]);
  });

  test('answer hostile values with issues and never throw', () => {
    const readHostileValues = (schema: z.ZodType) => {
      for (const value of hostileValues(schema)) schema.safeParse(value).error?.issues;
    };
    expect(failuresOf(schemas, readHostileValues)).toEqual([]);
  });

  test('read texts of a megabyte without stalling', () => {
    const tried = new Set<z.core.$ZodType>();
    const readHugeTexts = (schema: z.ZodType) => {
      for (const part of schemasWithin([schema])) {
        if (!(part instanceof z.ZodString) || tried.has(part)) continue;
        tried.add(part);
        const start = performance.now();
        for (const text of hugeTexts) part.safeParse(text);
        // Milliseconds are usual and minutes the fault, so a busy machine doesn't matter.
        if (performance.now() - start > 5000) throw new Error('One of its texts takes seconds.');
      }
    };
    expect(failuresOf(schemas, readHugeTexts)).toEqual([]);
  });

  test('can be told as JSON Schema', () => {
    const tell = (schema: z.ZodType) => {
      const told = JSON.parse(JSON.stringify(z.toJSONSchema(schema, { io: 'input' })), (key, value) => {
        // Validators read patterns as Unicode, where a needless backslash is an error.
        if (key === 'pattern' && typeof value === 'string') new RegExp(value, 'u');
        return value;
      });
      ajv.validateSchema(told, true);
    };
    expect(failuresOf(schemas, tell)).toEqual([]);
  });
});
