// Types that the compiler writes into the declarations of whoever re-exports a record. It names them by this module,
// which package.json therefore opens; named by a closed one, they would turn into `any`. So export them only from here.
import type * as z from 'zod';

/** A text schema without those methods of zod that count in code points or run a pattern on a text of any size. */
export interface Text extends z.ZodString {
  min: never;
  max: never;
  length: never;
  nonempty: never;
  trim: never;
  regex: never;
  email: never;
  url: never;
}

/** A list schema without zod's bounds, which would silence the rules around it. */
export interface List<Element extends z.ZodType> extends z.ZodArray<Element> {
  min: never;
  max: never;
  length: never;
  nonempty: never;
}

/** Data that nobody can change, however deep. */
export type Frozen<Value> = { readonly [Key in keyof Value]: Frozen<Value[Key]> };
