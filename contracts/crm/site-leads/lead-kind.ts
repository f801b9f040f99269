// What a lead tells about the company behind it.
import type { Frozen } from '../../validation/types.ts';
import { FREE_MAIL_DOMAINS, isDomainName } from '../mail-domains.ts';
import type { CrmSiteLeadsSettings } from './intake-settings.ts';
import type { SiteLead } from './lead.ts';

/** What follows the last "@" of an address, if it may be a company's own domain; else null. */
export function siteLeadCompanyDomain(email: string): string | null {
  const at = email.lastIndexOf('@');
  if (at < 0) return null;
  const domain = email
    .slice(at + 1)
    .trim()
    .toLowerCase();
  return isDomainName(domain) && !FREE_MAIL_DOMAINS.has(domain) ? domain : null;
}

/** The kind of negotiation that the settings give a lead's role, or null for a role that they don't map. */
export function siteLeadNegotiationKind(
  settings: Frozen<CrmSiteLeadsSettings>,
  role?: string | null,
): 'distributor' | 'retailer' | null {
  const code = role?.trim().toLowerCase();
  if (!code) return null;
  if (settings.distributor_roles.includes(code)) return 'distributor';
  return settings.retailer_roles.includes(code) ? 'retailer' : null;
}

/** Whether a lead is a retail chain, by its tier or by its role. */
export const siteLeadIsChain = (settings: Frozen<CrmSiteLeadsSettings>, lead: SiteLead): boolean =>
  lead.lead_tier === 'chain' || siteLeadNegotiationKind(settings, lead.role) === 'retailer';
