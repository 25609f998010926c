import { View } from 'react-native';
import { height as scaledHeight } from '@/foundation/sizing';

/** An empty stretch of a column, in design points. */
export function VerticalSpacer({ height }: { height: number }) {
  return <View style={{ height: scaledHeight(height) }} />;
}
