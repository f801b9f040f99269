import type { ViewStyle } from 'react-native';

export interface VideoViewProps {
  participant: object;
  publication: object;
  fit?: 'cover' | 'contain';
  mirrored?: boolean;
  /** Lies over another video, such as the own picture over the speaker's. */
  onTop?: boolean;
  style?: ViewStyle;
}
