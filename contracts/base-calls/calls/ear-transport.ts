import type * as z from 'zod';
import { oneOf } from '../../validation/vocabulary.ts';

/** How interpretation reaches a listener: as audio tracks, or as audio packets over the data channel. */
export const earTransportModes = ['webrtc', 'datachannel'] as const;
export const zEarTransportMode = oneOf(earTransportModes);
export type EarTransportMode = z.infer<typeof zEarTransportMode>;
