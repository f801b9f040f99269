import { Share } from 'react-native';

/** Opens the system's share sheet. Whether something was shared is the user's business. */
export const shareLink = (url: string): void => void Share.share({ message: url, url }).catch(() => {});
