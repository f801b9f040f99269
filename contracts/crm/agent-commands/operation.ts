import * as z from 'zod';

/** One member of a command union. It has no request id: the envelope that carries a command holds that. */
export const operation = <const Name extends string, Data extends z.ZodType>(name: Name, data: Data) =>
  z.strictObject({ operation: z.literal(name), data });
