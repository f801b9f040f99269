import { frozen } from '../../validation/constants.ts';

/** A kind of record that others can be linked to. */
export interface EntityKind<Key extends string = EntityKindKey> {
  readonly key: Key;
  /** The storage table of such records. */
  readonly table: string;
  readonly titleColumn: string;
  /** A record's address in the web app, with ":id" where its id goes. */
  readonly route: `/${string}:id`;
  /** The key of the kind's name in the UI texts. */
  readonly labelKey: string;
}

// biome-ignore format: a table reads best with one row a line
const kinds = [
  { key: 'lead', table: 'pitch_leads', titleColumn: 'project_name', route: '/intake/:id', labelKey: 'lead' },
  { key: 'project', table: 'projects', titleColumn: 'name', route: '/intake/:id', labelKey: 'project' },
  { key: 'stat', table: 'stats', titleColumn: 'name', route: '/stats?stat=:id', labelKey: 'stat' },
  { key: 'deal', table: 'crm_deals', titleColumn: 'title', route: '/crm?deal=:id', labelKey: 'deal' },
  { key: 'company', table: 'crm_companies', titleColumn: 'name', route: '/crm/companies/:id', labelKey: 'company' },
  { key: 'person', table: 'persons', titleColumn: 'full_name', route: '/hr?person=:id', labelKey: 'person' },
  { key: 'board_card', table: 'board_cards', titleColumn: 'title', route: '/flow?card=:id', labelKey: 'boardCard' },
  { key: 'meeting', table: 'meetings', titleColumn: 'title', route: '/meetings?meeting=:id', labelKey: 'meeting' },
  { key: 'publication', table: 'media_publications', titleColumn: 'title', route: '/media?publication=:id', labelKey: 'publication' },
  { key: 'legal_matter', table: 'legal_matters', titleColumn: 'title', route: '/legal?matter=:id', labelKey: 'legalMatter' },
  { key: 'contract', table: 'hr_contracts', titleColumn: 'kind', route: '/hr?contract=:id', labelKey: 'contract' },
] as const satisfies readonly EntityKind<string>[];

export type EntityKindKey = (typeof kinds)[number]['key'];

export const ENTITY_KINDS: readonly EntityKind[] = frozen(kinds);

/** How a record stands to the entity that it is linked to. */
export const ENTITY_RELATIONS = ['source', 'about'] as const;
export type EntityRelation = (typeof ENTITY_RELATIONS)[number];

const kindByKey = new Map<string, EntityKind>(ENTITY_KINDS.map((kind) => [kind.key, kind]));

export const entityKind = (key?: string | null): EntityKind | null => kindByKey.get(key ?? '') ?? null;

export const isKnownEntityKind = (key?: string | null): key is EntityKindKey => entityKind(key) !== null;

/** A record's address in the web app, or null for an unknown kind. The id is neither tested nor encoded. */
export const entityRoute = (key: string | null | undefined, id: string): string | null =>
  // Given as a text, the id would have its "$&" expanded.
  entityKind(key)?.route.replace(':id', () => id) ?? null;
