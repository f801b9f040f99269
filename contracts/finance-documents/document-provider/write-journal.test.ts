/*
 * Builds one valid row for each of four situations of a write, then changes a few columns and
 * lists the message of each rule that the changed row breaks. The small groups of columns below
 * are spread over a row together, because the schema ties their columns to one another.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, hash, id, otherId, thirdId } from '../../testing/samples.ts';
import { zDocumentProviderOperationJournal } from './write-journal.ts';

/**
 * Clears all four dispatch columns, since a row with only some of them set breaks the group rule.
 */
const noDispatch = {
  dispatch_id: null,
  dispatch_intent_at: null,
  dispatch_lease_until: null,
  dispatch_proof_hash: null,
};
const noObservation = { observation: null, observation_at: null };
const noResult = { result_document_id: null, result_external_ref_id: null };

/**
 * Its workspace is that of `running`, so a change of the row's `workspace_id` alone breaks the
 * binding between them.
 */
const observed = {
  observation: { workspaceId: id, objectType: 'file', fileId: '7', metadataDigest: hash },
  observation_at: at,
};
const claimed = { finalization_proof_hash: hash, finalization_lease_until: at };
/**
 * Flag and reason go together: either one without the other breaks a rule.
 */
const conflicted = { observation_conflicted: true, reason: 'observation_conflict' };
/**
 * `otherId` is also the reserved document of `running`, as a result must be.
 */
const published = { result_document_id: otherId, result_external_ref_id: thirdId };

/**
 * A dispatched write with no evidence yet. Its lease lasts the full two minutes that the schema
 * allows, so the cases below need only one microsecond more to exceed it.
 */
const running = {
  ...entity,
  tenant_id: id,
  provider_key: 'onlyoffice',
  workspace_id: id,
  requester_id: id,
  requester_live_id: id,
  origin_session_id: id,
  client_command_id: 'command-1',
  digest_version: 1,
  input_digest: hash,
  kind: 'create',
  position_id: id,
  expected_position_updated_at: at,
  connection_id: id,
  connection_revision: 0,
  config_revision: 1,
  reserved_document_id: otherId,
  state: 'running',
  revision: 2,
  dispatch_id: id,
  dispatch_intent_at: at,
  dispatch_lease_until: '2026-03-02T10:02:00Z',
  dispatch_proof_hash: hash,
  finalization_proof_hash: null,
  finalization_lease_until: null,
  ...noObservation,
  observation_conflicted: false,
  reason: null,
  ...noResult,
};

/**
 * The keys are the column names, so the result can serve directly as a change to the row.
 */
const lease = (dispatch_intent_at: string, dispatch_lease_until: string) => ({
  dispatch_intent_at,
  dispatch_lease_until,
});
const badLease = ['Dispatch lease must be positive and bounded'];

// The lease cases probe both bounds: one microsecond passes, zero fails, and so does one
// microsecond above two minutes. 10:00:00.5+01:00 is 09:00:00.5Z, exactly two minutes before its
// end. In the year 9999 the microseconds since 1970 exceed what a number holds exactly, so that
// case passes only if differences are taken first. The end with the zone +99:99 is expected to
// fail by the lease rule, not by the form of its field.
testChanges('a running write', zDocumentProviderOperationJournal, running, [
  [{ requester_live_id: null }, []],
  [{ requester_live_id: otherId }, ['Live requester must match immutable provenance']],
  [{ dispatch_proof_hash: null }, ['Dispatch evidence is an atomic group']],
  [lease(at, '2026-03-02T10:00:00.000001Z'), []],
  [lease('2026-03-02T10:00:00.5+01:00', '2026-03-02T09:02:00.500000Z'), []],
  [lease('9999-03-02T10:00:00.000001Z', '9999-03-02T10:00:00.000002Z'), []],
  [lease(at, at), badLease],
  [lease(at, '2026-03-02T10:02:00.000001Z'), badLease],
  [lease(at, '2026-03-02T10:01:00+99:99'), badLease],
  [claimed, ['Finalization claim needs recorded evidence']],
  [observed, ['Native evidence needs reconciliation before local finalization']],
  [{ reason: 'lease_expired' }, ['Pending or active dispatch has no uncertainty reason']],
  [noDispatch, ['An uncertain or running write retains its dispatch marker']],
  [published, ['Only local finalization can publish a result']],
  [{ state: 'pending', ...noDispatch }, []],
  [
    { state: 'pending', dispatch_lease_until: null },
    ['Dispatch evidence is an atomic group', 'Undispatched state cannot contain a dispatch marker'],
  ],
]);

// An open outcome keeps its dispatch and a reason. Taking the dispatch away from an observed row
// breaks two rules at once, since the observation then has no dispatch to belong to.
testChanges(
  'a write with an open outcome',
  zDocumentProviderOperationJournal,
  { ...running, state: 'needs_reconcile', reason: 'transport_unknown' },
  [
    [{ ...observed, ...claimed, reason: 'finalization_pending' }, []],
    [{ ...observed, finalization_proof_hash: hash }, ['Finalization proof and lease must be paired']],
    [{ observation_at: at }, ['Observation and time must be paired']],
    [{ ...observed, workspace_id: otherId }, ['Observation must bind to the dispatched workspace']],
    [
      { ...observed, ...noDispatch },
      [
        'Observation must bind to the dispatched workspace',
        'An uncertain or running write retains its dispatch marker',
      ],
    ],
    [conflicted, ['Conflict needs original evidence']],
    [{ ...observed, observation_conflicted: true }, ['Conflict flag and reason must match']],
    [{ ...observed, reason: 'observation_conflict' }, ['Conflict flag and reason must match']],
    [{ reason: 'finalization_pending' }, ['Pending local finalization requires native evidence']],
    [{ reason: null }, ['Reconciliation must keep a dispatched uncertainty reason']],
    [{ reason: 'rejected_before_dispatch' }, ['Reconciliation must keep a dispatched uncertainty reason']],
  ],
);

// A conflict may still be recorded after success, but no other reason may. `noResult` clears both
// result columns, because clearing only the reference would break the pairing rule instead.
testChanges(
  'a write that succeeded',
  zDocumentProviderOperationJournal,
  { ...running, state: 'succeeded', ...observed, ...published },
  [
    [conflicted, []],
    [{ reason: 'lease_expired' }, ['Finalized local result may only retain a late evidence conflict']],
    [{ result_external_ref_id: null }, ['Local result and reference must be paired']],
    [{ result_document_id: thirdId }, ['Local result must use the reserved document']],
    [noObservation, ['Success requires dispatched native evidence and a committed local result']],
    [noResult, ['Success requires dispatched native evidence and a committed local result']],
  ],
);

// Spreading `running` again brings back the dispatch and the null reason, which a failed row may
// not have; hence two messages.
testChanges(
  'a write that failed',
  zDocumentProviderOperationJournal,
  { ...running, state: 'failed', ...noDispatch, reason: 'cancelled_before_dispatch' },
  [
    [{ reason: 'transport_unknown' }, ['Only a known pre-dispatch failure can be marked failed']],
    [
      { ...running, state: 'failed' },
      ['Only a known pre-dispatch failure can be marked failed', 'Undispatched state cannot contain a dispatch marker'],
    ],
  ],
);
