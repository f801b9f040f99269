import { frozen } from '../../../validation/constants.ts';
import {
  FP_CLOSE_REQUIRE_RECONCILED_KEY,
  FP_PAY_BEFORE_CLOSE_KEY,
  FP_PERIOD_DAYS_KEY,
  FP_RECON_TEMP_FUND_KEY,
} from './closing.ts';
import { FP_DEBT_DEPTH_THRESHOLDS_KEY } from './debt-depth.ts';
import { FP_REQUEST_JUSTIFICATION_KEY } from './justification.ts';
import { FP_MODULES_KEY } from './modules.ts';
import { FP_SETUP_KEY } from './set-up.ts';

/** The group of finance-planning settings. Not every "fp_" key belongs to it. */
export const FP_SETTINGS_KEYS = frozen([
  FP_MODULES_KEY,
  FP_DEBT_DEPTH_THRESHOLDS_KEY,
  FP_PERIOD_DAYS_KEY,
  FP_SETUP_KEY,
  FP_PAY_BEFORE_CLOSE_KEY,
  FP_CLOSE_REQUIRE_RECONCILED_KEY,
  FP_REQUEST_JUSTIFICATION_KEY,
  FP_RECON_TEMP_FUND_KEY,
]);
