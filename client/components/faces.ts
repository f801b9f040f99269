import { Platform, type TextStyle } from 'react-native';
import { type FontFace, fonts } from '../core/theme';

const weights: Record<FontFace, TextStyle['fontWeight']> = {
  [fonts.regular]: '400',
  [fonts.medium]: '500',
  [fonts.semibold]: '600',
  [fonts.bold]: '700',
};

// Our face lacks their script or some of their letters, and a word set in two faces looks broken.
const languagesInTheSystemFace = new Set(['ar', 'hi', 'ja', 'kk', 'ko', 'ky', 'th', 'zh']);

// A browser would otherwise fall back to a serif face.
const systemFace = Platform.OS === 'web' ? 'system-ui, sans-serif' : undefined;

/** The face a text of this language is set in: ours, or the phone's own in the same weight. */
export function faceFor(face: FontFace, language: string): TextStyle {
  if (languagesInTheSystemFace.has(language)) return { fontFamily: systemFace, fontWeight: weights[face] };
  return { fontFamily: systemFace ? `${face}, ${systemFace}` : face };
}
