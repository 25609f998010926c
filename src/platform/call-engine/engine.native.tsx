import { View } from 'react-native';
import { type CallEngine, type PartyVideoProps } from './types';

/** Holds the place of the phones' engine: every call is refused. */
export const engine: CallEngine = {
  channel: () => undefined,
  join: async () => false,
  leave: async () => {},
  listen: () => () => {},
  setMicrophone: async () => false,
  setCamera: async () => false,
  setLoudspeaker: async () => false,
  isLoudspeakerOn: () => false,
};

export const PartyVideo = ({ style }: PartyVideoProps) => <View style={style} />;
