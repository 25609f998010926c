import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down, tall } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalGoldenWarrantyInfo } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { goldenWarrantyIcon } from '@/matching/golden-warranty/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, dot, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

export const infoIcon = outline(`${circle(12, 12, 9.25)}M12 11.25v5${dot(12, 7.9)}`);

/** Whoever isn't satisfied gets the money back; a tap says more. */
export function NewGoldenWarrantyBanner() {
  const rtl = useRtl();
  const dispatch = useAppDispatch();
  const [name, promise, more] = strings.GoldenWarantyHint;
  return (
    <Touchable
      activeOpacity={1}
      accessibilityRole="button"
      onPress={() => dispatch(onOpenModalGoldenWarrantyInfo({ isOpenModal: true }))}
    >
      <LinearGradient
        colors={['#FFEEC3', '#FEF6E0']}
        start={{ x: rtl ? 1 : 0, y: 0 }}
        end={{ x: rtl ? 0 : 1, y: 0 }}
      >
        <Row alignItems="center" style={styles.row}>
          <AppIcon icon={goldenWarrantyIcon} size={32} />
          <AppText look="note" style={styles.text}>
            <AppText strong>{name}</AppText>
            {promise} {more}
          </AppText>
          <AppIcon icon={infoIcon} size={16} opacity={0.5} />
        </Row>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: tall.row,
    gap: across.close,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
  },
  text: { flex: 1 },
});
