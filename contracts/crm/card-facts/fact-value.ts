// The form in which a fact's value is kept, and the key by which two values count as the same.
import { parseWebUrl, withoutTrailingSlashes } from '../../validation/parse-url.ts';
import { collapseWhiteSpace, comparableText } from '../../validation/plain-text.ts';
import type { CrmBriefTarget } from './choices.ts';

export const roleKeyPattern = /^[a-z0-9_]{1,60}$/;
const webScheme = /^https?:\/\//i;

function webAddress(text: string): string | null {
  const url = parseWebUrl(webScheme.test(text) ? text : `https://${text}`);
  if (!url?.hostname.includes('.')) return null;
  return `${url.protocol}//${url.host}${withoutTrailingSlashes(url.pathname)}${url.search}`;
}

const ifMatching = (pattern: RegExp, text: string) => (pattern.test(text) ? text : null);
const ifWithin = (max: number, text: string) => (text.length <= max ? text : null);

/** The value as a fact of this target keeps it, or null when it is of no use there. */
export function normalizeCrmBriefValue(target: CrmBriefTarget, value: string, now = new Date()): string | null {
  const text = collapseWhiteSpace(value);
  if (text === '' || text.length > 2000) return null;
  switch (target) {
    case 'website':
    case 'social':
      return webAddress(text);
    case 'email':
      return text.length <= 320 ? ifMatching(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, text.toLowerCase()) : null;
    case 'phone':
      return ifMatching(/^\+?\d{5,20}$/, text.replace(/[^\d+]/g, ''));
    case 'country':
      return /^[A-Za-z]{2}$/.test(text) ? text.toUpperCase() : null;
    case 'founded_year':
      return /^[1-9]\d{3}$/.test(text) && Number(text) <= now.getFullYear() ? text : null;
    case 'role':
      return ifMatching(roleKeyPattern, text);
    case 'name':
    case 'legal_name':
      return ifWithin(500, text);
    case 'registration_number':
    case 'tax_number':
    case 'brand':
      return ifWithin(200, text);
    default:
      return text;
  }
}

/** What two values of one target have in common when they say the same. */
export function crmBriefValueKey(target: CrmBriefTarget, value: string): string {
  const text = comparableText(value);
  if (target === 'website' || target === 'social')
    return withoutTrailingSlashes(text.replace(webScheme, '').replace(/^www\./, ''));
  return target === 'phone' ? text.replace(/\D/g, '') : text;
}

/** What a fact says, whoever says it. */
export interface CrmBriefClaim {
  target: CrmBriefTarget;
  fieldId: string | null;
  value: string;
}

/** Two facts with one key are the same fact. */
export const factKey = ({ target, fieldId, value }: CrmBriefClaim) =>
  `${target}:${fieldId ?? ''}:${crmBriefValueKey(target, value)}`;
