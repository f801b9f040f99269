import * as z from 'zod';
import { integer, list, text } from '../../validation/vocabulary.ts';
import { zId } from '../base-types.ts';

export const zFileAttachment = z.object({
  name: text(),
  /** Where the file lies in the storage. */
  path: text(),
  /** In bytes. */
  size: integer(),
  mime: text(),
  duration: z.number().optional(),
  /** The levels of a voice message, for drawing it. */
  waveform: list(z.number()).optional(),
  width: integer().optional(),
  height: integer().optional(),
  thumb: text().optional(),
});
export type FileAttachment = z.infer<typeof zFileAttachment>;

export const zContactAttachment = z.object({
  userId: zId,
  name: text(),
  positionTitle: text().optional(),
  avatarPath: text().optional(),
  fullNumber: text().optional(),
});
export type ContactAttachment = z.infer<typeof zContactAttachment>;

/** A value that fits both shapes is a file. */
export const zChatAttachment = z.union([zFileAttachment, zContactAttachment]);
export type ChatAttachment = z.infer<typeof zChatAttachment>;

export const asFileAttachment = (attachment?: ChatAttachment | null): FileAttachment | null =>
  attachment && 'path' in attachment ? attachment : null;
