import { type Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useRtl } from '@/foundation/language';

interface AppViewProps extends ViewProps {
  ref?: Ref<View>;
}

/**
 * A plain view whose rows begin where reading does.
 * @deprecated Nothing uses it; take `Row`.
 */
export function AppView({ style, ...rest }: AppViewProps) {
  const rtl = useRtl();
  const mirrored = rtl && StyleSheet.flatten(style)?.flexDirection === 'row';
  return <View {...rest} style={mirrored ? [style, styles.mirrored] : style} />;
}

const styles = StyleSheet.create({ mirrored: { flexDirection: 'row-reverse' } });
