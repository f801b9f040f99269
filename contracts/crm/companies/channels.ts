// The addresses, numbers and pages under which a company or a person is reached.
import * as z from 'zod';
import { zContactChannelType } from '../../platform/people/contacts.ts';
import { parseUrl } from '../../validation/parse-url.ts';
import { distinctBy, emailAddress, list, text, trimmedText } from '../../validation/vocabulary.ts';

export const zCrmCompanyChannel = z.object({
  type: zContactChannelType,
  value: text(),
});
export type CrmCompanyChannel = z.infer<typeof zCrmCompanyChannel>;

export const zCrmCompanyChannels = list(zCrmCompanyChannel);
export type CrmCompanyChannels = z.infer<typeof zCrmCompanyChannels>;

const email = emailAddress();

// Both tests are needed: the pattern passes port 99999, and the parser repairs "HTTPS://" and takes a user name.
const isWebsite = (value: string) =>
  /^https?:\/\/[A-Za-z0-9.-]+(?::\d{1,5})?(?:[/?#]\S*)?$/.test(value) && parseUrl(value) !== null;

export const zCrmCompanyChannelInput = z
  .object({
    type: zContactChannelType,
    value: trimmedText(1, 2000),
  })
  .refine(({ type, value }) => type !== 'email' || email.safeParse(value).success, {
    error: 'Invalid email',
    path: ['value'],
  })
  .refine(({ type, value }) => type !== 'website' || isWebsite(value), {
    error: 'Invalid website URL',
    path: ['value'],
  });
export type CrmCompanyChannelInput = z.infer<typeof zCrmCompanyChannelInput>;

/** A channel keeps its letter case, but two that differ in nothing else are the same. */
export const areDistinctChannels = distinctBy(({ type, value }: CrmCompanyChannel) => `${type}:${value.toLowerCase()}`);

export const zCrmCompanyInputChannels = list(zCrmCompanyChannelInput, 0, 50).refine(
  areDistinctChannels,
  'Duplicate channels',
);
export type CrmCompanyInputChannels = z.infer<typeof zCrmCompanyInputChannels>;
