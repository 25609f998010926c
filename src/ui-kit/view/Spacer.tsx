import { View } from 'react-native';
import { width as scaledWidth } from '@/foundation/sizing';

/** An empty stretch of a row, in design points. */
export function Spacer({ width }: { width: number }) {
  return <View style={{ width: scaledWidth(width) }} />;
}
