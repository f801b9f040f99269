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
