import { type StyleProp, type ViewStyle } from 'react-native';

export type VideoHandle = { seek: (seconds: number) => void };

/** Times are in seconds. */
export type VideoProgress = { position: number; duration: number };

export type VideoProps = {
  uri: string;
  /** The wish to play. A call, another sound or a browser can be against it; `onInterrupt` says so. */
  isPlaying: boolean;
  isMuted?: boolean;
  speed?: number;
  /** The player's own buttons, for films. Stories draw theirs. */
  hasControls?: boolean;
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  ref?: React.Ref<VideoHandle>;
  onProgress?: (progress: VideoProgress) => void;
  onEnd?: () => void;
  onFail?: () => void;
  onInterrupt?: () => void;
};
