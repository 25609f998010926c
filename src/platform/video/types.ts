import { type StyleProp, type ViewStyle } from 'react-native';

export type VideoHandle = {
  /** `onProgress` tells the new place once it is reached. */
  seek: (seconds: number) => void;
};

/** Times are in seconds. While `buffered` is not ahead of the position, the film waits for the network. */
export type VideoProgress = { position: number; duration: number; buffered: number };

export type VideoProps = {
  uri: string;
  /**
   * Whether it should play. A call, another sound, the phone or a browser can prevent that: `onInterrupt` says so,
   * and the film stays still until this changes to false and back to true.
   */
  isPlaying: boolean;
  /** A silent film stops no other sound. */
  isMuted?: boolean;
  speed?: number;
  /** The player's own buttons, for films. Stories draw theirs. */
  hasControls?: boolean;
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  ref?: React.Ref<VideoHandle>;
  /** The first picture is there. Called once for each film. */
  onLoad?: (progress: VideoProgress) => void;
  /** After `onLoad`: four times a second, and after each seek. */
  onProgress?: (progress: VideoProgress) => void;
  onEnd?: () => void;
  onFail?: () => void;
  onInterrupt?: () => void;
};

/** Milliseconds. A film also stands still for a moment after a jump, and before its page says that it should. */
export const STANDS_STILL = 500;
