import { type ViewStyle } from 'react-native';
import { width } from '@/foundation/sizing';

/** What all chips above a list share. */
export const chipLook: ViewStyle = {
  height: width(32),
  borderWidth: 1,
  borderColor: '#F2F3F4',
  borderRadius: 32,
  justifyContent: 'center',
};

/** Chips are lower than a finger wants them. */
export const chipSlop = { top: 6, bottom: 6 };
