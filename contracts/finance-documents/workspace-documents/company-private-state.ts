import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';

/** The private access to a CRM company, as the current user sees it. */
export const zCrmCompanyPrivateState = z.object({
  me: zId,
  closed: flag,
  visible: flag,
  canEdit: flag,
  canShare: flag,
  members: list(z.object({ id: zId, name: text(), access: oneOf(['owner', 'edit', 'view']) })),
  candidates: list(z.object({ id: zId, name: text(), canEdit: flag })),
});
export type CrmCompanyPrivateState = z.infer<typeof zCrmCompanyPrivateState>;
