import type { ViewStyle } from 'react-native';

export interface VideoViewProps {
  participant: object;
  publication: object;
  /** "face" fills the place as "cover" does, but of an upright picture it keeps enough to show whom one talks to. */
  fit?: 'cover' | 'contain' | 'face';
  /** Another picture lies over the lower right corner, where no face should be. */
  cornerTaken?: boolean;
  mirrored?: boolean;
  /** Lies over another video, such as the own picture over the speaker's. */
  onTop?: boolean;
  style?: ViewStyle;
}
