// The forms of fields that several records of the document provider have.
import type * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, matching, urlSafeToken } from '../../validation/vocabulary.ts';

export const DOCUMENT_PROVIDER_KEY = 'onlyoffice';

export const providerNumberPattern = /^[1-9]\d{0,18}$/;

/** The number of a file or folder at the provider. A text, for 19 digits are more than a number holds exactly. */
export const providerNumber = matching(providerNumberPattern);

export const MAX_NATIVE_ID = 2 ** 31 - 1;

/** The provider's number of a file, an event or a subscription. */
export const zDocumentProviderNativeIntegerId = integer(1, MAX_NATIVE_ID);
export type DocumentProviderNativeIntegerId = z.infer<typeof zDocumentProviderNativeIntegerId>;

/** A provider workspace in its one spelling, so that it can be compared as text and be part of a key. */
export const canonicalWorkspaceId = matching(
  /^[0-9a-f]{8}-[0-9a-f]{4}-[1-8][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/,
  zId,
);

/** An instant with at most six fractional digits. */
export const microsecondInstant = zTimestamp.refine((instant) => !/\.\d{7}/.test(instant));

/** The caller's own identifier of a command. */
export const zDocumentProviderCommandId = matching(/^[A-Za-z0-9._:-]{8,128}$/);
export type DocumentProviderCommandId = z.infer<typeof zDocumentProviderCommandId>;

/** Handed out with a dispatch. Stored rows keep only its digest. */
export const zDocumentProviderOperationDispatchProof = urlSafeToken;
export type DocumentProviderOperationDispatchProof = z.infer<typeof zDocumentProviderOperationDispatchProof>;
