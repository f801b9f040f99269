export const absenceStatuses = ['draft', 'pending', 'approved', 'rejected', 'canceled'] as const;

/** The template by which absences are approved. Stored records name it and its step, so neither may ever change. */
export const ABSENCE_APPROVAL_TEMPLATE_ID = '3cb95ef0-1ca6-4f13-85a2-809792eec675';
export const ABSENCE_APPROVAL_STEP_ID = '41da5dfa-c4d9-4527-a7b5-80022f8ac685';

export const ABSENCE_ENTITY = 'absence';
