import type * as z from 'zod';
import { instantOf } from '../../validation/calendar.ts';
import { oneOf } from '../../validation/vocabulary.ts';

/** What the stage composes for its viewers. */
export const webinarSceneLayouts = [
  'slide_speaker',
  'speaker',
  'slide',
  'side_by_side',
  'speaker_guest',
  'slide_speaker_guest',
] as const;
export const zWebinarSceneLayout = oneOf(webinarSceneLayouts);
export type WebinarSceneLayout = z.infer<typeof zWebinarSceneLayout>;

export const DEFAULT_WEBINAR_SCENE_LAYOUT = 'slide_speaker' satisfies WebinarSceneLayout;

export const normalizeWebinarSceneLayout = (value: unknown): WebinarSceneLayout =>
  webinarSceneLayouts.find((layout) => layout === value) ?? DEFAULT_WEBINAR_SCENE_LAYOUT;

/** Whether a layout that was changed at the candidate instant is no older than the one in use. */
export function isSceneLayoutFresh(reference?: string | null, candidate?: string | null): boolean {
  if (!reference) return true;
  if (!candidate) return false;
  return instantOf(candidate) >= instantOf(reference);
}
