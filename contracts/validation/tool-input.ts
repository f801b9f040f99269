import type * as z from 'zod';

/**
 * A union of records as the input of an agent tool. MCP takes only objects, which a bare union doesn't say that it is,
 * and its server lists a schema without a `shape` as one without arguments. The union itself never reads that shape.
 */
export function unionAsToolInput<Union extends z.ZodUnion>(union: Union, description: string): Union {
  const withShape = { ...union.def, shape: {} };
  return union.clone(withShape).meta({ type: 'object', description });
}
