// The build reads zod's types through this module, so that fields keep their comments in `dist/`. Zod passes them through
// mapped types, and there the compiler drops the comments. Records come out with the same types either way.
import type { core, ZodObject } from 'zod/v4';

type Fields = core.$ZodLooseShape;
type Params = string | core.$ZodObjectParams;

export * from 'zod/v4';
export declare function object<T extends Fields>(fields: T, params?: Params): ZodObject<T, core.$strip>;
export declare function strictObject<T extends Fields>(fields: T, params?: Params): ZodObject<T, core.$strict>;
export declare function looseObject<T extends Fields>(fields: T, params?: Params): ZodObject<T, core.$loose>;

declare module 'zod/v4' {
  interface ZodObject<Shape extends core.$ZodShape = Fields, Config extends core.$ZodObjectConfig = core.$strip> {
    extend<T extends Fields>(
      fields: T,
    ): ZodObject<keyof Shape & keyof T extends never ? Shape & T : Omit<Shape, keyof T> & T, Config>;
  }
}
