// What an outside application says of itself when it asks for a grant.
import type * as z from 'zod';
import { parseUrl, parseWebUrl } from '../../validation/parse-url.ts';
import { absoluteLink, oneOf, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';

/** At the token step a confidential client posts its secret; a public one has none. */
export const zConnectClientAuthMethod = oneOf(['client_secret_post', 'none']);
export type ConnectClientAuthMethod = z.infer<typeof zConnectClientAuthMethod>;

const address = text(0, 2048);

/** Where the browser goes after a sign-in. Phone apps bring schemes of their own, but none may run code. */
export const redirectUri = absoluteLink(address);

/** The resource that a client asks tokens for. No browser opens it. */
export const resourceIndicator = urlOfAnyScheme(address);

// A text that is no URL has its issue already.
const isAudience = (resource: string) => !parseUrl(resource) || parseWebUrl(resource)?.hash === '';

/** A resource that tokens can be issued for. */
export const zConnectResourceAudience = resourceIndicator.refine(
  isAudience,
  'HTTP resource audience without fragment or credentials required',
);
export type ConnectResourceAudience = z.infer<typeof zConnectResourceAudience>;
