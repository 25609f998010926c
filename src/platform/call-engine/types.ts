import { type StyleProp, type ViewStyle } from 'react-native';

/** 1 to 4294967295, each once in a channel. */
export type PartyId = number;

export type Joining = {
  channel: string;
  uid: PartyId;
  /** Empty while the service issues none. */
  token: string;
  microphone: boolean;
  camera: boolean;
  /** The sound begins in the earpiece. */
  earpiece?: boolean;
};

/** How well this device's own sound and picture get out. */
export type Uplink =
  'unsupported' | 'unknown' | 'detecting' | 'down' | 'very-bad' | 'bad' | 'poor' | 'good' | 'excellent';

export type CallListeners = {
  joined?: () => void;
  partyJoined?: (uid: PartyId) => void;
  /** The party's sound and picture were reported as off before. */
  partyLeft?: (uid: PartyId) => void;
  /** Not called for a sound that only stalls: its level falls to 0. */
  partySound?: (uid: PartyId, isOn: boolean) => void;
  partyPicture?: (uid: PartyId, isOn: boolean) => void;
  /** 0 to 255, about 60 times a second. The key 0 is this device. */
  levels?: (levels: ReadonlyMap<PartyId, number>) => void;
  uplink?: (quality: Uplink) => void;
  /** The channel is gone for good: there is no sound until it is joined again. */
  lost?: () => void;
};

/** One for the whole app. It holds one channel at most. */
export interface CallEngine {
  /** The channel that is held: connecting, connected or reconnecting. */
  channel(): string | undefined;
  /** False when refused, and while another channel is held. */
  join(joining: Joining): Promise<boolean>;
  /** Removes all listeners, leaves the channel, and gives microphone and camera back. May be called again. */
  leave(): Promise<void>;
  listen(listeners: CallListeners): () => void;
  /** True when the device has done it. The same holds for the next two. */
  setMicrophone(isOn: boolean): Promise<boolean>;
  setCamera(isOn: boolean): Promise<boolean>;
  setLoudspeaker(isOn: boolean): Promise<boolean>;
  isLoudspeakerOn(): boolean;
}

/** Shows one party's picture, or the own camera without `uid`. */
export type PartyVideoProps = {
  uid?: PartyId;
  fit: 'cover' | 'contain';
  /** Lies over another picture. */
  isAbove?: boolean;
  style?: StyleProp<ViewStyle>;
};
