import { oneOf } from '../validation/vocabulary.ts';

/** How far a bill or an invoice is settled, on its own card as on the card of a link to it. */
export const moneyDocumentStatus = oneOf(['unpaid', 'approved', 'partial', 'overdue', 'paid']);
