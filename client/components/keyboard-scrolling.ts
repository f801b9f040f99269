import { Platform, type ViewProps } from 'react-native';

/** For a view that scrolls and may hold nothing to focus: in browsers it takes the focus itself, and so the arrow keys. */
export const scrollsByKeyboard = (label: string): ViewProps =>
  Platform.OS === 'web' ? { tabIndex: 0, role: 'group', 'aria-label': label } : {};
