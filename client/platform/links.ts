import { Linking } from 'react-native';

/** Opens a web address. Where nothing opens it there is nothing to say either. */
export const openLink = (url: string): void => void Linking.openURL(url).catch(() => {});

/** Hands a link to the app that is made for it; false when there is none. */
export async function openInApp(url: string): Promise<boolean> {
  try {
    if (!(await Linking.canOpenURL(url))) return false;
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}
