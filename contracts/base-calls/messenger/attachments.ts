import { z } from 'zod';
import { integer } from '../../validation/vocabulary.ts';
import { zId } from '../base-types.ts';

export const zFileAttachment = z.object({
  name: z.string(),
  /** Where the file lies in the storage. */
  path: z.string(),
  /** In bytes. */
  size: integer(),
  mime: z.string(),
  duration: z.number().optional(),
  /** The levels of a voice message, for drawing it. */
  waveform: z.array(z.number()).optional(),
  width: integer().optional(),
  height: integer().optional(),
  thumb: z.string().optional(),
});
export type FileAttachment = z.infer<typeof zFileAttachment>;

export const zContactAttachment = z.object({
  userId: zId,
  name: z.string(),
  positionTitle: z.string().optional(),
  avatarPath: z.string().optional(),
  fullNumber: z.string().optional(),
});
export type ContactAttachment = z.infer<typeof zContactAttachment>;

/** A value that fits both shapes is a file. */
export const zChatAttachment = z.union([zFileAttachment, zContactAttachment]);
export type ChatAttachment = z.infer<typeof zChatAttachment>;

export const asFileAttachment = (attachment?: ChatAttachment | null): FileAttachment | null =>
  attachment && 'path' in attachment ? attachment : null;
