// What a tenant sets up for its publications to choose from: types with their grants, formats, labels and captions.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, hexColour, integer, oneOf, text } from '../../validation/vocabulary.ts';

/**
 * The formats that a publication itself can have, since zMediaPublication checks its format
 * against this list. A value added here also enters formatBaseKinds through the spread.
 */
export const publicationFormats = ['video', 'photos', 'text'] as const;
export const zPublicationFormat = oneOf(publicationFormats);
export type PublicationFormat = z.infer<typeof zPublicationFormat>;

/**
 * Adds 'any' for format definitions alone: a base_format of 'any' passes, while a publication with
 * the format 'any' is rejected and must name one of the three.
 */
export const formatBaseKinds = [...publicationFormats, 'any'] as const;
export const zFormatBaseKind = oneOf(formatBaseKinds);
export type FormatBaseKind = z.infer<typeof zFormatBaseKind>;

/**
 * The two holder ids are nullable independently, so the schema accepts a unit, a position, both or
 * neither.
 */
export const zPublicationType = z.object({
  id: zId,
  code: text(1),
  name: zLocalized,
  color: hexColour,
  holder_unit_id: zId.nullable(),
  holder_position_id: zId.nullable(),
  sort: integer(),
  active: flag,
  system: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PublicationType = z.infer<typeof zPublicationType>;

/** What a user may do with a type of publication. */
export const zPublicationTypeGrant = z.object({
  id: zId,
  user_id: zId,
  publication_type_id: zId.nullable(),
  can_request: flag,
  can_approve: flag,
  granted_by: zId.nullable(),
  created_at: zTimestamp,
});
export type PublicationTypeGrant = z.infer<typeof zPublicationTypeGrant>;

/** A format that a platform offers. */
export const zPublicationFormatDef = z.object({
  id: zId,
  platform: text().nullable(),
  code: text(1),
  name: zLocalized,
  base_format: zFormatBaseKind,
  min_media: integer(0),
  max_media: integer().nullable(),
  sort: integer(),
  active: flag,
  system: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PublicationFormatDef = z.infer<typeof zPublicationFormatDef>;

/**
 * Publications hold the ids of their labels and not the names or colours, so a label can be
 * renamed without touching them.
 */
export const zPublicationLabel = z.object({
  id: zId,
  name: zLocalized,
  color: hexColour,
  sort: integer(),
  active: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type PublicationLabel = z.infer<typeof zPublicationLabel>;

/**
 * A template names no publication type, format or platform, so nothing in the record limits where
 * it may be used.
 */
export const zCaptionTemplate = z.object({
  id: zId,
  title: text(1),
  body: text(1),
  sort: integer(),
  active: flag,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CaptionTemplate = z.infer<typeof zCaptionTemplate>;
