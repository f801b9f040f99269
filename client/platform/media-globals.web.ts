/** Browsers bring all that the media client needs. */
export function ensureMeetSdkGlobals(): void {}
