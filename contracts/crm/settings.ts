import * as z from 'zod';
import { frozen } from '../validation/constants.ts';
import { fieldsOr, storedField } from '../validation/stored-values.ts';
import { areDistinct, countryCode, currencyCode, fields, integer, list, matching } from '../validation/vocabulary.ts';

/** The key under which the tenant's settings store holds each CRM setting. */
export const CRM_SETTING_KEYS = {
  default_roles: 'crm.default_roles',
  stale_contact_days: 'crm.stale_contact_days',
  default_deal_currency: 'crm.default_deal_currency',
  default_legal_country: 'crm.default_legal_country',
} as const;
export const crmSettingKeys = frozen(Object.values(CRM_SETTING_KEYS));

/** The company roles that the platform itself defines. */
export const crmPlatformCompanyRoles = ['client', 'supplier'] as const;

export const zCrmCompanyRoleCode = matching(/^[a-z][a-z0-9_-]{0,39}$/);
export type CrmCompanyRoleCode = z.infer<typeof zCrmCompanyRoleCode>;

export const CRM_STALE_CONTACT_DAYS_LIMITS = { min: 1, max: 365, default: 30 } as const;
const staleDays = integer(CRM_STALE_CONTACT_DAYS_LIMITS.min, CRM_STALE_CONTACT_DAYS_LIMITS.max);

/** The schema of each setting's stored value, by setting. */
export const zCrmSettingValues = {
  default_roles: list(zCrmCompanyRoleCode, 0, 20).refine(areDistinct, 'duplicate role'),
  stale_contact_days: z.strictObject(fields(crmPlatformCompanyRoles, staleDays)),
  default_deal_currency: currencyCode,
  default_legal_country: countryCode,
};

export const zCrmSettings = z.object({
  default_roles: zCrmSettingValues.default_roles,
  stale_contact_days: zCrmSettingValues.stale_contact_days,
  default_deal_currency: zCrmSettingValues.default_deal_currency.nullable(),
  default_legal_country: zCrmSettingValues.default_legal_country.nullable(),
});
export type CrmSettings = z.infer<typeof zCrmSettings>;

export const DEFAULT_CRM_SETTINGS = frozen<CrmSettings>({
  default_roles: [],
  stale_contact_days: {
    client: CRM_STALE_CONTACT_DAYS_LIMITS.default,
    supplier: CRM_STALE_CONTACT_DAYS_LIMITS.default,
  },
  default_deal_currency: null,
  default_legal_country: null,
});

const readSettings = fieldsOr(zCrmSettings, DEFAULT_CRM_SETTINGS);

/** The settings from the stored values by key. A value that breaks its rule anywhere gives that setting's default. */
export function parseCrmSettings(values: unknown): CrmSettings {
  const bySetting = Object.entries(CRM_SETTING_KEYS).map(([setting, key]) => [setting, storedField(values, key)]);
  return readSettings(Object.fromEntries(bySetting));
}
