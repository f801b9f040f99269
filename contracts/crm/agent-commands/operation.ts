import * as z from 'zod';

/**
 * One member of a command union. It has no request id: the envelope that carries a command holds that.
 * Its purpose is all that a model reads beside the JSON Schema, so it also tells the rules that tie fields together.
 */
export const operation = <const Name extends string, Data extends z.ZodType>(name: Name, purpose: string, data: Data) =>
  z.strictObject({ operation: z.literal(name), data }).describe(purpose);
