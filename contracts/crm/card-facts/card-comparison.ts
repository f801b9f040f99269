import { ownEntry } from '../../validation/constants.ts';
import { crmBriefChannelType, isCrmBriefChannelTarget } from './choices.ts';
import { type CrmBriefClaim, crmBriefValueKey } from './fact-value.ts';

/** What a company's card holds now. */
export interface CrmBriefCardValues {
  channels: readonly { type: string; value: string }[];
  name: string | null;
  regNo: string | null;
  taxNo: string | null;
  countryCode: string | null;
  roleKey: string | null;
  legalName: string | null;
  foundedYear: number | null;
  addresses: readonly { address: string; region: string | null }[];
  brands: readonly string[];
  /** The values of the custom fields as text, by field id. */
  fields: Readonly<Record<string, string>>;
}

export interface CrmBriefFactComparison {
  /** "empty": accepting the fact would overwrite nothing. */
  status: 'same' | 'conflict' | 'empty';
  /** The card's value, where it has room for only one and holds it. */
  current: string | null;
}

/** How a fact stands to the card. A further channel, address, city or brand is never a conflict. */
export function crmBriefFactStatus(fact: CrmBriefClaim, card: CrmBriefCardValues): CrmBriefFactComparison {
  const { target, fieldId } = fact;
  const key = crmBriefValueKey(target, fact.value);
  const saysTheSame = (value: string | null) => value !== null && crmBriefValueKey(target, value) === key;

  const among = (values: readonly (string | null)[]): CrmBriefFactComparison => ({
    status: values.some(saysTheSame) ? 'same' : 'empty',
    current: null,
  });
  const against = (current: string | null | undefined): CrmBriefFactComparison =>
    current?.trim()
      ? { status: saysTheSame(current) ? 'same' : 'conflict', current }
      : { status: 'empty', current: null };

  if (isCrmBriefChannelTarget(target)) {
    const type = crmBriefChannelType[target];
    // A social page or a messenger has no type of its own, so it may have been entered under any.
    const channels = type === 'other' ? card.channels : card.channels.filter((channel) => channel.type === type);
    return among(channels.map(({ value }) => value));
  }
  switch (target) {
    case 'address':
      return among(card.addresses.map(({ address }) => address));
    case 'city':
      return among(card.addresses.map(({ region }) => region));
    case 'brand':
      return among(card.brands);
    case 'name':
      return against(card.name);
    case 'legal_name':
      return against(card.legalName);
    case 'registration_number':
      return against(card.regNo);
    case 'tax_number':
      return against(card.taxNo);
    case 'country':
      return against(card.countryCode);
    case 'role':
      return against(card.roleKey);
    case 'founded_year':
      return against(card.foundedYear?.toString());
    case 'custom':
      return against(fieldId ? ownEntry(card.fields, fieldId) : null);
  }
}
