import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { edge, type StripScrollProps } from './strip-scroll-props';

/** The chips that scroll beside the fixed ones. */
export function StripScroll({ children }: StripScrollProps) {
  const [outside, inside] = useRtl()
    ? [{ marginLeft: -edge }, { paddingLeft: edge }]
    : [{ marginRight: -edge }, { paddingRight: edge }];
  return (
    <View style={[styles.strip, outside]}>
      <SidewaysRow contentContainerStyle={[styles.chips, inside]}>{children}</SidewaysRow>
    </View>
  );
}

const styles = StyleSheet.create({
  // What scrolls cuts off whatever stands out, and fingers need more than a chip's height.
  strip: { flex: 1, marginVertical: -6 },
  chips: { gap: width(8), paddingVertical: 6 },
});
