import type * as z from 'zod';
import { fieldsOr, storedField } from '../platform/settings/stored-values.ts';
import type { Frozen } from '../validation/constants.ts';

/** The reader of a setting of version 1: any other version gives the whole default, else each field falls back alone. */
export function versionedFieldsOr<Schema extends z.ZodObject>(
  schema: Schema,
  defaults: NoInfer<Frozen<z.output<Schema>>>,
) {
  const read = fieldsOr(schema, defaults);
  return (stored: unknown) => read(storedField(stored, 'version') === 1 ? stored : undefined);
}
