/*
 * Checks the rules that tie several fields of a ledger row together, and the defaults of its later
 * switches. Each table starts from a row that passes and pairs changed fields with the issues they
 * must raise, an empty list meaning that the row still passes. The base rows share `row` and
 * `nulls`, so a change to either reaches all the tables.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zFpFund } from './catalogue.ts';
import { zFpLedger, zFpRegisterElement } from './journal.ts';
import { zFpAssetOperation, zFpIncomeFundRule } from './movements.ts';

/**
 * Nullable fields must still be present, so a base row has to spell out its nulls.
 */
const nulls = (...names: string[]) => Object.fromEntries(names.map((name) => [name, null]));
const row = { id, external_id: null, created_at: at };
const name = { en: 'Reserve' };

/**
 * `auto_fx_on_close` must stay absent here, as the last test parses this row to see the default.
 */
const fund = {
  ...row,
  ...nulls('number', 'parent_id', 'stage', 'description', 'color', 'archived_at'),
  name,
  is_folder: false,
  kind: 'savings',
  can_move: true,
  fd_only: false,
};

testChanges('a fund', zFpFund, fund, [
  [{ kind: null }, ['kind: fp_funds.kind is required for non-folder funds']],
  [{ kind: null, is_folder: true }, []],
  [{ is_folder: true }, []],
]);

const oneLink = 'fp_ledgers: ровно одна ссылка (asset/income/fund/expense)';

// The base is bound to a fund alone, so adding a category makes two links, and moving the link to
// an asset passes.
testChanges(
  'a ledger',
  zFpLedger,
  { ...row, ...nulls('number', 'asset_id', 'income_cat_id', 'expense_cat_id', 'archived_at'), name, fund_id: id },
  [
    [{ fund_id: null }, [oneLink]],
    [{ expense_cat_id: id }, [oneLink]],
    [{ asset_id: id, income_cat_id: id }, [oneLink]],
    [{ fund_id: null, asset_id: id }, []],
    [{ fund_id: null, income_cat_id: id }, []],
  ],
);

testChanges(
  'a posting',
  zFpRegisterElement,
  {
    ...row,
    ...nulls('code', 'conversion_loss'),
    register_id: id,
    debit_ledger_id: id,
    credit_ledger_id: otherId,
    amount: -12.5,
    currency_id: id,
  },
  [
    [{ debit_ledger_id: null }, []],
    [{ credit_ledger_id: null }, []],
    [nulls('debit_ledger_id', 'credit_ledger_id'), ['fp_register_elements: хотя бы одна сторона (дебет/кредит)']],
  ],
);

const inflow = {
  ...row,
  ...nulls('period_id', 'from_asset_id', 'to_amount', 'to_currency_id', 'conversion_loss', 'description'),
  ...nulls('payment_type_id', 'register_id', 'created_by'),
  type: 'inflow',
  occurred_on: '2026-03-02',
  to_asset_id: id,
  amount: 0,
  currency_id: id,
};
const oneSide = 'fp_asset_operations: хотя бы одна сторона (from/to)';

// A negative amount doesn't hide the missing side: both issues are reported. Null is refused for
// `historical_import` because a default replaces only undefined.
testChanges('an asset operation', zFpAssetOperation, inflow, [
  [{ to_asset_id: null, from_asset_id: id }, []],
  [{ to_asset_id: null }, [oneSide]],
  [{ to_asset_id: null, amount: -1 }, ['amount: too_small', oneSide]],
  [{ historical_import: null }, ['historical_import: invalid_type']],
]);

const oneWay = 'fp_income_fund_rules: ровно одно — процент или фиксированная сумма';
const needsCurrency = 'fp_income_fund_rules: для фиксированной суммы нужна валюта';

// Zero counts as given, for the percentage and the fixed sum alike; only null means absent.
testChanges(
  'a rule that gives a fund 0 % of an income',
  zFpIncomeFundRule,
  { ...row, ...nulls('fixed_amount', 'currency_id', 'created_by'), income_cat_id: id, fund_id: id, percent: 0 },
  [
    [{ percent: null }, [oneWay]],
    [{ percent: null, fixed_amount: 0 }, [needsCurrency]],
    [{ percent: null, fixed_amount: 500, currency_id: id }, []],
    [{ percent: 10, fixed_amount: 500 }, [oneWay, needsCurrency]],
  ],
);

test('rows stored before a switch existed get its default', () => {
  expect(zFpFund.parse(fund).auto_fx_on_close).toBe(true);
  expect(zFpAssetOperation.parse(inflow).historical_import).toBe(false);
});
