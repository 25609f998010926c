import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { noMessagesIcon } from '../icons';

/** Stands where messages will be. */
export const EmptyPanel = () => (
  <View style={styles.panel}>
    <VariantView variant="Gray02" style={styles.disc}>
      <AppIcon icon={noMessagesIcon} size={72} />
    </VariantView>
    <AppText variant="GrayBase" size={18} textAlign="center">
      {strings.noMessages}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.far, padding: down.far },
  disc: {
    width: width(120),
    height: width(120),
    borderRadius: width(60),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
