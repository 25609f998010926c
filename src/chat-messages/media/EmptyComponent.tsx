import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

export const EmptyComponent = ({ icon, text }: { icon: string; text: string }) => (
  <VariantView style={styles.column}>
    <VariantView variant="Gray02" style={styles.disc}>
      <AppIcon icon={icon} size={48} />
    </VariantView>
    <AppText look="body" strong textAlign="center">
      {text}
    </AppText>
  </VariantView>
);

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.edge,
    paddingBottom: height(64),
  },
  disc: {
    width: width(96),
    height: width(96),
    borderRadius: width(48),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
