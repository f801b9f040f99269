import * as z from 'zod';
import { frozen } from '../../../validation/constants.ts';
import { fields, flag } from '../../../validation/vocabulary.ts';

export const fpSpecializedModules = frozen(['history_import', 'history_archive']);

/** The parts of finance planning that a tenant switches on one by one. */
export const fpModuleKeys = frozen([
  'invoices',
  'budget',
  'breakeven',
  'nomenclature',
  'advances',
  'mail_intake',
  ...fpSpecializedModules,
]);
export type FpModuleKey = (typeof fpModuleKeys)[number];

export const FP_MODULES_KEY = 'fp_modules';

export const zFpModules = z.object(fields(fpModuleKeys, flag.optional()));
export type FpModules = z.infer<typeof zFpModules>;

export const DEFAULT_FP_MODULES = frozen<Record<FpModuleKey, boolean>>({
  invoices: false,
  budget: false,
  breakeven: false,
  nomenclature: false,
  advances: false,
  mail_intake: false,
  history_import: false,
  history_archive: false,
});

export interface FpModuleSwitches {
  modules: Record<FpModuleKey, boolean>;
  /** The modules that the tenant has decided on, either way. */
  stored: FpModuleKey[];
}

/** One switch that is no boolean discards them all. */
export function parseFpModules(value: unknown): FpModuleSwitches {
  const switches = zFpModules.safeParse(value).data ?? {};
  const stored = fpModuleKeys.filter((key) => switches[key] !== undefined);
  const modules = { ...DEFAULT_FP_MODULES };
  for (const key of stored) modules[key] = switches[key] === true;
  return { modules, stored };
}
