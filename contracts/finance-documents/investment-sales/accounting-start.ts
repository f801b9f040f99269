/** The company setting that turns accounting for the Merovan line on. */
export const MEROVAN_ACCOUNTING_KEY = 'merovan_accounting_enabled';

/** Stricter than the other switches among company settings: "1", "TRUE" and " true" are off. */
export const parseMerovanAccountingEnabled = (value: unknown) => value === true || value === 'true';

/** The first accounting date of the Merovan line. */
export const MEROVAN_EPOCH = '2026-06-17';

/** The first accounting date of the KELD line. */
export const KELD_EPOCH = '2026-03-01';

/** The first accounting date of the FallowReed line. */
export const FALLOW_REED_EPOCH = '2026-10-13';
