import { offUnlessOn } from '../../validation/stored-values.ts';

/** The company setting that turns accounting for the Merovan line on. */
export const MEROVAN_ACCOUNTING_KEY = 'merovan_accounting_enabled';

/** On only for true and "true": "1", "TRUE" and " true" are off. */
export const parseMerovanAccountingEnabled = offUnlessOn;

/** The first accounting date of the Merovan line. */
export const MEROVAN_EPOCH = '2026-06-17';

/** The first accounting date of the KELD line. */
export const KELD_EPOCH = '2026-03-01';

/** The first accounting date of the FallowReed line. */
export const FALLOW_REED_EPOCH = '2026-10-13';
