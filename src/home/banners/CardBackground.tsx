import { StyleSheet, View } from 'react-native';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';

/** A drawing that fills its card and leaves the reading start to the texts. */
export function CardBackground({ drawing }: { drawing: string }) {
  const rtl = useRtl();
  return (
    <View style={[StyleSheet.absoluteFill, rotationStyle(!rtl)]}>
      <SvgMarkup xml={drawing} width="100%" height="100%" preserveAspectRatio="xMinYMid slice" />
    </View>
  );
}
