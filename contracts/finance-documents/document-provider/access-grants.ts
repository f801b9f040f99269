// Sharing a provider's file: a user asks, the owner approves, the change is dispatched under a lease, and the access
// that the provider then reports is verified or taken back. A "subject" is an account at the provider.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { countCodePoints } from '../../validation/plain-text.ts';
import { digest, flag, integer, list, matching, oneOf, safeInteger, trimmedText } from '../../validation/vocabulary.ts';
import {
  MAX_NATIVE_ID,
  zDocumentProviderCommandId,
  zDocumentProviderNativeIntegerId,
  zDocumentProviderOperationDispatchProof,
} from './fields.ts';

export const documentProviderAccessRoles = ['none', 'viewer', 'commenter', 'editor'] as const;
export const zDocumentProviderAccessRole = oneOf(documentProviderAccessRoles);
export type DocumentProviderAccessRole = z.infer<typeof zDocumentProviderAccessRole>;

export const documentProviderAccessStates = [
  'requested',
  'approved',
  'dispatching',
  'needs_reconcile',
  'completed',
  'rejected',
  'superseded',
] as const;
export const zDocumentProviderAccessState = oneOf(documentProviderAccessStates);
export type DocumentProviderAccessState = z.infer<typeof zDocumentProviderAccessState>;

export const zDocumentProviderAccessObservationOutcome = oneOf([
  'verified_grant',
  'compensation_queued',
  'needs_reconcile',
]);
export type DocumentProviderAccessObservationOutcome = z.infer<typeof zDocumentProviderAccessObservationOutcome>;

const revision = safeInteger(1);
const epoch = safeInteger(0);
/** The provider's numeric right of a user on a file. */
const accessLevel = integer(0, 11);
const fileIdText = matching(/^[1-9][0-9]{0,9}$/).refine((fileId) => Number(fileId) <= MAX_NATIVE_ID);
const displayName = trimmedText(1).refine((name) => countCodePoints(name) <= 200);

const dispatchColumns = {
  dispatch_id: zId.nullable(),
  dispatch_proof_hash: digest.nullable(),
  /** When the dispatch was decided. */
  dispatch_intent_at: zTimestamp.nullable(),
  dispatch_lease_until: zTimestamp.nullable(),
};

export const zDocumentProviderAccessRequest = z.strictObject({
  commandId: zDocumentProviderCommandId,
  documentId: zId,
  /** The recipient, as a user of the platform. */
  subjectUserId: zId,
  role: zDocumentProviderAccessRole,
});
export type DocumentProviderAccessRequest = z.infer<typeof zDocumentProviderAccessRequest>;

/** The access that one user should have to one file. */
export const zDocumentProviderAccessTargetRow = z.strictObject({
  id: zId,
  tenant_id: zId,
  workspace_id: zId,
  provider_file_id: zDocumentProviderNativeIntegerId,
  provider_subject_id: zId,
  /** The recipient, as a user of the platform. */
  principal_user_id: zId,
  epoch,
  desired_role: zDocumentProviderAccessRole,
  created_at: zTimestamp,
});
export type DocumentProviderAccessTargetRow = z.infer<typeof zDocumentProviderAccessTargetRow>;

/** One request for a change of access, and its progress. Nothing here ties the fields to the state. */
export const zDocumentProviderAccessIntentRow = z.strictObject({
  id: zId,
  tenant_id: zId,
  target_id: zId,
  /** The epoch of the target that the intent belongs to. */
  access_epoch: epoch,
  document_id: zId,
  /** The external reference that binds the document to its file at the provider. */
  external_ref_id: zId,
  document_updated_at: zTimestamp,
  external_ref_updated_at: zTimestamp,
  config_revision: revision,
  requester_id: zId,
  origin_session_id: zId,
  client_command_id: zDocumentProviderCommandId,
  input_digest: digest,
  requested_role: zDocumentProviderAccessRole,
  approver_id: zId.nullable(),
  approval_session_id: zId.nullable(),
  approved_at: zTimestamp.nullable(),
  ...dispatchColumns,
  verified_at: zTimestamp.nullable(),
  state: zDocumentProviderAccessState,
  revision,
  created_at: zTimestamp,
});
export type DocumentProviderAccessIntentRow = z.infer<typeof zDocumentProviderAccessIntentRow>;

export const zDocumentProviderAccessReceipt = z.strictObject({
  intentId: zId,
  state: zDocumentProviderAccessState,
  revision,
});
export type DocumentProviderAccessReceipt = z.infer<typeof zDocumentProviderAccessReceipt>;

export const zDocumentProviderAccessListItem = z.strictObject({
  intentId: zId,
  revision,
  state: zDocumentProviderAccessState,
  requestedRole: zDocumentProviderAccessRole,
  requesterId: zId,
  recipientId: zId,
  recipientName: displayName.nullable(),
  createdAt: zTimestamp,
  canApprove: flag,
  canDispatch: flag,
});
export type DocumentProviderAccessListItem = z.infer<typeof zDocumentProviderAccessListItem>;

export const zDocumentProviderAccessList = list(zDocumentProviderAccessListItem, 0, 50);
export type DocumentProviderAccessList = z.infer<typeof zDocumentProviderAccessList>;

/** The users who may be chosen as recipients. */
export const zDocumentProviderAccessRecipients = list(z.strictObject({ userId: zId, displayName }), 0, 50);
export type DocumentProviderAccessRecipients = z.infer<typeof zDocumentProviderAccessRecipients>;

export const zDocumentProviderAccessApproval = z.strictObject({
  intentId: zId,
  // One less than other revisions, so that the approved intent's next one still fits.
  expectedRevision: integer(1, Number.MAX_SAFE_INTEGER - 1),
});
export type DocumentProviderAccessApproval = z.infer<typeof zDocumentProviderAccessApproval>;

const fileAndSubject = z.strictObject({ fileId: fileIdText, subjectId: zId });

export const zDocumentProviderAccessDispatch = z.strictObject({
  intentId: zId,
  dispatchId: zId,
  revision,
  leaseUntil: zTimestamp,
  command: fileAndSubject.extend({ role: zDocumentProviderAccessRole }),
});
export type DocumentProviderAccessDispatch = z.infer<typeof zDocumentProviderAccessDispatch>;

/** The stored lease under which a later run finishes a dispatch that was left open. */
export const zDocumentProviderAccessRecoveryLeaseRow = z.strictObject({
  tenant_id: zId,
  intent_id: zId,
  target_id: zId,
  dispatch_id: zId,
  intent_revision: revision,
  workspace_id: zId,
  config_revision: revision,
  owner_subject_id: zId,
  lease_id: zId,
  lease_until: zTimestamp,
});
export type DocumentProviderAccessRecoveryLeaseRow = z.infer<typeof zDocumentProviderAccessRecoveryLeaseRow>;

/** The recovery lease as the worker gets it. */
export const zDocumentProviderAccessRecoveryLease = zDocumentProviderAccessDispatch
  .omit({ command: true })
  .extend({ leaseId: zId, target: fileAndSubject });
export type DocumentProviderAccessRecoveryLease = z.infer<typeof zDocumentProviderAccessRecoveryLease>;

export const zDocumentProviderAccessDispatchWitness = z.strictObject({
  intentId: zId,
  dispatchId: zId,
  proof: zDocumentProviderOperationDispatchProof,
});
export type DocumentProviderAccessDispatchWitness = z.infer<typeof zDocumentProviderAccessDispatchWitness>;

export const zDocumentProviderAccessGrantObservation = zDocumentProviderAccessDispatchWitness.extend({
  ...fileAndSubject.shape,
  access: accessLevel,
});
export type DocumentProviderAccessGrantObservation = z.infer<typeof zDocumentProviderAccessGrantObservation>;

export const zDocumentProviderAccessObservation = zDocumentProviderAccessGrantObservation.extend({
  /** Null when no access was found. */
  access: accessLevel.nullable(),
});
export type DocumentProviderAccessObservation = z.infer<typeof zDocumentProviderAccessObservation>;

/** An access that has to be taken back. */
export const zDocumentProviderAccessCompensationRow = z.strictObject({
  tenant_id: zId,
  target_id: zId,
  source_intent_id: zId,
  source_dispatch_id: zId,
  deny_epoch: safeInteger(2),
  observed_access: z.literal([2, 6, 10]),
  observed_at: zTimestamp,
  ...dispatchColumns,
  direct_observed_access: accessLevel.nullable(),
  direct_observed_at: zTimestamp.nullable(),
});
export type DocumentProviderAccessCompensationRow = z.infer<typeof zDocumentProviderAccessCompensationRow>;

export const zDocumentProviderAccessCompensationDispatch = zDocumentProviderAccessDispatch
  .omit({ intentId: true, revision: true })
  .extend({ sourceIntentId: zId, command: fileAndSubject.extend({ role: z.literal('none') }) });
export type DocumentProviderAccessCompensationDispatch = z.infer<typeof zDocumentProviderAccessCompensationDispatch>;

/** Ties a provider workspace, under one revision of the settings, to the account of its owner. */
export const zDocumentProviderAccessOwnerBindingRow = z.strictObject({
  tenant_id: zId,
  workspace_id: zId,
  config_revision: revision,
  approver_id: zId,
  provider_subject_id: zId,
  recovery_executor_key_digest: digest.nullable(),
  mutation_executor_key_digest: digest.nullable(),
  created_at: zTimestamp,
});
export type DocumentProviderAccessOwnerBindingRow = z.infer<typeof zDocumentProviderAccessOwnerBindingRow>;

export const zDocumentProviderAccessOwnerBinding = z.strictObject({
  tenantId: zId,
  workspaceId: zId,
  configRevision: revision,
  providerSubject: zId,
});
export type DocumentProviderAccessOwnerBinding = z.infer<typeof zDocumentProviderAccessOwnerBinding>;
