import { StyleSheet, View } from 'react-native';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';

export function ShieldLayer({ picture }: { picture: string }) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <SvgMarkup xml={picture} width="100%" height="100%" />
    </View>
  );
}
