import * as Clipboard from 'expo-clipboard';
import { Platform } from 'react-native';

/** The copied text; empty when there is none or the system doesn't hand it out. */
export async function readClipboard(): Promise<string> {
  try {
    // An iPhone keeps a link that was copied in its share sheet as an address, and has no text then.
    if (Platform.OS === 'ios' && !(await Clipboard.hasStringAsync())) return (await Clipboard.getUrlAsync()) ?? '';
    return await Clipboard.getStringAsync();
  } catch {
    return '';
  }
}

/** Whether the text is on the clipboard now. */
export async function copyText(text: string): Promise<boolean> {
  try {
    return await Clipboard.setStringAsync(text);
  } catch {
    return false;
  }
}
