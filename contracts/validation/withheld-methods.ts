// Takes from our own records what the vocabulary says better. The build leaves this file out: whoever installs the
// package may refine a field in zod's own words.
import type * as z from 'zod';

declare module './types.ts' {
  /** Without the methods that count in code points or run a pattern on a text of any size. */
  interface Text {
    min: never;
    max: never;
    length: never;
    nonempty: never;
    trim: never;
    regex: never;
    email: never;
    url: never;
  }

  /** Without zod's bounds, which would silence the rules around the list. */
  interface List<Element extends z.ZodType> {
    min: never;
    max: never;
    length: never;
    nonempty: never;
  }
}
