import { registerGlobals } from '@livekit/react-native';

let registered = false;

/** Prepares the phone for the media client. The live room alone starts and stops the phone's audio session. */
export function ensureMeetSdkGlobals(): void {
  if (registered) return;
  registered = true;
  registerGlobals({ autoConfigureAudioSession: false });
}

// On import, since the app's entry can run nothing between its imports.
ensureMeetSdkGlobals();
