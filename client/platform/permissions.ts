import { requestRecordingPermissionsAsync } from 'expo-audio';
import { Camera } from 'expo-camera';

/** A request that fails counts as refused. */
async function isGranted(request: () => Promise<{ granted: boolean }>): Promise<boolean> {
  try {
    return (await request()).granted;
  } catch {
    return false;
  }
}

export const requestMicrophone = () => isGranted(requestRecordingPermissionsAsync);

export const requestCamera = () => isGranted(Camera.requestCameraPermissionsAsync);

/** Waits for an answer. A phone asks over everything else, so somebody always looks. */
export const whileLookedAt = (answer: Promise<unknown>): Promise<unknown> => answer;
