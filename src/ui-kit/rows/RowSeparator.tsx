import { View } from 'react-native';
import { height as scaled } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

interface RowSeparatorProps {
  noMargin?: boolean;
  color?: string;
  /** The space above and below, in design points. */
  marginValue?: number;
  /** The line's height in points of the device. With 0 there is only the space. */
  height?: number;
}

/** The line between rows. */
export function RowSeparator({ noMargin, color, marginValue, height = scaled(1) }: RowSeparatorProps) {
  const { lightGreyBorder } = useColors();
  return (
    <View
      style={{
        width: '100%',
        height,
        backgroundColor: color ?? lightGreyBorder,
        marginVertical: noMargin ? 0 : scaled(marginValue || 24),
      }}
    />
  );
}
