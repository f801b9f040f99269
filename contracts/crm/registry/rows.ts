/*
 * Describes the rows and pages that a registry returns, and the card of one person. A page carries
 * both a company list and a person list, and both must be present whichever one `kind` names. The
 * card is built from the fields of the person row, so a change to that row reaches the card too.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, text } from '../../validation/vocabulary.ts';
import { zCrmCompanyChannels } from '../companies/channels.ts';
import { zCrmCompanyKind } from '../companies/company.ts';
import { namedRecord } from '../named-record.ts';
import { personProfile } from '../people/person-editor.ts';
import { registryKind } from './query.ts';

export const zCrmRegistryCompany = z.object({
  id: zId,
  updatedAt: zTimestamp,
  archivedAt: zTimestamp.nullable(),
  name: text(),
  kind: zCrmCompanyKind,
  isClient: flag,
  isSupplier: flag,
  regNo: text().nullable(),
  taxNo: text().nullable(),
  responsiblePositionId: zId.nullable(),
  channels: zCrmCompanyChannels,
  /** Their names. */
  people: list(text()),
});
export type CrmRegistryCompany = z.infer<typeof zCrmRegistryCompany>;

/** A company with the person's title there. */
const companyOfPerson = namedRecord.extend({ title: text().nullable() });

/**
 * `birthDate` is read as plain text here, not checked to be a real day as it is when a person is
 * edited.
 */
export const zCrmRegistryPerson = z.object({
  id: zId,
  updatedAt: zTimestamp,
  archivedAt: zTimestamp.nullable(),
  fullName: text(),
  email: text().nullable(),
  phone: text().nullable(),
  birthDate: text().nullable(),
  emailOptIn: flag,
  channels: zCrmCompanyChannels,
  companies: list(companyOfPerson),
});
export type CrmRegistryPerson = z.infer<typeof zCrmRegistryPerson>;

/**
 * The object is strict, so a whole registry row can't be passed as a card: the three omitted
 * fields would be refused, not dropped. `companies` must stay below the spread, since it replaces
 * the row's list with one whose entries also tell whether they are archived.
 */
export const zCrmPersonCard = z.strictObject({
  ...zCrmRegistryPerson.omit({ updatedAt: true, birthDate: true, emailOptIn: true }).shape,
  companies: list(z.strictObject({ ...companyOfPerson.shape, archived: flag })),
  canEdit: flag,
  profile: personProfile.nullish(),
});
export type CrmPersonCard = z.infer<typeof zCrmPersonCard>;

/** One page of a registry: its rows stand in the list that `kind` names. */
export const zCrmRegistryPage = z.object({
  kind: registryKind,
  page: integer(1),
  pageSize: integer(1),
  total: integer(0),
  companies: list(zCrmRegistryCompany),
  people: list(zCrmRegistryPerson),
});
export type CrmRegistryPage = z.infer<typeof zCrmRegistryPage>;
