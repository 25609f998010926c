import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface WayInProps {
  icon: string;
  title: string;
  hint: string;
  onPress: () => void;
  /** The one that most people look for. */
  isMain?: boolean;
}

export function WayIn({ icon, title, hint, onPress, isMain }: WayInProps) {
  const colors = useColors();
  const rtl = useRtl();
  const look = isMain
    ? { backgroundColor: colors.BlueBase, borderColor: colors.BlueBase }
    : { backgroundColor: colors.WhiteBase, borderColor: colors.Gray03 };
  return (
    <Touchable activeOpacity={0.8} aria-label={title} onPress={onPress} style={[styles.card, look]}>
      <Row alignItems="center" style={styles.row}>
        <View style={[styles.icon, { backgroundColor: isMain ? 'rgba(255,255,255,0.18)' : colors.Blue03 }]}>
          <AppIcon icon={icon} size={24} variant={isMain ? 'WhiteBase' : 'BlueBase'} variantType="stroke" />
        </View>
        <View style={styles.texts}>
          <AppText size={17} weight="600" variant={isMain ? 'WhiteBase' : 'BlackBase'}>
            {title}
          </AppText>
          <AppText size={13} variant={isMain ? 'WhiteBase' : 'GrayBase'} style={isMain && styles.soft}>
            {hint}
          </AppText>
        </View>
        <AppIcon
          icon={rtl ? arrowLeft : arrowRight}
          size={20}
          variant={isMain ? 'WhiteBase' : 'GrayBase'}
          variantType="stroke"
        />
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, borderWidth: 1, padding: width(16) },
  row: { gap: width(12) },
  icon: {
    width: width(48),
    height: width(48),
    borderRadius: width(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: height(4) },
  soft: { opacity: 0.85 },
});
