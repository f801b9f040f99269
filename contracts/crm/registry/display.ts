import * as z from 'zod';
import { lowerCaseId } from '../../base-calls/base-types.ts';
import { areDistinct, list, oneOf } from '../../validation/vocabulary.ts';
import type { CrmRegistryKind } from './query.ts';

export const zCrmRegistryLayout = oneOf(['cards', 'table']);
export type CrmRegistryLayout = z.infer<typeof zCrmRegistryLayout>;

export const crmCompanyColumns = [
  'name',
  'roles',
  'people',
  'responsible',
  'email',
  'phone',
  'website',
  'kind',
  'registration',
  'taxNumber',
] as const;
export const zCrmCompanyColumn = oneOf(crmCompanyColumns);
export type CrmCompanyColumn = z.infer<typeof zCrmCompanyColumn>;

export const crmPeopleColumns = ['name', 'companies', 'email', 'phone', 'birthday', 'consent', 'channels'] as const;
export const zCrmPeopleColumn = oneOf(crmPeopleColumns);
export type CrmPeopleColumn = z.infer<typeof zCrmPeopleColumn>;

const layoutFields = {
  layout: zCrmRegistryLayout,
  /** The custom fields that are shown as further columns. */
  fields: list(lowerCaseId, 0, 100).refine(areDistinct).optional(),
};

const canBeShown = (columns: readonly string[]) => columns.includes('name') && areDistinct(columns);

/** How a registry is shown. Its columns stand in their order on screen. */
export const zCrmRegistryDisplay = z.discriminatedUnion('kind', [
  z.strictObject({
    kind: z.literal('companies'),
    ...layoutFields,
    columns: list(zCrmCompanyColumn, 1, crmCompanyColumns.length).refine(canBeShown),
  }),
  z.strictObject({
    kind: z.literal('people'),
    ...layoutFields,
    columns: list(zCrmPeopleColumn, 1, crmPeopleColumns.length).refine(canBeShown),
  }),
]);
export type CrmRegistryDisplay = z.infer<typeof zCrmRegistryDisplay>;

export const defaultCrmRegistryDisplay = (kind: CrmRegistryKind): CrmRegistryDisplay =>
  kind === 'companies'
    ? { kind, layout: 'cards', columns: ['name', 'roles', 'people', 'responsible'] }
    : { kind, layout: 'table', columns: ['name', 'companies', 'email', 'phone'] };

/** The stored display of a registry: the default when none is stored, null when the stored one is of no use for it. */
export function readCrmRegistryDisplay(kind: CrmRegistryKind, value?: unknown): CrmRegistryDisplay | null {
  if (value === undefined) return defaultCrmRegistryDisplay(kind);
  const display = zCrmRegistryDisplay.safeParse(value).data;
  return display?.kind === kind ? display : null;
}
