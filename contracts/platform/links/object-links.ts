import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { oneOf } from '../../validation/vocabulary.ts';

/** The objects whose links are shown as compact cards. */
export const objectLinkKinds = [
  'task',
  'meeting',
  'finance.bill',
  'finance.invoice',
  'crm.company',
  'crm.deal',
] as const;
export type ObjectLinkKind = (typeof objectLinkKinds)[number];

export const zObjectLinkRef = z.strictObject({
  kind: oneOf(objectLinkKinds),
  id: zId,
});
export type ObjectLinkRef = z.infer<typeof zObjectLinkRef>;

/** Where the objects of one kind live in the web app's addresses. */
export interface ObjectLinkAddress {
  /** Namespaces of domain events, and "fp" for the records of finance planning. */
  readonly domains: readonly string[];
  /** The path under which such an object opens. */
  readonly section: string;
  /** The query parameter that carries its id, if one does. */
  readonly idParam: string | null;
  /** The value of the section's tab parameter, if the kind has a tab. */
  readonly tab: string | null;
  /** Further query parameters that a link may carry. */
  readonly contextParams: readonly string[];
  /** Whether a link may carry any other parameter too. */
  readonly anyContext: boolean;
}

// biome-ignore format: a table reads best with one row a line
export const objectLinkRegistry = frozen<Record<ObjectLinkKind, ObjectLinkAddress>>({
  task: { domains: ['task'], section: '/tasks', idParam: 'task', tab: null, contextParams: [], anyContext: false },
  meeting: { domains: ['meeting'], section: '/meetings', idParam: null, tab: null, contextParams: [], anyContext: false },
  'finance.bill': { domains: ['finance', 'fp'], section: '/finance', idParam: 'bill', tab: 'bills', contextParams: ['bq'], anyContext: false },
  'finance.invoice': { domains: ['finance', 'fp'], section: '/finance', idParam: 'invoice', tab: 'invoices', contextParams: ['iq'], anyContext: false },
  'crm.company': { domains: [], section: '/crm/companies', idParam: null, tab: null, contextParams: [], anyContext: true },
  'crm.deal': { domains: [], section: '/crm', idParam: 'deal', tab: null, contextParams: [], anyContext: true },
});
