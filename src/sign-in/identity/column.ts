import { type ViewStyle } from 'react-native';
import { maxScreenWidth } from '@/foundation/sizing';

/** On a wide screen the contents of a sheet keep the width that they have on a phone. */
export const column: ViewStyle = { width: '100%', maxWidth: maxScreenWidth, alignSelf: 'center' };
