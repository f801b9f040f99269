/*
 * Checks the market map's layout against small hand-made maps, its colour tones, and the brand
 * limit of the rating settings. The builders fill in defaults, so that a case names only what
 * matters to it. `layOut` runs the layout on one fixed pipeline, and `placed` flattens the
 * resulting rows and cells into a plain list of companies. Company ids equal their names, which
 * lets the expectations tell companies apart.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { buildCrmMarketMap, type CrmMarketMapOptions, crmMarketMapTone } from './layout.ts';
import type { CrmMarketMap } from './map.ts';
import { zCrmRatingSettings } from './ratings.ts';

type Company = CrmMarketMap['companies'][number];

const name = { en: 'Name' };
const stage = (id: string, closed = false) => ({ id, name, closed });
const role = (key: string, archived = false) => ({ key, name, archived });
/**
 * The default pipeline is the one that `layOut` selects, so a deal counts unless a case names
 * another.
 */
const deal = (stageId: string, source: string | null = null, pipelineId = 'sales') => ({ pipelineId, stageId, source });
const rating = (level: Company['rating']['level']) => ({ level, score: null, reasons: [] });

const company = (name: string, more: Partial<Company> = {}): Company => ({
  id: name,
  name,
  countryCode: 'RS',
  cardRoleKey: null,
  cardRoleStatus: null,
  roleKey: 'retailer',
  roleSource: 'proposed',
  rating: rating('medium'),
  deals: [],
  ...more,
});

/**
 * The closed stage "lost" stands second, so the open stages get the indexes new 0, talks 1 and
 * offer 2. Two roles are archived, to show when such a role still gets a column.
 */
const layOut = (companies: Company[], options: Partial<CrmMarketMapOptions> = {}) =>
  buildCrmMarketMap(
    {
      roles: [role('agent', true), role('retailer'), role('broker', true)],
      pipelines: [{ id: 'sales', name, stages: [stage('new'), stage('lost', true), stage('talks'), stage('offer')] }],
      markets: [],
      companies,
    },
    { pipelineId: 'sales', ...options },
  );

const placed = (...given: Parameters<typeof layOut>) =>
  layOut(...given).rows.flatMap(({ cells }) => Object.values(cells).flatMap(({ companies }) => companies));

// Each case gives the expected stage id, stage index and source. In the third, the furthest deal
// is in "offer" but has no source, so "web" comes from the first deal, even though that one is
// closed.
test.each([
  ['its furthest open deal', [deal('new', 'web'), deal('talks', 'fair'), deal('new')], ['talks', 1, 'fair']],
  ['the earlier of two deals in one stage', [deal('new', 'web'), deal('new', 'fair')], ['new', 0, 'web']],
  ["its first deal's source if the furthest has none", [deal('lost', 'web'), deal('offer')], ['offer', 2, 'web']],
  ['no stage for a closed deal', [deal('lost', 'web')], [null, null, 'web']],
  ['nothing of another pipeline', [deal('offer', 'web', 'projects')], [null, null, null]],
])('a company is placed with %s', (_, deals, [stageId, stageIndex, source]) =>
  expect(placed([company('A', { deals })])).toMatchObject([{ stageId, stageIndex, source }]),
);

test('a row counts its companies by role, furthest first and then by name', () => {
  // "ägir" before "Zeta" needs a comparison of texts, as by code units "ä" would come after "Z".
  // "Idle" has no stage, which sorts as -1 and so comes last.
  const view = layOut([
    company('Zeta', { deals: [deal('new')] }),
    company('Idle'),
    company('ägir', { deals: [deal('new')] }),
    company('Top', { deals: [deal('talks')] }),
    company('Old', { roleKey: 'agent', deals: [deal('talks')] }),
    company('Odd', { roleKey: '__proto__' }),
    company('None', { roleKey: null }),
  ]);
  expect(view.stages.map(({ id }) => id)).toEqual(['new', 'talks', 'offer']);
  // "agent" is archived but has a company, so its column stays; "broker" has none and is dropped.
  // "__proto__" isn't among the map's roles and gets no column.
  expect(view.columns).toEqual(['agent', 'retailer', '']);
  // The columns add up to 6, while the total is 7: "Odd" has a role without a column.
  expect(view.totals).toEqual({ agent: 1, retailer: 4, '': 1 });
  expect(view.total).toBe(7);

  const [row] = view.rows;
  // The count of 2 spans the roles: "Top" is a retailer and "Old" an agent.
  expect(row).toMatchObject({ total: 7, furthest: { stageId: 'talks', stageIndex: 1, count: 2 } });
  // `Object.keys` lists own keys only, so the role must be stored as a real entry; a plain
  // assignment to `__proto__` would set the prototype instead.
  expect(Object.keys(row?.cells ?? {})).toContain('__proto__');
  expect(row?.cells['']).toMatchObject({ count: 1, stageIndex: null });
  expect(row?.cells.retailer).toMatchObject({
    count: 4,
    stageIndex: 1,
    companies: [{ id: 'Top' }, { id: 'ägir' }, { id: 'Zeta' }, { id: 'Idle' }],
  });
});

test('the fullest country comes first, and the companies without one last', () => {
  const countries = [null, null, null, 'DE', 'RS', 'AT', 'RS'];
  const { rows } = layOut(countries.map((countryCode) => company('A', { countryCode })));
  // The group without a country is the largest, with three companies, and still comes last. AT and
  // DE have one each, so their codes decide.
  expect(rows.map(({ countryCode }) => countryCode)).toEqual(['RS', 'AT', 'DE', null]);
  expect(rows[0]?.furthest).toBeNull();
});

/**
 * Both cards say "agent" while the role in effect stays "retailer", so a result shows which of the
 * two was read.
 */
const mixed = [
  company('A', {
    cardRoleKey: 'agent',
    cardRoleStatus: 'confirmed',
    rating: rating('strong'),
    deals: [deal('offer', 'web'), deal('new', 'fair')],
  }),
  company('B', { cardRoleKey: 'agent', cardRoleStatus: 'declared', deals: [deal('new', 'Mail'), deal('new', '')] }),
];

// With "fair" chosen, A's deal in "offer" no longer counts and A falls back to "new". An empty
// source filters nothing. `confirmedOnly` keeps B but takes away its role, which is only declared.
test.each([
  [{ source: 'fair' }, [{ id: 'A', stageId: 'new', source: 'fair' }]],
  [{ source: '' }, [{ id: 'A', stageId: 'offer' }, { id: 'B' }]],
  [{ strongOnly: true }, [{ id: 'A' }]],
  [
    { confirmedOnly: true },
    [
      { roleKey: 'agent', roleSource: 'confirmed' },
      { roleKey: null, roleSource: null },
    ],
  ],
])('the filter %j chooses companies, but every source stays on offer', (options, companies) => {
  expect(placed(mixed, options)).toMatchObject(companies);
  // Code units put the capital of "Mail" first. B's empty source is not offered.
  expect(layOut(mixed, options).sources).toEqual(['Mail', 'fair', 'web']);
});

test('without a pipeline nobody has a stage or a source', () => {
  expect(placed(mixed, { pipelineId: 'gone' })).toMatchObject([{ stageId: null }, { source: null }]);
  // Without a pipeline no deal matches, so asking for a source removes both companies. The
  // "retailer" column remains because that role isn't archived.
  expect(layOut(mixed, { pipelineId: 'gone', source: 'web' })).toEqual({
    stages: [],
    columns: ['retailer', ''],
    rows: [],
    totals: { retailer: 0, '': 0 },
    total: 0,
    sources: [],
  });
});

// The extra brackets make `test.each` pass each list as one argument. With five stages, index 1
// gives 1 + round(0.5) = 2 and index 3 gives 1 + round(1.5) = 3.
test.each([[[3]], [[1, 3]], [[1, 2, 2, 3]], [[1, 2, 2, 3, 3]]])(
  'the stages of a pipeline have the tones %j',
  (tones) => {
    expect(tones.map((_, index) => crmMarketMapTone(index, tones.length))).toEqual(tones);
    expect(crmMarketMapTone(null, tones.length)).toBe(0);
  },
);

/**
 * One group may hold 500 brands, so only a third group can pass the limit of 1,000 without
 * breaking the limit per group. Being archived doesn't exempt a group.
 */
const group = (brands: number) => ({ id: null, name, weight: 1, archived: true, brands: Array(brands).fill('Yumi') });

testChanges('a rating setting', zCrmRatingSettings, { groups: [group(500), group(500)], roles: [] }, [
  [{ groups: [group(500), group(500), group(1)] }, ['groups: too_many_brands']],
]);
