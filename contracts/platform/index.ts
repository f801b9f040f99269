export * from './access/capability-blocks.ts';
export * from './access/capability-catalogue.ts';
export * from './access/capability-grants.ts';
export type { HeldCapabilities } from './access/held-capabilities.ts';
export * from './access/roles.ts';
export * from './access/section-access.ts';
export * from './access/shell-sections.ts';
export * from './appearance/colours.ts';
export * from './appearance/theme.ts';
export {
  type CustomFieldReferenceKind,
  type CustomFieldRules,
  type CustomFieldType,
  type StructuredCustomFieldType,
  zCustomFieldReferenceKind,
  zCustomFieldRules,
  zCustomFieldType,
  zStructuredCustomFieldType,
} from './custom-fields/field-rules.ts';
export * from './custom-fields/field-values.ts';
export * from './feedback.ts';
export * from './links/entities.ts';
export * from './links/object-cards.ts';
export * from './links/object-links.ts';
export * from './links/search-results.ts';
export * from './modules/module-catalogue.ts';
export * from './modules/product-module.ts';
export * from './operations/agent-runs.ts';
export * from './operations/app-releases.ts';
export * from './operations/external-refs.ts';
export * from './operations/notifications.ts';
export * from './people/contacts.ts';
export * from './people/users.ts';
export * from './privacy/consent.ts';
export * from './privacy/erasure.ts';
export * from './privacy/retention.ts';
export * from './projects/documents.ts';
export * from './projects/projects.ts';
export {
  type UserDocument,
  type UserDocumentKind,
  userDocumentKinds,
  zUserDocument,
  zUserDocumentKind,
} from './projects/user-documents.ts';
export * from './reference-dictionaries.ts';
export * from './settings/academy.ts';
export * from './settings/base-url.ts';
export * from './settings/company-calendar.ts';
export * from './settings/company-settings.ts';
export * from './settings/divisions.ts';
export * from './settings/finance-planning/closing.ts';
export * from './settings/finance-planning/debt-depth.ts';
export * from './settings/finance-planning/justification.ts';
export * from './settings/finance-planning/modules.ts';
export * from './settings/finance-planning/no-receipt-reasons.ts';
export * from './settings/finance-planning/set-up.ts';
export * from './settings/finance-planning/settings-group.ts';
export * from './settings/finance-planning/wallet-rule.ts';
export * from './settings/limits.ts';
export * from './settings/mail-domains.ts';
export * from './settings/meetings.ts';
export * from './settings/monitors.ts';
export * from './settings/qualifications.ts';
export * from './settings/retention.ts';
export * from './settings/sign-in.ts';
export * from './sign-in-code.ts';
export * from './tasks/attachments.ts';
export * from './tasks/display-text.ts';
export * from './tasks/guests.ts';
export * from './tasks/sort-ranks.ts';
export * from './tasks/tasks.ts';
export * from './tenancy/classifications.ts';
export * from './tenancy/push-registrations.ts';
export * from './tenancy/tenants.ts';
export * from './tenancy/workspaces.ts';
