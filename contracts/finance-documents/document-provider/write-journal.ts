// A write at the provider can end without a clear answer, so each one has a row that keeps what is known of it.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { instantOf } from '../../validation/calendar.ts';
import { allOrNone, digest, findings, flag, oneOf, safeInteger } from '../../validation/vocabulary.ts';
import {
  canonicalWorkspaceId,
  DOCUMENT_PROVIDER_KEY,
  microsecondInstant,
  providerNumber,
  zDocumentProviderCommandId,
  zDocumentProviderOperationDispatchProof,
} from './fields.ts';

/**
 * `journalRules` ties each state to its evidence. A pending or failed row has no dispatch, a
 * running one or one in needs_reconcile must have one, and a succeeded one needs dispatch,
 * observation and result. A write that has been dispatched can therefore not be marked failed:
 * while its outcome is open, it belongs in needs_reconcile.
 */
export const documentProviderOperationStates = [
  'pending',
  'running',
  'needs_reconcile',
  'succeeded',
  'failed',
] as const;
export const zDocumentProviderOperationState = oneOf(documentProviderOperationStates);
export type DocumentProviderOperationState = z.infer<typeof zDocumentProviderOperationState>;

/** Why the outcome of a dispatched write is not known. */
export const documentProviderOperationUncertaintyReasons = [
  'transport_unknown',
  'response_invalid',
  'local_finalize_failed',
  'lease_expired',
  'request_cancelled',
] as const;
export const zDocumentProviderOperationUncertaintyReason = oneOf(documentProviderOperationUncertaintyReasons);
export type DocumentProviderOperationUncertaintyReason = z.infer<typeof zDocumentProviderOperationUncertaintyReason>;

/**
 * A failed row must have one of these reasons, and a row in needs_reconcile must have a different
 * one.
 */
const reasonsBeforeDispatch = ['cancelled_before_dispatch', 'rejected_before_dispatch'] as const;

/**
 * The two reasons added in the middle depend on evidence: both need an observation, and
 * 'observation_conflict' must also agree with the flag `observation_conflicted`.
 */
export const documentProviderOperationReasons = [
  ...documentProviderOperationUncertaintyReasons,
  'finalization_pending',
  'observation_conflict',
  ...reasonsBeforeDispatch,
] as const;
export const zDocumentProviderOperationReason = oneOf(documentProviderOperationReasons);
export type DocumentProviderOperationReason = z.infer<typeof zDocumentProviderOperationReason>;

/** The answer to a write command. */
export const zDocumentProviderOperationReceipt = z.strictObject({
  operationId: zId,
  state: zDocumentProviderOperationState,
  revision: safeInteger(1),
});
export type DocumentProviderOperationReceipt = z.infer<typeof zDocumentProviderOperationReceipt>;

/** What was found at the provider after a write. */
export const zDocumentProviderOperationObservation = z.strictObject({
  workspaceId: canonicalWorkspaceId,
  objectType: z.literal('file'),
  fileId: providerNumber,
  metadataDigest: digest,
});
export type DocumentProviderOperationObservation = z.infer<typeof zDocumentProviderOperationObservation>;

/**
 * The proof itself travels here, while the journal row has only `dispatch_proof_hash`. A row may
 * have revision 1, but a dispatch starts at 2, so one that names a row's first revision fails.
 */
export const zDocumentProviderOperationDispatch = z.strictObject({
  operationId: zId,
  revision: safeInteger(2),
  proof: zDocumentProviderOperationDispatchProof,
  /** The folder to write into. */
  folderId: providerNumber,
  leaseUntil: microsecondInstant,
});
export type DocumentProviderOperationDispatch = z.infer<typeof zDocumentProviderOperationDispatch>;

/**
 * Derived from the dispatch, so a change to the fields there reaches this schema too. It stays
 * strict: a `folderId` that is left in fails the parse.
 */
export const zDocumentProviderFinalizationReservation = zDocumentProviderOperationDispatch.omit({ folderId: true });
export type DocumentProviderFinalizationReservation = z.infer<typeof zDocumentProviderFinalizationReservation>;

/**
 * Keeps the `folderId` of the dispatch and adds the file.
 */
export const zDocumentProviderFinalizationClaim = zDocumentProviderOperationDispatch.extend({
  /** The file that is to become a local document. */
  fileId: providerNumber,
});
export type DocumentProviderFinalizationClaim = z.infer<typeof zDocumentProviderFinalizationClaim>;

/**
 * Only true passes, so a refusal cannot be expressed in this form.
 */
export const zDocumentProviderOperationAcknowledgment = z.strictObject({ acknowledged: z.literal(true) });
export type DocumentProviderOperationAcknowledgment = z.infer<typeof zDocumentProviderOperationAcknowledgment>;

/**
 * Checks each column by itself; what must hold between columns stands in `journalRules`, which
 * take their row type from here. The instants have at most six fractional digits, so the lease can
 * be computed to the microsecond without dropping any.
 */
const journalRow = z.strictObject({
  id: zId,
  tenant_id: zId,
  provider_key: z.literal(DOCUMENT_PROVIDER_KEY),
  workspace_id: canonicalWorkspaceId,
  /** Who asked. It never changes. */
  requester_id: zId,
  /** The live reference to the requester. */
  requester_live_id: zId.nullable(),
  origin_session_id: zId,
  /** Set when the request came through the connect API. */
  origin_connect_grant_id: zId.nullish(),
  client_command_id: zDocumentProviderCommandId,
  /** Which definition `input_digest` follows. */
  digest_version: z.literal(1),
  /** Of the write intent. */
  input_digest: digest,
  kind: oneOf(['create', 'upload']),
  position_id: zId,
  expected_position_updated_at: microsecondInstant,
  connection_id: zId,
  connection_revision: safeInteger(0),
  config_revision: safeInteger(1),
  /** The local document that is reserved for the result. */
  reserved_document_id: zId,
  state: zDocumentProviderOperationState,
  revision: safeInteger(1),
  dispatch_id: zId.nullable(),
  /** When the dispatch was decided. */
  dispatch_intent_at: microsecondInstant.nullable(),
  dispatch_lease_until: microsecondInstant.nullable(),
  dispatch_proof_hash: digest.nullable(),
  finalization_proof_hash: digest.nullable(),
  finalization_lease_until: microsecondInstant.nullable(),
  observation: zDocumentProviderOperationObservation.nullable(),
  observation_at: microsecondInstant.nullable(),
  /** Evidence that arrived later disagreed with the observation. */
  observation_conflicted: flag,
  reason: zDocumentProviderOperationReason.nullable(),
  result_document_id: zId.nullable(),
  /** The external reference that binds the result to the provider's file. */
  result_external_ref_id: zId.nullable(),
  created_at: microsecondInstant,
  updated_at: microsecondInstant,
});
type JournalRow = z.infer<typeof journalRow>;

/**
 * Two minutes, and a lease of exactly this length still passes.
 */
const MAX_LEASE_MICROSECONDS = 120_000_000;

/**
 * Takes in the dot as well, so that removing the match leaves a whole second with its zone:
 * 10:00:00.5+01:00 becomes 10:00:00+01:00.
 */
const fraction = /\.(\d+)/;
/**
 * In milliseconds, which `isLeaseBounded` multiplies by 1000. The fraction is cut off first,
 * because `microsecondsOf` counts it separately and it must not count twice.
 */
const wholeSecondOf = (instant: string) => instantOf(instant.replace(fraction, ''));
/**
 * Pads on the right, since the first digit stands for tenths: .5 gives "500000" and so 500000, not
 * 5. Without a fraction the result is 0.
 */
const microsecondsOf = (instant: string) => Number((fraction.exec(instant)?.[1] ?? '').slice(0, 6).padEnd(6, '0'));

/**
 * Traced for 10:00:00.5+01:00 to 09:02:00.500000Z: the whole seconds differ by 120000 ms, which
 * makes 120000000 microseconds; the fractions add 500000 and take 500000 away. The lease is
 * exactly at the limit and passes.
 */
function isLeaseBounded({ dispatch_intent_at: start, dispatch_lease_until: end }: JournalRow): boolean {
  // Without both ends there is no lease to measure. If only one is missing, the rule on the
  // dispatch group reports it.
  if (start === null || end === null) return true;
  // Differences first: microseconds since 1970 may be more than a number holds exactly.
  const lease = (wholeSecondOf(end) - wholeSecondOf(start)) * 1000 + microsecondsOf(end) - microsecondsOf(start);
  // Comparisons with NaN are false, so a lease that cannot be computed fails as well.
  return lease > 0 && lease <= MAX_LEASE_MICROSECONDS;
}

const isIn = (row: JournalRow, ...states: DocumentProviderOperationState[]) => states.includes(row.state);
/**
 * One column may speak for all four, because another rule requires the dispatch columns to be set
 * or null together.
 */
const isDispatched = (row: JournalRow) => row.dispatch_id !== null;
const isObserved = (row: JournalRow) => row.observation !== null;
/**
 * Looks at the document alone; the pairing rule covers the external reference.
 */
const hasResult = (row: JournalRow) => row.result_document_id !== null;
/**
 * A null reason equals neither entry and gives false. `includes` on this constant list would
 * accept only its two literals as an argument type, hence the comparison with `some`.
 */
const endedBeforeDispatch = (row: JournalRow) => reasonsBeforeDispatch.some((reason) => reason === row.reason);

/**
 * Each rule returns true for rows that it does not concern, mostly by the form "not in this state,
 * or the condition holds". Several rely on others: `isDispatched` and `hasResult` read one column
 * of a group, which is enough only while the group and pairing rules stand. The tests expect these
 * messages word for word, and list them in this order where a row breaks two. A new state or
 * reason has to be checked against all the rules that name states or reasons.
 */
const journalRules: [message: string, holds: (row: JournalRow) => boolean][] = [
  [
    'Live requester must match immutable provenance',
    (row) => row.requester_live_id === null || row.requester_live_id === row.requester_id,
  ],
  [
    'Dispatch evidence is an atomic group',
    (row) => allOrNone(row.dispatch_id, row.dispatch_intent_at, row.dispatch_lease_until, row.dispatch_proof_hash),
  ],
  ['Dispatch lease must be positive and bounded', isLeaseBounded],
  [
    'Finalization proof and lease must be paired',
    (row) => allOrNone(row.finalization_proof_hash, row.finalization_lease_until),
  ],
  ['Finalization claim needs recorded evidence', (row) => row.finalization_proof_hash === null || isObserved(row)],
  ['Observation and time must be paired', (row) => allOrNone(row.observation, row.observation_at)],
  [
    'Observation must bind to the dispatched workspace',
    (row) => row.observation === null || (isDispatched(row) && row.observation.workspaceId === row.workspace_id),
  ],
  ['Conflict needs original evidence', (row) => !row.observation_conflicted || isObserved(row)],
  [
    'Native evidence needs reconciliation before local finalization',
    (row) => !isObserved(row) || isIn(row, 'needs_reconcile', 'succeeded'),
  ],
  [
    'Conflict flag and reason must match',
    (row) => row.observation_conflicted === (row.reason === 'observation_conflict'),
  ],
  [
    'Pending local finalization requires native evidence',
    (row) => row.reason !== 'finalization_pending' || isObserved(row),
  ],
  [
    'Pending or active dispatch has no uncertainty reason',
    (row) => !isIn(row, 'pending', 'running') || row.reason === null,
  ],
  [
    'Reconciliation must keep a dispatched uncertainty reason',
    (row) => !isIn(row, 'needs_reconcile') || (row.reason !== null && !endedBeforeDispatch(row)),
  ],
  [
    'Finalized local result may only retain a late evidence conflict',
    (row) => !isIn(row, 'succeeded') || row.reason === null || row.observation_conflicted,
  ],
  ['Only a known pre-dispatch failure can be marked failed', (row) => !isIn(row, 'failed') || endedBeforeDispatch(row)],
  ['Local result and reference must be paired', (row) => allOrNone(row.result_document_id, row.result_external_ref_id)],
  [
    'Local result must use the reserved document',
    (row) => !hasResult(row) || row.result_document_id === row.reserved_document_id,
  ],
  [
    'Success requires dispatched native evidence and a committed local result',
    (row) => !isIn(row, 'succeeded') || (isDispatched(row) && isObserved(row) && hasResult(row)),
  ],
  [
    'Undispatched state cannot contain a dispatch marker',
    (row) => !isIn(row, 'pending', 'failed') || !isDispatched(row),
  ],
  [
    'An uncertain or running write retains its dispatch marker',
    (row) => !isIn(row, 'running', 'needs_reconcile') || isDispatched(row),
  ],
  ['Only local finalization can publish a result', (row) => !hasResult(row) || isIn(row, 'succeeded')],
];

/** One write: its intent, its dispatch, the evidence found at the provider and the local result. */
export const zDocumentProviderOperationJournal = journalRow.check(
  findings(function* (row) {
    // Continues after a broken rule, so that one parse reports them all: a pending row that lacks
    // only its lease end yields both the group message and the one on undispatched states.
    for (const [message, holds] of journalRules) if (!holds(row)) yield message;
  }),
);
export type DocumentProviderOperationJournal = z.infer<typeof zDocumentProviderOperationJournal>;
