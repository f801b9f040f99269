export * from './activities/activity.ts';
export * from './activities/client-languages.ts';
export * from './activities/company-tasks.ts';
export * from './activities/history.ts';
export * from './activities/mail-sources.ts';
export * from './activities/participants.ts';
export * from './agent-commands/command.ts';
export * from './agent-commands/import-and-workflow.ts';
export * from './agent-commands/management.ts';
export * from './agent-commands/reads.ts';
export * from './agent-commands/record.ts';
export * from './agents/brief-answer.ts';
export * from './agents/brief-task.ts';
export * from './agents/communication-answer.ts';
export * from './agents/communication-task.ts';
export type { CrmFactChoices } from './agents/raw-facts.ts';
export * from './audit/entry.ts';
export {
  type CrmAuditQuery,
  type CrmAuditRpcQuery,
  type CrmAuditScopeProjection,
  zCrmAuditQuery,
  zCrmAuditRpcQuery,
  zCrmAuditScopeProjection,
} from './audit/query.ts';
export * from './audit/snapshots.ts';
export * from './card-facts/brief.ts';
export * from './card-facts/card-comparison.ts';
export * from './card-facts/choices.ts';
export * from './card-facts/company-roles.ts';
export * from './card-facts/country-codes.ts';
export {
  type CrmBriefApplied,
  type CrmBriefFact,
  type CrmBriefFactInput,
  type CrmBriefSource,
  zCrmBriefApplied,
  zCrmBriefFact,
  zCrmBriefFactInput,
  zCrmBriefSource,
} from './card-facts/fact.ts';
export { type CrmBriefClaim, crmBriefValueKey, normalizeCrmBriefValue } from './card-facts/fact-value.ts';
export * from './card-facts/search-worth.ts';
export * from './companies/addresses.ts';
export * from './companies/assignments.ts';
export * from './companies/bank-accounts.ts';
export {
  type CrmCompanyChannel,
  type CrmCompanyChannelInput,
  type CrmCompanyChannels,
  type CrmCompanyInputChannels,
  zCrmCompanyChannel,
  zCrmCompanyChannelInput,
  zCrmCompanyChannels,
  zCrmCompanyInputChannels,
} from './companies/channels.ts';
export * from './companies/company.ts';
export * from './companies/company-options.ts';
export * from './companies/duplicates.ts';
export * from './companies/flow-cards.ts';
export * from './companies/hierarchy.ts';
export {
  type CrmLegalEntity,
  type CrmLegalEntityAction,
  type CrmLegalEntityPage,
  type CrmLegalEntitySnapshot,
  zCrmLegalEntity,
  zCrmLegalEntityAction,
  zCrmLegalEntityPage,
  zCrmLegalEntitySnapshot,
} from './companies/legal-entities.ts';
export {
  type CrmCompanyDirectoryMember,
  type CrmCompanyIdentity,
  type CrmCompanyMergeInput,
  type CrmCompanyMergePair,
  type CrmCompanyMergePreview,
  zCrmCompanyDirectoryMember,
  zCrmCompanyIdentity,
  zCrmCompanyMergeInput,
  zCrmCompanyMergePair,
  zCrmCompanyMergePreview,
} from './companies/merging.ts';
export * from './correspondence/cut-sessions.ts';
export * from './correspondence/mail-headers.ts';
export * from './correspondence/mail-text.ts';
export * from './correspondence/queue.ts';
export * from './correspondence/session.ts';
export * from './correspondence/settings.ts';
export * from './correspondence/store.ts';
export * from './correspondence/thread-root.ts';
export * from './custom-fields.ts';
export * from './deals/deal.ts';
export * from './deals/deal-card.ts';
export * from './deals/lead-snapshot.ts';
export * from './deals/lead-timeline.ts';
export * from './deals/pipelines.ts';
export * from './deals/saved-list-view.ts';
export {
  type CrmCompanyFileBatch,
  type CrmCompanyFileInput,
  type CrmCompanyImportApplied,
  type CrmCompanyImportColumn,
  type CrmCompanyImportDetails,
  type CrmCompanyImportReceipt,
  type CrmCompanyImportRowInput,
  crmCompanyBasicImportColumns,
  crmCompanyImportColumns,
  crmCompanyImportStatuses,
  zCrmCompanyFileBatch,
  zCrmCompanyFileInput,
  zCrmCompanyImportApplied,
  zCrmCompanyImportColumn,
  zCrmCompanyImportDetails,
  zCrmCompanyImportReceipt,
  zCrmCompanyImportRowInput,
} from './imports/companies.ts';
export * from './imports/contacts.ts';
export * from './imports/limits.ts';
export {
  type CrmImportReferenceBindings,
  type CrmImportReferenceOptions,
  type CrmImportWorksheet,
  zCrmImportReferenceBindings,
  zCrmImportReferenceOptions,
  zCrmImportWorksheet,
} from './imports/source-text.ts';
export { CRM_BRIEF_FREE_MAIL_DOMAINS, FREE_MAIL_DOMAINS } from './mail-domains.ts';
export * from './mailboxes/listings.ts';
export {
  type CommunicationScope,
  type MailAddress,
  zCommunicationScope,
  zMailAddress,
} from './mailboxes/mail-address.ts';
export {
  type CrmImportedMailSources,
  type MailAttachment,
  type MailMoveProof,
  type PersonalMail,
  type PersonalMailHeader,
  type PersonalMailRef,
  zCrmImportedMailSources,
  zMailAttachment,
  zMailMoveProof,
  zPersonalMail,
  zPersonalMailHeader,
  zPersonalMailRef,
} from './mailboxes/personal-mail.ts';
export * from './mailboxes/publication.ts';
export * from './mailboxes/reply.ts';
export * from './mailboxes/shared-mail.ts';
export * from './market-map/layout.ts';
export * from './market-map/map.ts';
export {
  type CrmCompanyRating,
  type CrmRatingReason,
  type CrmRatingSettings,
  crmRatingLevels,
  crmRoleSources,
  zCrmCompanyRating,
  zCrmRatingReason,
  zCrmRatingSettings,
} from './market-map/ratings.ts';
export * from './market-map/territory.ts';
export * from './negotiations/calendar-entry.ts';
export * from './negotiations/command.ts';
export * from './negotiations/dossier.ts';
export * from './negotiations/market.ts';
export * from './negotiations/negotiation.ts';
export * from './negotiations/research.ts';
export * from './outreach-audience.ts';
export {
  type CrmCompanyContact,
  type CrmCompanyPersonAssociation,
  type CrmContactLinkInput,
  zCrmCompanyContact,
  zCrmCompanyPersonAssociation,
  zCrmContactLinkInput,
} from './people/company-links.ts';
export {
  type CrmPersonEditInput,
  type CrmPersonEditor,
  zCrmPersonEditInput,
  zCrmPersonEditor,
} from './people/person-editor.ts';
export * from './registry/display.ts';
export {
  type CrmCategoryMode,
  type CrmRegistryFilters,
  type CrmRegistryInput,
  type CrmRegistryKind,
  zCrmCategoryMode,
  zCrmRegistryFilters,
  zCrmRegistryInput,
} from './registry/query.ts';
export * from './registry/rows.ts';
export * from './registry/saved-views.ts';
export * from './screenings/choices.ts';
export * from './screenings/drafts.ts';
export * from './screenings/lead-card.ts';
export * from './screenings/screening.ts';
export * from './screenings/viewers.ts';
export * from './settings.ts';
export * from './site-leads/intake-settings.ts';
export * from './site-leads/lead.ts';
export * from './site-leads/lead-kind.ts';
