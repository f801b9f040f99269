// The delimited text of an import, and what ties its lines and cells to records. Companies and contacts share it.
import * as z from 'zod';
import { lowerCaseId, zId } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import {
  areDistinct,
  digest,
  distinctBy,
  integer,
  list,
  oneOf,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';
import { crmFileImportLimits } from './limits.ts';

// A text of line feeds alone has one line more than it has characters.
const LAST_LINE = crmFileImportLimits.characters + 1;

/** A line of the source, counted from 1. */
export const sourceLine = integer(1, LAST_LINE);

const risesStrictly = (rows: number[]) => rows.every((row, at) => row > (rows[at - 1] ?? Number.NEGATIVE_INFINITY));

/** The sheet of a workbook that the text was made from. */
export const zCrmImportWorksheet = z.strictObject({
  name: text(1, 31),
  rows: list(integer(2, LAST_LINE), 1, crmFileImportLimits.rows).refine(risesStrictly),
});
export type CrmImportWorksheet = z.infer<typeof zCrmImportWorksheet>;

const binding = z.strictObject({ value: trimmedText(1, 500), id: lowerCaseId });
const bindings = list(binding, 0, crmFileImportLimits.rows).refine(distinctBy(({ value }: { value: string }) => value));

/** The category or position that each text found in the source stands for. */
export const zCrmImportReferenceBindings = z.strictObject({ categories: bindings, positions: bindings });
export type CrmImportReferenceBindings = z.infer<typeof zCrmImportReferenceBindings>;

const options = list(
  z.strictObject({
    id: zId,
    label: text(),
    /** The texts that identify the option. */
    keys: list(text()),
  }),
);

/** The categories and positions that texts of the source can be bound to. */
export const zCrmImportReferenceOptions = z.strictObject({ categories: options, positions: options });
export type CrmImportReferenceOptions = z.infer<typeof zCrmImportReferenceOptions>;

export const sourceTextFields = {
  content: text(1, crmFileImportLimits.characters),
  contour: zCrmContour,
  /** "auto" leaves the choice to the reader of the text. */
  separator: oneOf(['auto', ';', ',', '\t']),
  worksheet: zCrmImportWorksheet.optional(),
};

/** What each column of the text holds, in order. Null skips a column. */
export const columnMapping = <Column extends z.ZodType>(column: Column) =>
  list(column.nullable(), 1, crmFileImportLimits.columns);

export const mapsNoColumnTwice = (columns: readonly (string | null)[]) =>
  areDistinct(columns.filter((column) => column !== null));

export const invalidColumnMapping = { error: 'Invalid column mapping', path: ['columns'] };

/** The choices of one batch, each for a line of its own. */
export const lineChoices = <Choice extends z.ZodType<{ line: number }>>(choice: Choice) =>
  list(choice, 1, 20).refine(distinctBy(({ line }: { line: number }) => line));

/** Which line of which source a prepared row is, and under which column mapping it was read. */
export const rowOriginFields = { sourceHash: digest, mappingHash: digest, sourceLine };

/** The head of the stored record of an applied row, by which the same row is answered again without a second effect. */
export const receiptFields = {
  id: zId,
  tenant_id: zId,
  source_hash: digest,
  mapping_hash: digest,
  source_line: sourceLine,
  input_hash: digest,
  contour: zCrmContour,
};
