// What the two agents that propose facts, the researcher and the reader of correspondence, are told and answered alike.
import * as z from 'zod';
import { DEFAULT_LOCALE, zId, zLocale } from '../../base-calls/base-types.ts';
import { integer, list, text } from '../../validation/vocabulary.ts';

/** How many companies a run asks its queue for. */
export const batchLimit = integer(1, 50).default(20);

/** The language that a run writes in. */
export const runLanguage = zLocale.default(DEFAULT_LOCALE);

/** The tenant's company roles and custom fields, which facts may name. */
export const factChoiceFields = {
  roles: list(z.strictObject({ key: text(), name: text() })),
  customFields: list(z.strictObject({ id: zId, name: text() })),
};

/** What became of the facts of one store call. */
export const storedFactCounts = {
  proposed: integer(0),
  /** Merged into proposals that existed already. */
  merged: integer(0),
  /** Facts whose value an employee had rejected before. */
  rejectedBefore: integer(0),
};
