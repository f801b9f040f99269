import type * as z from 'zod';

/** A body of optional fields that must carry one at least. Null is a change; a key whose value is undefined is none. */
export const patch = <Body extends z.ZodObject>(body: Body, message = 'nothing to change') =>
  body
    .refine((changes) => Object.values(changes).some((value) => value !== undefined), message)
    .meta({ minProperties: 1 });
