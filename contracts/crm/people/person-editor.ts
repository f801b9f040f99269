import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { areDistinctIds, findings, flag, list, realDay, text, trimmedText } from '../../validation/vocabulary.ts';
import { areDistinctChannels, zCrmCompanyChannel, zCrmCompanyChannelInput } from '../companies/channels.ts';

const personChannelFields = {
  /** Null for a new channel. */
  id: zId.nullable(),
  isPrimary: flag,
};

const personChannelInput = zCrmCompanyChannelInput.extend(personChannelFields);

/** What is entered of a person, new or known. They go with `personChannelRules`. */
export const personFields = {
  fullName: trimmedText(1, 500),
  birthDate: realDay.nullable(),
  /** The person's title and note in the CRM. */
  profile: z.object({ title: trimmedText(0, 500), note: trimmedText(0, 10_000) }).optional(),
  /** The whole list, not its changes. */
  channels: list(personChannelInput, 0, 50),
};

const typesWithPrimary = ['email', 'phone'];

/** For the `.check()` of a record that holds `personFields`. */
export const personChannelRules = findings(function* ({
  channels,
}: {
  channels: z.infer<typeof personChannelInput>[];
}) {
  const path = ['channels'];
  if (channels.some(({ type, value }) => type === 'phone' && value.length > 100))
    yield { message: 'Phone too long', path };

  const knownIds = channels.flatMap(({ id }) => id ?? []);
  if (!areDistinctIds(knownIds) || !areDistinctChannels(channels)) yield { message: 'Duplicate channels', path };

  const primaryTypes = channels.filter(({ isPrimary }) => isPrimary).map(({ type }) => type);
  for (const type of typesWithPrimary)
    if (primaryTypes.filter((primary) => primary === type).length > 1)
      yield { message: 'Only one primary channel per type', path };
  if (primaryTypes.some((type) => !typesWithPrimary.includes(type)))
    yield { message: 'Only email and phone can be primary', path };
});

export const zCrmPersonEditInput = z
  .object({
    contactId: zId,
    expectedUpdatedAt: zTimestamp,
    ...personFields,
  })
  .check(personChannelRules);
export type CrmPersonEditInput = z.infer<typeof zCrmPersonEditInput>;

/** A person's title and note in the CRM, as they are stored. */
export const personProfile = z.object({ title: text(), note: text() });

/** What the person editor is filled from. */
export const zCrmPersonEditor = z.object({
  contactId: zId,
  expectedUpdatedAt: zTimestamp,
  fullName: text(),
  birthDate: text().nullable(),
  profile: personProfile.nullish(),
  channels: list(zCrmCompanyChannel.extend(personChannelFields)),
});
export type CrmPersonEditor = z.infer<typeof zCrmPersonEditor>;
