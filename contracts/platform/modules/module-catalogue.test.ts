/*
 * Checks the module catalogue against the sections, capabilities and entities declared elsewhere,
 * and its modules against each other. Most tests gather one list field across all modules through
 * `all`.
 */
import { expect, test } from 'vitest';
import { capabilityCatalog } from '../access/capability-catalogue.ts';
import { shellSections } from '../access/shell-sections.ts';
import { ENTITY_KINDS } from '../links/entities.ts';
import { moduleByKey, moduleCatalog, moduleForSection } from './module-catalogue.ts';
import type { ProductModule } from './product-module.ts';

type ListField = Exclude<keyof ProductModule, 'key' | 'label' | 'description' | 'core'>;

/**
 * A field that a module leaves out counts as an empty list.
 */
const all = (field: ListField) => moduleCatalog.flatMap((entry): readonly string[] => entry[field] ?? []);

test('every section and every capability domain belongs to exactly one module', () => {
  // Sorted lists are compared rather than sets, so a section claimed twice fails as surely as one
  // left out.
  expect(all('sections').sort()).toEqual(shellSections.map(({ path }) => path).sort());
  expect(all('capabilityDomains').sort()).toEqual(capabilityCatalog.map(({ key }) => key).sort());
});

test.each<ListField>([
  'sections',
  'capabilities',
  'eventDomains',
  'tables',
  'settingsKeys',
  'i18nNamespaces',
  'tours',
  'integrations',
  'apps',
  'services',
])('nothing stands twice among the %s of all modules', (field) => {
  expect(all(field).filter((name, at, names) => names.indexOf(name) !== at)).toEqual([]);
});

test('the live domains of sections and the tables of entities belong to a module', () => {
  const liveDomains = shellSections.flatMap((section) => section.liveDomains ?? []);
  expect(all('eventDomains')).toEqual(expect.arrayContaining(liveDomains));
  expect(all('tables')).toEqual(expect.arrayContaining(ENTITY_KINDS.map(({ table }) => table)));
});

test("no table begins with another module's prefix", () => {
  for (const { tablePrefixes = [], tables } of moduleCatalog) {
    // The prefixes are tried on the tables of all modules, and each match must be among this
    // module's own.
    const claimed = all('tables').filter((table) => tablePrefixes.some((prefix) => table.startsWith(prefix)));
    expect(tables).toEqual(expect.arrayContaining(claimed));
  }
});

test('no module depends on itself, however indirectly', () => {
  for (const { key, dependsOn } of moduleCatalog) {
    const needed = new Set(dependsOn);
    // A Set's loop also visits entries added while it runs, so this follows indirect dependencies.
    // A cycle still ends, because adding a known key changes nothing.
    for (const other of needed) for (const further of moduleByKey.get(other)?.dependsOn ?? []) needed.add(further);
    expect(needed).not.toContain(key);
  }
});

// A longer path does not fall back to its parent: "/stats/distribution" has its own module, and
// "/crm/companies" has none.
test.each([
  ['/stats', 'org'],
  ['/stats/distribution', 'manufacturing'],
  ['/crm/companies', undefined],
  ['/crm/', undefined],
  ['', undefined],
])('the module of the section "%s" is %s', (path, key) => expect(moduleForSection(path)?.key).toBe(key));
