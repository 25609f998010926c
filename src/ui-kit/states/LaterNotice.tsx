import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { sprout } from './sprout';

export function LaterNotice() {
  return (
    <View style={styles.column}>
      <SvgMarkup xml={sprout} width={width(160)} height={width(160)} />
      <AppText look="subject" textAlign="center">
        {strings.comingSoon}
      </AppText>
      <AppText look="text" variant="Black02" textAlign="center">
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
    gap: down.near,
    paddingHorizontal: width(40),
    paddingBottom: height(64),
  },
});
