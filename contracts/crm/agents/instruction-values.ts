// What the instructions of both agents say alike. Instructions are lines, so every inserted value has its white space
// collapsed: a role whose name holds line feeds could otherwise add rules of its own.
import { collapseWhiteSpace } from '../../validation/plain-text.ts';

/** The tenant's company roles and custom fields, as a queue supplies them. */
export interface CrmTaskChoices {
  roles: readonly { key: string; name: string }[];
  customFields: readonly { id: string; name: string }[];
}

/** The target "role" in a list of card fields. */
export function roleEntry({ roles }: CrmTaskChoices): string {
  const choices = roles.map(({ key, name }) => `${collapseWhiteSpace(key)} (${collapseWhiteSpace(name)})`);
  return `role (exactly one key out of: ${choices.join(', ') || 'none'})`;
}

/** The target "custom" in a list of card fields. */
export function customEntry({ customFields }: CrmTaskChoices): string {
  const choices = customFields.map(({ id, name }) => `${collapseWhiteSpace(id)} = ${collapseWhiteSpace(name)}`);
  return `custom (always with a field_id, out of these fields: ${choices.join('; ') || 'none'})`;
}

export const COMPANY_INFORMATION =
  'A general company phone or a general mailbox (such as info@, office@ or sales@) is company information.';
