/*
 * Pins down which audit queries, entries and snapshots the schemas accept. Most cases lay a few
 * changed fields over a valid base value and name the issues expected, where an empty list means
 * that the value passes. The last test runs through every audited table.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCrmAuditEntry } from './entry.ts';
import { zCrmAuditQuery, zCrmAuditRpcQuery } from './query.ts';
import { crmAuditSnapshots } from './snapshots.ts';

const query = { scope: 'all', targetId: null, actorId: null, action: null, page: 1 };

// The base asks for a single day, so equal days are a valid range. The last case shows that both
// rules report at once.
testChanges('a query by days', zCrmAuditQuery, { ...query, fromDate: '2026-03-02', toDate: '2026-03-02' }, [
  [{ scope: 'deal' }, ['targetId: Invalid history target']],
  [{ scope: 'deal', targetId: id }, []],
  [{ targetId: id, toDate: '2026-03-01' }, ['targetId: Invalid history target', 'toDate: Invalid date range']],
]);

// Here equal instants are refused, since the end is exclusive. The last case has 11:00 at +0200,
// which is 09:00 UTC: instants are compared, not their text.
testChanges('a query by instants', zCrmAuditRpcQuery, { ...query, from: at, to: null }, [
  [{ targetId: id }, ['targetId: Invalid history target']],
  [{ to: at }, ['to: Invalid exclusive date range']],
  [{ to: '2026-03-03T10:00:00+99:99' }, ['to: Invalid exclusive date range']],
  [{ from: '2026-03-02T11:00:00+0200', to: at }, []],
]);

const entry = {
  id,
  source: 'crm_companies',
  rowId: id,
  rowKey: null,
  action: 'update',
  changedAt: at,
  actorId: null,
  actorName: null,
  oldData: {},
  newData: {},
};
/**
 * A link row may lack a `rowId`, but then its composite `rowKey` carries the identity.
 */
const link = { source: 'crm_activity_contacts', rowId: null };

testChanges('an entry', zCrmAuditEntry, entry, [
  [{ action: 'insert', oldData: null, newData: { name: '' } }, []],
  [{ action: 'delete', newData: null }, []],
  [{ action: 'insert' }, ['Invalid audit snapshots']],
  [{ action: 'delete' }, ['Invalid audit snapshots']],
  [{ newData: null }, ['Invalid audit snapshots']],
  [{ newData: { created_at: at } }, ['newData: unrecognized_keys']],
  [
    { newData: { communication_channels: [{ type: 'phone', value: '1', note: '' }] } },
    ['newData.communication_channels.0: unrecognized_keys'],
  ],
  [{ rowId: null }, ['rowId: invalid_type']],
  [{ ...link, rowKey: `${id}:${otherId}` }, []],
  [{ ...link, rowKey: `${id}:${otherId}:${id}` }, ['rowKey: Invalid composite audit key']],
  [{ ...link, source: 'crm_company_contacts', rowKey: `${id}:b` }, ['rowKey: Invalid composite audit key']],
]);

// One entry suits both kinds of row: a plain row accepts any text as `rowKey`, and a link row
// needs the two ids. A column with a default would appear in the result and fail the strict
// comparison.
test.each(Object.entries(crmAuditSnapshots))(
  'an empty snapshot of %s stays empty, in its entry too',
  (source, schema) => {
    expect(schema.parse({})).toStrictEqual({});
    expect(zCrmAuditEntry.parse({ ...entry, source, rowKey: `${id}:${otherId}` }).newData).toStrictEqual({});
  },
);
