// Terms that a tenant sets for a whole market or for one customer, such as a shelf-life requirement or a tail policy.
import { exactlyOne } from '../validation/vocabulary.ts';

export interface CustomerOrMarket {
  country: string | null;
  company_id: string | null;
}

/** Whom an order is for. */
export interface ManufacturingOrderTarget {
  companyId?: string | null;
  country?: string | null;
}

export const hasOneOwner = ({ country, company_id }: CustomerOrMarket) => exactlyOne(country, company_id);

/** The terms that apply: the customer's own before those of the market. */
export function termsFor<Terms extends CustomerOrMarket>(
  allTerms: readonly Terms[],
  { companyId, country }: ManufacturingOrderTarget,
): Terms | undefined {
  const ofCustomer = companyId ? allTerms.find((terms) => terms.company_id === companyId) : undefined;
  return ofCustomer ?? (country ? allTerms.find((terms) => terms.country === country) : undefined);
}
