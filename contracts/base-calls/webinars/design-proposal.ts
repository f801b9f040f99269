/*
 * Derives the shape of a proposed design from the deck and slide design schemas, then joins one
 * deck design and a list of slide designs into a payload. A submission is that payload with an
 * optional note.
 */
import * as z from 'zod';
import { list, trimmedText } from '../../validation/vocabulary.ts';
import { zId } from '../base-types.ts';
import { zWebinarDeckDesign, zWebinarSlideDesign } from './slide-design.ts';

// Images stay the author's own: a proposal neither sets nor changes them.
export const zWebinarProposedDeckDesign = zWebinarDeckDesign.omit({ background: true });
export type WebinarProposedDeckDesign = z.infer<typeof zWebinarProposedDeckDesign>;

export const zWebinarProposedSlideDesign = zWebinarSlideDesign.omit({ image: true });
export type WebinarProposedSlideDesign = z.infer<typeof zWebinarProposedSlideDesign>;

export const zWebinarDesignPayload = z.strictObject({
  deck: zWebinarProposedDeckDesign,
  slides: list(z.strictObject({ slide_id: zId, design: zWebinarProposedSlideDesign }), 0, 300).default([]),
});
export type WebinarDesignPayload = z.infer<typeof zWebinarDesignPayload>;

/**
 * `extend` keeps the strictness of the payload, so a key other than `deck`, `slides` and `note` is
 * still refused.
 */
export const zWebinarDesignSubmit = zWebinarDesignPayload.extend({
  note: trimmedText(0, 1000).optional(),
});
export type WebinarDesignSubmit = z.infer<typeof zWebinarDesignSubmit>;
