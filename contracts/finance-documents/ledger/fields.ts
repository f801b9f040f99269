import { FP_LK_NETWORKS } from '../../platform/settings/finance-planning/wallet-rule.ts';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';

/** A calendar date as it was stored. Its form is not checked. */
export const storedDay = text();

/** What a row, or the thing it points to, is called in the outside system that it was taken over from. */
export const sourceSystemId = text().nullable();

/** True for a row that the history import brought in. */
export const historicalImport = flag.default(false);

export const walletNetwork = oneOf(FP_LK_NETWORKS);

/** Where an order or bill is paid to, if its payment type needs a wallet. */
export const walletFields = {
  wallet_network: walletNetwork.nullable().default(null),
  wallet_address: text().nullable().default(null),
};

/** Why money is asked for. The setting "fp_request_justification" says which of the three texts a tenant wants. */
export const justificationFields = {
  csw_situation: text().nullable(),
  csw_data: text().nullable(),
  csw_solution: text().nullable(),
};
