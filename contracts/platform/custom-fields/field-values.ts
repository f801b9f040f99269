import * as z from 'zod';
import { $constructor } from 'zod/v4/core';
import { zId } from '../../base-calls/base-types.ts';
import { isRealDay } from '../../validation/calendar.ts';
import { ownEntry } from '../../validation/constants.ts';
import { isBlank } from '../../validation/plain-text.ts';
import { areDistinct, flag, list, text } from '../../validation/vocabulary.ts';
import { type CustomFieldRules, MAX_OPTION_LENGTH, MAX_OPTIONS, zCustomFieldReferenceKind } from './field-rules.ts';
import { isWebLink, MAX_LINK_LENGTH } from './web-links.ts';

const MAX_TEXT_LENGTH = 1000;
const MAX_LONG_TEXT_LENGTH = 16_000;
const MAX_FILES = 50;

const isInfinite = (value: unknown) => value === Number.POSITIVE_INFINITY || value === Number.NEGATIVE_INFINITY;

// To zod an infinity is no number, and it would refuse one before the transport rule could name the fault.
const NumberOrInfinity = $constructor<z.ZodNumber, z.core.$ZodNumberDef>('NumberOrInfinity', (schema, def) => {
  z.ZodNumber.init(schema, def);
  const readFinite = schema._zod.parse;
  schema._zod.parse = (reading, context) => (isInfinite(reading.value) ? reading : readFinite(reading, context));
});

/** The value of a plain field. It has no bounds: even an infinite number reads. */
export const zCustomFieldValue = z.union([text(), new NumberOrInfinity({ type: 'number' }), flag, list(text())]);
export type CustomFieldValue = z.infer<typeof zCustomFieldValue>;

/** The value of an entity field. */
export const zCustomFieldReference = z.strictObject({
  kind: zCustomFieldReferenceKind,
  id: zId,
});
export type CustomFieldReference = z.infer<typeof zCustomFieldReference>;

function fitsTransport(value: CustomFieldValue | CustomFieldReference): boolean {
  if (typeof value === 'string') return value.length <= MAX_LONG_TEXT_LENGTH;
  if (Array.isArray(value))
    return value.length <= MAX_OPTIONS && value.every(({ length }) => length <= MAX_OPTION_LENGTH);
  return !isInfinite(value);
}

/** A value that some field could hold. Whether its own field takes it is for `customFieldValueIssue` to say. */
export const zStructuredCustomFieldValue = z
  .union([zCustomFieldValue, zCustomFieldReference])
  .refine(fitsTransport, 'invalid_field_transport_value');
export type StructuredCustomFieldValue = z.infer<typeof zStructuredCustomFieldValue>;

export type CustomFieldValueIssue = 'required' | 'type' | 'length' | 'date' | 'url' | 'option' | 'reference';

type Judge = (value: unknown, rules: CustomFieldRules) => CustomFieldValueIssue | null;

const whenEmpty = ({ required }: CustomFieldRules) => (required ? 'required' : null);

interface TextField {
  maxLength: number;
  issue: CustomFieldValueIssue;
  /** For a value that is no text, where that has an issue of its own. */
  typeIssue?: CustomFieldValueIssue;
  accepts?: (value: string, rules: CustomFieldRules) => boolean;
}

const textField =
  ({ maxLength, issue, typeIssue = issue, accepts = () => true }: TextField): Judge =>
  (value, rules) => {
    if (typeof value !== 'string') return typeIssue;
    // Length before blankness, or any amount of white space could be stored as "empty".
    if (value.length > maxLength) return issue;
    if (isBlank(value)) return whenEmpty(rules);
    return accepts(value, rules) ? null : issue;
  };

interface ListField {
  maxItems: number;
  issue: CustomFieldValueIssue;
  accepts: (item: unknown, rules: CustomFieldRules) => boolean;
}

const listField =
  ({ maxItems, issue, accepts }: ListField): Judge =>
  (value, rules) => {
    if (!Array.isArray(value) || value.length > maxItems) return issue;
    if (value.length === 0) return whenEmpty(rules);
    return areDistinct(value) && value.every((item) => accepts(item, rules)) ? null : issue;
  };

const isOption = (value: unknown, { options }: CustomFieldRules) => options.some((option) => option === value);

const someOptions = listField({ maxItems: MAX_OPTIONS, issue: 'option', accepts: isOption });

const judges: Record<CustomFieldRules['type'], Judge> = {
  text: textField({ maxLength: MAX_TEXT_LENGTH, issue: 'length', typeIssue: 'type' }),
  longtext: textField({ maxLength: MAX_LONG_TEXT_LENGTH, issue: 'length', typeIssue: 'type' }),
  date: textField({ maxLength: 10, issue: 'date', accepts: (day) => isRealDay(day) && !day.startsWith('0000-') }),
  number: (value) => (Number.isFinite(value) ? null : 'type'),
  link: textField({ maxLength: MAX_LINK_LENGTH, issue: 'url', accepts: isWebLink }),
  checkbox: (value) => (typeof value === 'boolean' ? null : 'type'),
  select: textField({ maxLength: MAX_OPTION_LENGTH, issue: 'option', accepts: isOption }),
  multiselect: someOptions,
  entity: (value, { reference_kind }) =>
    zCustomFieldReference.safeParse(value).data?.kind === reference_kind ? null : 'reference',
  file: listField({ maxItems: MAX_FILES, issue: 'reference', accepts: (item) => zId.safeParse(item).success }),
  checklist: someOptions,
};

/** What is wrong with a value for a field, or null. An absent value and null both mean that the field has none. */
export function customFieldValueIssue(rules: CustomFieldRules, value: unknown): CustomFieldValueIssue | null {
  if (value == null) return whenEmpty(rules);
  return ownEntry(judges, rules.type)?.(value, rules) ?? null;
}
