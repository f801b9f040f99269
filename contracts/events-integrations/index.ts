export * from './agent-tools/actions.ts';
export * from './agent-tools/administration.ts';
export * from './agent-tools/execution.ts';
export * from './agent-tools/reads.ts';
export * from './agent-tools/task-context.ts';
export { type TranslationMcpUpload, zTranslationMcpUpload } from './agent-tools/translation.ts';
export * from './connect/bodies/chat.ts';
export * from './connect/bodies/flow-boards.ts';
export * from './connect/bodies/planner.ts';
export * from './connect/bodies/processes.ts';
export * from './connect/bodies/statistics.ts';
export * from './connect/bodies/tasks.ts';
export {
  type ConnectClientAuthMethod,
  type ConnectResourceAudience,
  zConnectClientAuthMethod,
  zConnectResourceAudience,
} from './connect/clients.ts';
export * from './connect/grants.ts';
export {
  CONNECT_CONTRACT_VERSION,
  type ConnectIdentity,
  ORGANIZATION_IDENTITY_KEY,
  type OrganizationIdentitySetting,
  zConnectIdentity,
  zOrganizationIdentitySetting,
} from './connect/identity.ts';
export * from './connect/qr-sign-in.ts';
export * from './connect/scopes.ts';
export * from './events/attention.ts';
export * from './events/events.ts';
export * from './events/failed-events.ts';
export * from './events/graph.ts';
export * from './events/labels.ts';
export { type LeadCapturedPayload, zLeadCapturedPayload } from './events/payloads/crm.ts';
export * from './operations/scheduled-jobs.ts';
export * from './operations/snapshots.ts';
export * from './role-templates.ts';
export * from './telemetry/baseline-metrics.ts';
export * from './telemetry/batches.ts';
export * from './telemetry/buckets.ts';
export { UI_MSG_CLIENTS, type UiEventName, type UiEventProps, uiEventProps } from './telemetry/event-props.ts';
export * from './telemetry/events.ts';
export * from './telemetry/manufacturing-names.ts';
