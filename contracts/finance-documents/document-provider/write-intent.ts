import * as z from 'zod';
import { lowerCaseId } from '../../base-calls/base-types.ts';
import { digest, integer, matching, text } from '../../validation/vocabulary.ts';
import { documentFileName, WORKSPACE_DOCUMENT_MAX_BYTES } from '../workspace-documents/file-limits.ts';
import { microsecondInstant, zDocumentProviderCommandId } from './fields.ts';

const unpairedSurrogate = /\p{Surrogate}/u;
const officeExtension = /\.(?:docx|xlsx|pptx)$/;

/** The name under which a file is written at the provider. */
export const zDocumentProviderWriteName = documentFileName(165).refine((name) => !unpairedSurrogate.test(name));
export type DocumentProviderWriteName = z.infer<typeof zDocumentProviderWriteName>;

const intentHead = {
  commandId: zDocumentProviderCommandId,
  positionId: lowerCaseId,
  expectedPositionUpdatedAt: microsecondInstant,
};

/** A new office file. It has no rule as a whole, so that the agents' tool can leave fields out of it. */
export const documentProviderCreateIntent = z.strictObject({
  ...intentHead,
  name: zDocumentProviderWriteName.refine((name) => officeExtension.test(name)),
  kind: z.literal('create'),
});

const uploadIntent = z.strictObject({
  ...intentHead,
  name: zDocumentProviderWriteName,
  kind: z.literal('upload'),
  size: integer(1, WORKSPACE_DOCUMENT_MAX_BYTES),
  /** Type and subtype in lower case, without parameters. */
  mime: matching(/^[a-z0-9][a-z0-9!#$&^_.+-]*\/[a-z0-9][a-z0-9!#$&^_.+-]*$/, text(0, 127)),
  contentDigest: digest,
});

/** A file to be created in, or uploaded into, the documents of a position. */
export const zDocumentProviderWriteIntent = z.discriminatedUnion('kind', [documentProviderCreateIntent, uploadIntent]);
export type DocumentProviderWriteIntent = z.infer<typeof zDocumentProviderWriteIntent>;
