import { registerGlobals } from '@livekit/react-native';
import { onUnansweredLine } from './unanswered-lines';

let registered = false;

/** Prepares the phone for the media client. The live room alone starts and stops the phone's audio session. */
export function ensureMeetSdkGlobals(): void {
  if (registered) return;
  registered = true;
  registerGlobals({ autoConfigureAudioSession: false });
  // react-native 0.86: on iPhones, a line that is given up while it connects tells only its end.
  onUnansweredLine((line) => line.dispatchEvent(new Event('error')));
}

// On import, since the app's entry can run nothing between its imports.
ensureMeetSdkGlobals();
