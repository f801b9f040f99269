import type * as z from 'zod';
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { frozen } from '../../validation/constants.ts';
import { oneOf } from '../../validation/vocabulary.ts';

/** Every scope in canonical order, with the capability that backs it. */
export const connectScopeCapability = frozen({
  'users:manage': 'users.manage',
  'integrations:manage': 'integrations.manage',
  'mail:read': 'chat.use',
  'translation:read': 'translation.view',
  'translation:use': 'translation.view',
  'documents.connection:read': 'documents.connect',
  'documents:read': 'documents.use',
  'documents:write': 'documents.provider.write',
  'crm:read': 'crm.view',
  'crm:act': 'crm.participate',
  'crm:write': 'crm.manage',
  'chat:read': 'chat.use',
  'chat:send': 'chat.use',
  'tasks:read': 'tasks.view',
  'tasks:create': 'tasks.view',
  'tasks:update': 'tasks.view',
  'orgstructure:read': 'orgstructure.transfer',
  'orgstructure:write': 'orgstructure.transfer',
  'processes:read': 'rf.view',
  'processes:act': 'rf.view',
  'flow:read': 'flow.view',
  'flow:write': 'flow.view',
  'stats:read': 'stats.view',
  'stats:write': 'stats.view',
  'planner:read': 'connectors.use',
  'planner:write': 'connectors.use',
  'ads:read': 'ads.view',
  'webinars:read': 'webinars.proposals.work',
  'webinars:propose': 'webinars.proposals.work',
} as const satisfies Record<string, Capability>);

/** What a client may ask to do in a person's name, in canonical order. */
export const connectScopes = frozen(Object.keys(connectScopeCapability) as (keyof typeof connectScopeCapability)[]);
export const zConnectScope = oneOf(connectScopes);
export type ConnectScope = z.infer<typeof zConnectScope>;

type ForSomeScopes<Value> = Readonly<Partial<Record<ConnectScope, Value>>>;

/** The base scope that must be requested with a scope. No base has a base of its own. */
export const connectScopeRequires: ForSomeScopes<ConnectScope> = frozen({
  'documents:write': 'documents:read',
  'crm:act': 'crm:read',
  'crm:write': 'crm:read',
  'chat:send': 'chat:read',
  'tasks:create': 'tasks:read',
  'tasks:update': 'tasks:read',
  'orgstructure:write': 'orgstructure:read',
  'processes:act': 'processes:read',
  'flow:write': 'flow:read',
  'stats:write': 'stats:read',
  'planner:write': 'planner:read',
  'webinars:propose': 'webinars:read',
});

/** The scopes that any one of several capabilities backs, their own among them. */
export const connectScopeAnyCapability: ForSomeScopes<readonly Capability[]> = frozen({
  'documents:read': [
    'documents.use',
    'documents.view',
    'documents.manage',
    'crm.view',
    'crm.manage',
    'crm.participate',
  ],
  'crm:read': ['crm.view', 'crm.manage', 'crm.participate'],
  'crm:act': ['crm.participate', 'crm.manage'],
});

/**
 * The requested scopes in canonical order, each once. One whose base scope wasn't requested is dropped in silence;
 * the first text that is no scope throws.
 */
export function normalizeConnectScopes(requested: readonly string[]): ConnectScope[] {
  for (const item of requested)
    if (!Object.hasOwn(connectScopeCapability, item)) throw new Error(`unknown scope: ${item}`);
  const wanted = new Set(requested);
  return connectScopes.filter((scope) => wanted.has(scope) && wanted.has(connectScopeRequires[scope] ?? scope));
}

/** `normalizeConnectScopes` for OAuth's "scope" parameter, in which only the space separates. */
export const parseConnectScopeParam = (parameter?: string | null): ConnectScope[] =>
  normalizeConnectScopes((parameter ?? '').split(' ').filter((item) => item !== ''));
