/*
 * Checks the rules for merging companies: an identity must be one main company with direct
 * members, and a merge must name two different companies.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, id, otherId, thirdId } from '../../testing/samples.ts';
import { zCrmCompanyIdentity, zCrmCompanyMergeInput, zCrmCompanyMergePair } from './merging.ts';

const main = {
  ...entity,
  kind: 'org',
  contour: 'clients',
  name: 'Delta',
  reg_no: null,
  tax_no: null,
  parent_company_id: null,
  communication_channels: [],
  notes: null,
  is_client: true,
  is_supplier: false,
  responsible_position_id: null,
  created_by: null,
  archived_at: null,
};
/**
 * Points straight at `main`, as a flat identity demands.
 */
const merged = { ...main, id: otherId, merged_into_id: id };
const notFlat = ['A flat company identity is required'];

// The rows break one rule each: an absent main, a main merged elsewhere, a repeated member,
// another contour, and a chain from third to second to main. An empty list reports twice, because
// the flatness rule still runs and finds no main.
testChanges('an identity', zCrmCompanyIdentity, { company_id: id, members: [merged, main] }, [
  [{ company_id: thirdId }, notFlat],
  [{ members: [{ ...main, merged_into_id: thirdId }] }, notFlat],
  [{ members: [main, merged, merged] }, notFlat],
  [{ members: [main, { ...merged, contour: 'projects' }] }, notFlat],
  [{ members: [main, merged, { ...main, id: thirdId, merged_into_id: otherId }] }, notFlat],
  [{ members: [] }, ['members: too_small', ...notFlat]],
]);

const pair = { mainId: id, sourceId: otherId };
/**
 * Upper case doesn't make it another company.
 */
const intoItself = [[{ sourceId: id.toUpperCase() }, ['Distinct companies required']]] as const;

testChanges('a pair to merge', zCrmCompanyMergePair, pair, intoItself);
testChanges(
  'a merge',
  zCrmCompanyMergeInput,
  { ...pair, mainVersion: at, sourceVersion: at, requestId: id },
  intoItself,
);
