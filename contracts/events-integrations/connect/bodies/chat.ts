/*
 * Describes the bodies for sending, editing and reading chat messages and for announcing an
 * upload. A file is announced first and then referred to by its path in a message, and both bodies
 * share the limits for name and type. Sending adds rules across fields: a message needs some
 * content, and an attachment must be wholly a voice message or wholly a plain file.
 */
import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { fraction, integer, list, text, trimmedText } from '../../../validation/vocabulary.ts';

/**
 * Compared with a lower-cased type that has lost its parameters, so entries must be lower-case and
 * bare. The list also goes into the description of `voice`.
 */
export const CONNECT_VOICE_MIMES = ['audio/mp4', 'audio/x-m4a', 'audio/aac', 'audio/mpeg'] as const;

const name = trimmedText(1, 200);
const mime = trimmedText(1, 120);

/** A file that has been uploaded, as a message refers to it. */
export const zConnectAttachmentRef = z.strictObject({
  /** The client names it: the service must check that it is an upload of the same sender. */
  path: text(3, 400).describe('Where the uploaded file is stored.'),
  name,
  mime,
  size: integer(0).describe('In bytes.'),
  voice: z
    .literal(true)
    .optional()
    .describe(
      `Marks a voice message, which needs a duration and one of these types: ${CONNECT_VOICE_MIMES.join(', ')}.`,
    ),
  duration: integer(1, 86_400).optional().describe('In seconds. For a voice message only.'),
  waveform: list(fraction, 1, 200).optional().describe('For a voice message only.'),
});
export type ConnectAttachmentRef = z.infer<typeof zConnectAttachmentRef>;

function isVoiceMime(mime: string): boolean {
  // Only what stands before the first semicolon counts: "AUDIO/MP4 ; codecs=mp4a" becomes
  // "AUDIO/MP4 ", then "audio/mp4".
  const [type = ''] = mime.split(';', 1);
  return (CONNECT_VOICE_MIMES as readonly string[]).includes(type.trim().toLowerCase());
}

/**
 * A voice message needs its duration but not its waveform; a plain file may have neither. An empty
 * text counts as none.
 */
const isVoiceOrFile = ({ voice, mime, duration, waveform }: ConnectAttachmentRef, messageText?: string) =>
  voice
    ? isVoiceMime(mime) && duration !== undefined && !messageText
    : duration === undefined && waveform === undefined;

/**
 * Trimming comes before the refinements, so "  " reaches them as "". Without an attachment the
 * first one then fails, and the second has nothing to judge.
 */
export const zConnectSendMessage = z
  .strictObject({
    text: trimmedText(0, 8000).optional(),
    reply_to_message_id: zId.optional(),
    attachment: zConnectAttachmentRef.optional().describe('A file that has already been uploaded.'),
  })
  .refine(({ text, attachment }) => Boolean(text || attachment), 'text or attachment is required')
  .refine(
    ({ text, attachment }) => !attachment || isVoiceOrFile(attachment, text),
    'voice attachment requires a supported audio mime, duration and no text',
  )
  .describe('Needs a text that is not blank, an attachment, or both. A voice attachment goes without text.');
export type ConnectSendMessage = z.infer<typeof zConnectSendMessage>;

/** Announces a file that is to be uploaded. */
export const zConnectUploadRequest = z.strictObject({
  name,
  mime,
  /** In bytes. */
  size: integer(1, 2 ** 31),
});
export type ConnectUploadRequest = z.infer<typeof zConnectUploadRequest>;

/**
 * An edit can't empty a message, not even one that was sent as a file without text.
 */
export const zConnectEditMessage = z.strictObject({ text: trimmedText(1, 8000) });
export type ConnectEditMessage = z.infer<typeof zConnectEditMessage>;

export const zConnectMarkRead = z.strictObject({
  /** A message's number in its chat. */
  seq: integer(0),
});
export type ConnectMarkRead = z.infer<typeof zConnectMarkRead>;
