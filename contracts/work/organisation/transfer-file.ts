// One document that carries a whole structure out of the platform and back in.
// Numbers and codes stand for identifiers, and every text is in the file's one locale.
import * as z from 'zod';
import { zLocale } from '../../base-calls/base-types.ts';
import { fields, flag, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { TRANSFER_UNIT_LEVELS } from './units.ts';

export const ORG_TRANSFER_FORMAT = 'kvd-org-transfer';
export const ORG_TRANSFER_VERSION = 1;

/** Whoever receives a file compares its size with this before parsing it: no schema does. */
export const ORG_TRANSFER_MAX_BYTES = 4 * 1024 * 1024;

const MAX_UNITS = 2000;
const MAX_POSITIONS = 5000;
const MAX_MOVES = 5000;

const reference = trimmedText(1, 40);
const name = trimmedText(1, 300);
const longText = text(0, 20_000).nullish();
const ownColour = text(0, 40).nullish();

export const zOrgTransferUnit = z.object({
  number: reference,
  level: oneOf(TRANSFER_UNIT_LEVELS),
  /** The number of the unit above; null directly under the organisation. */
  parent: reference.nullable(),
  name,
  aspect: longText,
  vfp: longText,
  functional: longText,
  /** The pastel tone. Like the strong one it is any text: set it as a style value, never as markup. */
  color: ownColour,
  colorStrong: ownColour,
  /** The code of the file's position that heads the unit. */
  head: reference.nullish(),
});
export type OrgTransferUnit = z.infer<typeof zOrgTransferUnit>;

export const zOrgTransferPosition = z.object({
  /** The position's key within the file. */
  code: reference,
  /** The number of a unit of the file, or of one that exists already. */
  unit: reference,
  number: reference,
  name,
  functional: longText,
  vfp: longText,
  /** Any text: whoever draws it opens http and https only. */
  instructionUrl: text(0, 2000).nullish(),
  flags: z.object(fields(['main', 'holder', 'executive', 'senior', 'founder'], flag.optional())).default({}),
  oversees: list(text(0, 10)).default([]),
  /** The full name of whoever holds the position. */
  person: trimmedText(0, 200).nullable().default(null),
});
export type OrgTransferPosition = z.infer<typeof zOrgTransferPosition>;

/** May hold duplicates and dangling references, which `validateTransferRefs` reports, and cycles, which it misses. */
export const zOrgTransfer = z.object({
  format: z.literal(ORG_TRANSFER_FORMAT),
  version: z.literal(ORG_TRANSFER_VERSION),
  exportedAt: text().optional(),
  locale: zLocale,
  organization: z.object({ name: text(0, 300).optional(), vfp: longText, functional: longText }).optional(),
  /** The company setting "dept_flow_order". */
  deptFlowOrder: list(reference).optional(),
  /** The company setting "dept_raised". */
  deptRaised: list(reference).optional(),
  units: list(zOrgTransferUnit, 0, MAX_UNITS),
  positions: list(zOrgTransferPosition, 0, MAX_POSITIONS),
  /** What the import archives. */
  archive: z
    .object({
      units: list(reference, 0, MAX_UNITS).optional(),
      positions: list(reference, 0, MAX_POSITIONS).optional(),
    })
    .optional(),
  /** Numbers that change. */
  moves: list(z.object({ from: reference, to: reference }), 0, MAX_MOVES).optional(),
});
export type OrgTransfer = z.infer<typeof zOrgTransfer>;
