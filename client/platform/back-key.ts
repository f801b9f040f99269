import { BackHandler } from 'react-native';

/** Calls the handler in place of Android's own way back. Returns the release. */
export function onBackKey(handle: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handle();
    return true;
  });
  return () => subscription.remove();
}
