import type { Capability } from '../access/capability-catalogue.ts';
import type { ShellSectionPath } from '../access/shell-sections.ts';

/** A kind of result of the global search. */
export interface SearchKind {
  readonly kind: 'task' | 'card' | 'deal' | 'company' | 'crm_contact' | 'person';
  /** Where such results open. */
  readonly section: ShellSectionPath;
  /** What a reader needs to see them. */
  readonly capability: Capability;
  readonly deepLink: (id: string) => string;
}

// biome-ignore format: a table reads best with one row a line
const kinds: SearchKind[] = [
  { kind: 'task', section: '/tasks', capability: 'tasks.view', deepLink: (id) => `/tasks?task=${id}` },
  { kind: 'card', section: '/flow', capability: 'flow.view', deepLink: (id) => `/flow?card=${id}` },
  { kind: 'deal', section: '/crm', capability: 'crm.view', deepLink: (id) => `/crm?deal=${id}` },
  { kind: 'company', section: '/crm', capability: 'crm.view', deepLink: (id) => `/crm/companies/${id}` },
  { kind: 'crm_contact', section: '/crm', capability: 'crm.view', deepLink: (id) => `/crm?tab=contacts&mailContact=${id}` },
  { kind: 'person', section: '/hr', capability: 'orgstructure.view', deepLink: (id) => `/hr?person=${id}` },
];

// Not by `frozen`, whose type would lose the functions.
export const searchKinds: readonly SearchKind[] = Object.freeze(kinds.map((row) => Object.freeze(row)));

/** A result's address in the web app, or null for an unknown kind. The id is neither tested nor encoded. */
export const searchHref = (kind: string | null | undefined, id: string): string | null =>
  searchKinds.find((row) => row.kind === kind)?.deepLink(id) ?? null;
