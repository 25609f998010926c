import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { sprout } from './sprout';

export function LaterNotice() {
  return (
    <View style={styles.column}>
      <SvgMarkup xml={sprout} width={width(160)} height={width(160)} />
      <AppText size={20} weight="500" textAlign="center">
        {strings.comingSoon}
      </AppText>
      <AppText size={15} variant="GrayBase" textAlign="center" style={styles.line}>
        {strings.comingSoonDesc}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: height(12),
    paddingHorizontal: width(40),
    paddingBottom: height(64),
  },
  line: { lineHeight: 24 },
});
