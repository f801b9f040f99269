export * from './advertising/designer.ts';
export * from './advertising/imported.ts';
export * from './design/brands.ts';
export * from './design/content-types.ts';
export * from './design/jobs.ts';
export {
  MAIL_ATTACHMENT_MAX_BYTES,
  MAIL_ATTACHMENT_MAX_COUNT,
  MAIL_ATTACHMENT_NAME_LENGTH,
  type MailDraftAttachments,
  type MailFileDescriptor,
  type MailWorkspaceFileChoice,
  type MailWorkspaceFileChoices,
  type MailWorkspaceSourceFile,
  zMailDraftAttachments,
  zMailFileDescriptor,
  zMailWorkspaceFileChoice,
  zMailWorkspaceFileChoices,
  zMailWorkspaceSourceFile,
} from './mail/attachments.ts';
export {
  type MailDelivery,
  type MailDeliveryObject,
  type MailDeliveryState,
  validateMailDelivery,
  zMailDelivery,
  zMailDeliveryObject,
  zMailDeliveryState,
} from './mail/delivery.ts';
export * from './mail/direct-mail.ts';
export {
  type MailDraft,
  type MailDraftContent,
  type MailDraftId,
  type MailDraftSaveInput,
  type MailDraftSummary,
  type PersonalMailPermission,
  zMailDraft,
  zMailDraftContent,
  zMailDraftId,
  zMailDraftSaveInput,
  zMailDraftSummary,
  zPersonalMailPermission,
} from './mail/draft.ts';
export {
  type MailSentCopyStatus,
  type MailSubmissionApproval,
  type MailSubmissionContent,
  type MailSubmissionInspection,
  type MailSubmissionOutcome,
  type MailSubmissionPreview,
  type MailSubmissionReceipt,
  zMailSentCopyStatus,
  zMailSubmissionApproval,
  zMailSubmissionContent,
  zMailSubmissionInspection,
  zMailSubmissionOutcome,
  zMailSubmissionPreview,
  zMailSubmissionReceipt,
} from './mail/submission.ts';
export * from './outreach/campaigns.ts';
export {
  OUTREACH_CRM_PLACEHOLDERS,
  type OutreachCrmConfirmation,
  type OutreachCrmFileChoice,
  type OutreachCrmPrepare,
  type OutreachCrmResume,
  type OutreachCrmSourceFile,
  type OutreachCrmTestRequest,
  zOutreachCrmConfirmation,
  zOutreachCrmFileChoice,
  zOutreachCrmPrepare,
  zOutreachCrmResume,
  zOutreachCrmSourceFile,
  zOutreachCrmTestRequest,
} from './outreach/crm-confirmation.ts';
export {
  type OutreachCrmDelivery,
  type OutreachCrmDeliveryFiles,
  type OutreachCrmDeliveryLease,
  type OutreachCrmDeliveryState,
  type OutreachCrmDueDeliveries,
  zOutreachCrmDelivery,
  zOutreachCrmDeliveryFiles,
  zOutreachCrmDeliveryLease,
  zOutreachCrmDeliveryState,
  zOutreachCrmDueDeliveries,
} from './outreach/crm-delivery.ts';
export * from './outreach/crm-review.ts';
export * from './outreach/email-blocks.ts';
export * from './outreach/restricted-mail.ts';
export * from './products.ts';
export * from './publishing/bio-pages.ts';
export * from './publishing/brand-guide.ts';
export * from './publishing/channels.ts';
export * from './publishing/comments.ts';
export * from './publishing/media-assets.ts';
export * from './publishing/publication-types.ts';
export * from './publishing/publications.ts';
export * from './publishing/recurrence.ts';
export * from './utm.ts';
