// Types that the compiler writes into the declarations of whoever re-exports a record. It names them by this module,
// which package.json therefore opens; named by a closed one, they would turn into `any`. So export them only from here.
import type * as z from 'zod';

/** A text schema of the vocabulary. `withheld-methods.ts` says what our own records don't call on it. */
export interface Text extends z.ZodString {}

/** A list schema of the vocabulary. */
export interface List<Element extends z.ZodType> extends z.ZodArray<Element> {}

/** Data that nobody can change, however deep. */
export type Frozen<Value> = { readonly [Key in keyof Value]: Frozen<Value[Key]> };
