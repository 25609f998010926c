import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

interface MolDetailsCardProps {
  icon: string;
  title: string;
  desc: string;
}

/** Something to know before the questions begin. Two stand side by side. */
export function MolDetailsCard({ icon, title, desc }: MolDetailsCardProps) {
  const rtl = useRtl();
  return (
    <VariantView borderVariant="Gray03" style={styles.card}>
      <View>
        <VariantView variant="Gray02" style={[styles.badge, { alignSelf: rtl ? 'flex-start' : 'flex-end' }]}>
          <AppIcon icon={icon} />
        </VariantView>
        <AppText size={17} weight="500" style={styles.title}>
          {title}
        </AppText>
      </View>
      <AppText look="note" variant="Black02">
        {desc}
      </AppText>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    minHeight: height(150),
    justifyContent: 'space-between',
    padding: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  badge: {
    width: width(48),
    height: width(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: width(24),
  },
  title: { lineHeight: width(24), marginTop: height(12), marginBottom: height(5) },
});
