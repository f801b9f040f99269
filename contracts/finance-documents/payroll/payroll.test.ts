/*
 * Pins the arithmetic of a payroll line, from coefficients and adjustments to the payout, and the
 * search for the scheme that pays a position. The real helpers run with nothing mocked, so a
 * change in shared rounding or lookup can fail several tables at once. Results are compared
 * exactly, without tolerance, which works because the code rounds them to four decimals.
 */
import { describe, expect, test } from 'vitest';
import { round4 } from './numbers.ts';
import { computeLinePayout, sumApprovedAdjustments } from './payout.ts';
import {
  computeQualificationCoef,
  lineQualificationCoef,
  schemeCountsQualification,
  withRequirement,
} from './qualification.ts';
import { resolveSchemeForPosition } from './scheme-lookup.ts';

// Halves go up for negatives too: -1.00005 scales to about -10000.5 and gives -1, not -1.0001.
test.each([
  [0.00015, 0.0002],
  [0.00145, 0.0015],
  [-1.00005, -1],
  [2.00085, 2.0008],
])('%d is rounded to %d, as on stored lines', (value, rounded) => expect(round4(value)).toBe(rounded));

// A coefficient of 0 is kept, while a negative, null or infinite one becomes 1, so the fourth line
// pays just its addon of 50. Signed sums pass through unclamped: 100 - 10 + 30 is 120.
test.each([
  [{ base: 1000, coefCompletion: 0.8, coefQualification: 1.25, addons: 50, deductions: 20 }, 1, 1030],
  [{ base: 3000, coefCompletion: 1 / 3 }, 0.3333, 999.9],
  [{ base: 1000, coefCompletion: -0.5, coefQualification: null }, 1, 1000],
  [{ base: 1000, coefCompletion: 0, coefQualification: Number.POSITIVE_INFINITY, addons: 50 }, 0, 50],
  [{ base: 100, deductions: 150 }, 1, 0],
  [{ base: 100, addons: -10, deductions: -30 }, 1, 120],
  [{ base: Number.NaN, addons: 50, deductions: Number.NaN }, 1, 50],
])('the line %o has the coefficient %d and pays %d', (line, coefTotal, payout) =>
  expect(computeLinePayout(line)).toEqual({ coefTotal, payout }),
);

// In doubles 0.1 + 0.2 is 0.30000000000000004, so the exact 0.3 depends on rounding the sums. The
// addon of -50 must not reduce them.
test('only approved adjustments are summed, and their sign lies in their kind', () =>
  expect(
    sumApprovedAdjustments([
      { status: 'approved', kind: 'addon', amount: 0.1 },
      { status: 'approved', kind: 'addon', amount: 0.2 },
      { status: 'approved', kind: 'addon', amount: -50 },
      { status: 'approved', kind: 'deduction', amount: 20 },
      { status: 'approved', kind: 'deduction', amount: Number.NaN },
      { status: 'proposed', kind: 'addon', amount: 1000 },
      { status: 'rejected', kind: 'deduction', amount: 1000 },
    ]),
  ).toEqual({ addons: 0.3, deductions: 20 }));

describe('qualifications', () => {
  const person = {
    requiredQualificationIds: ['permanent'],
    grants: {
      permanent: { status: 'permanent', payCoefficient: 1.2 },
      provisional: { status: 'provisional', payCoefficient: 1 },
      unrated: { status: 'provisional' },
      negative: { status: 'permanent', payCoefficient: -2 },
    },
    provisionalPayPct: 0.5,
    expiryPayCoefficient: 0.2,
  };

  // With "lacking" the mean is (1.2 + 0.2) / 2 = 0.7. A repeated id weighs twice: (1.2 + 1.2 +
  // 0.5) / 3 = 0.9667. "constructor" must count as not granted, although plain objects inherit a
  // property of that name.
  test.each([
    [[], null],
    [['permanent', 'lacking'], 0.7],
    [['permanent', 'provisional'], 0.85],
    [['permanent', 'permanent', 'provisional'], 0.9667],
    [['unrated'], 0.5],
    [['negative'], 0],
    [['constructor'], 0.2],
  ])('requiring %o gives the coefficient %o', (requiredQualificationIds, coefficient) => {
    const input = { ...person, requiredQualificationIds };
    expect(computeQualificationCoef(input)).toBe(coefficient);
    expect(computeQualificationCoef({ ...input, grants: new Map(Object.entries(input.grants)) })).toBe(coefficient);
  });

  // Both negative settings are held at 0, which leaves 1.2 / 3 = 0.4.
  test('negative settings take nothing off what another grant earns', () =>
    expect(
      computeQualificationCoef({
        ...person,
        requiredQualificationIds: ['permanent', 'provisional', 'lacking'],
        provisionalPayPct: -1,
        expiryPayCoefficient: -1,
      }),
    ).toBe(0.4));

  // The null entry must be skipped without throwing, and a bare string is no list even if it
  // spells the right kind.
  test.each([
    [{ coefficients: [null, { kind: 'qualification' }] }, 1.2],
    [{ coefficients: [{ kind: 'tenure' }] }, null],
    [{ coefficients: 'qualification' }, null],
    [undefined, null],
  ])('under the scheme %j a line has the coefficient %o', (blocks, coefficient) =>
    expect(lineQualificationCoef({ ...person, schemeCountsQualification: schemeCountsQualification(blocks) })).toBe(
      coefficient,
    ),
  );

  test('a requirement is switched in a new list, where it stands last or not at all', () => {
    // Frozen, so that changing the list in place would throw. The repeated "a" shows that
    // switching removes every copy before adding one.
    const required = Object.freeze(['a', 'b', 'a']);
    expect(withRequirement(required, 'a', true)).toEqual(['b', 'a']);
    expect(withRequirement(required, 'a', false)).toEqual(['b']);
  });
});

// "night shift" climbs past "plant", whose null entry counts as none, to "company". "hen" and
// "egg" are each other's parent, so the search must stop by itself.
test.each([
  ['chief', 'sales', 'of the chief'],
  ['clerk', 'sales', 'of sales'],
  ['clerk', 'night shift', 'of the company'],
  [null, 'sales', 'of sales'],
  ['clerk', null, null],
  ['clerk', 'hen', null],
  ['constructor', 'toString', null],
])('the position %s in the unit %s is paid by the scheme %s', (positionId, unitId, scheme) =>
  expect(
    resolveSchemeForPosition({
      positionId,
      unitId,
      assignByPosition: { chief: 'of the chief' },
      assignByUnit: { company: 'of the company', sales: 'of sales', plant: null },
      unitParents: {
        company: null,
        sales: 'company',
        plant: 'company',
        'night shift': 'plant',
        hen: 'egg',
        egg: 'hen',
      },
    }),
  ).toBe(scheme),
);
